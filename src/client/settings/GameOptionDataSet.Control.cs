namespace yxMobile;

/// <summary>How the player steers.</summary>
public sealed partial class GameOptionDataSet
{
    /// <summary>Dragging to the side turns the camera the same way.</summary>
    public bool isCameraSetting() => Flag(SaveData.ID_CAMERA_SETTING);

    /// <summary>The same up and down.</summary>
    public bool isCameraPitchSetting() => Flag(SaveData.ID_CAMERA_PITCH_SETTING);

    /// <summary>Going back turns 0 the camera, 1 the character.</summary>
    public int getMoveBackMode() => Number(SaveData.ID_MOVE_BACK_MODE);

    /// <summary>Fine screens need longer swipes.</summary>
    public bool useSwipeAdjustForDPI() => Flag(SaveData.ID_SWIPE_ADJUST_FOR_DPI);

    /// <summary>Percent.</summary>
    public int getSwipeConvertSpeed() => Number(SaveData.ID_SWIPE_CONVERT_SPEED);

    public int getKeyboardLayoutType() => Number(SaveData.ID_KEYBOARD_LAYOUT_TYPE);

    public int getShortcutKeyboardLayoutType() => Number(SaveData.ID_SHORTCUT_KEYBOARD_LAYOUT_TYPE);

    /// <summary>A touch on a chosen player opens the menu.</summary>
    public bool isEnableTouchPlayerPopupMenu() => Flag(SaveData.ID_TOUCH_PLAYER_POPUP_MENU_ENABLE);

    /// <summary>Players too are chosen by themselves.</summary>
    public bool isEnableAutoTargetPlayer() => Flag(SaveData.ID_AUTO_TARGET_PLAYER_ENABLE);

    /// <summary>Attacks from afar, by an assault.</summary>
    public bool isActionAssultMode() => Flag(SaveData.ID_ACTION_ASSAULT_MODE);

    /// <summary>The camera sees with the character's eyes.</summary>
    public bool isEnableFPVMode() => Flag(SaveData.ID_FPV_MODE_ENABLE);

    public void setEnableFPVMode(bool on) => Set(SaveData.ID_FPV_MODE_ENABLE, on);

    /// <returns>2 is off.</returns>
    public int getAutoSkillType()
    {
        if (Flag(SaveData.ID_AUTO_SKILL_ENABLE)) // the switch that was there before there were kinds
        {
            Set(SaveData.ID_AUTO_SKILL_ENABLE, false);
            Set(SaveData.ID_AUTO_SKILL_TYPE, 1);
        }
        return Number(SaveData.ID_AUTO_SKILL_TYPE);
    }

    // There is only one way to play on each shape of the screen.
    public byte isOperationTallType() => 0;

    public byte isOperationWideType() => 0;

    public bool isOperationTypeEasy() => false;
}
