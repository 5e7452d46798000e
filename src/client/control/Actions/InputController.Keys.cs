/*
 * Gives each control mode its keys. onNormalControl lets the shortcut palette read first, then the
 * field keys if the palette has not taken the pad, and at last the extra keys. The field keys go
 * from action over map, cancel and chat list to the main menu, where an earlier one that handles
 * the frame shuts out the later. Most tests consume the press or release they find, so their
 * order, also within one condition, decides who gets a key.
 */
using static orv.DisplayKeyCode;

namespace gameMainParts;

/// <summary>The keys of each control mode. The operations answer whether they have handled the frame.</summary>
public sealed partial class InputController
{
    /// <summary>The buttons of the palette's slots, in their order.</summary>
    private static readonly DisplayKeyCode[] s_paletteButtons = [KEY_LEFT, KEY_UP, KEY_RIGHT, KEY_DOWN, PAD_WEST, PAD_NORTH, PAD_EAST, PAD_SOUTH];

    /// <summary>
    /// The index of a key is the slot that it fires.
    /// </summary>
    private static readonly DisplayKeyCode[] s_shortcutKeys =
    [
        KEY_SKILL_SHORTCUT_0, KEY_SKILL_SHORTCUT_1, KEY_SKILL_SHORTCUT_2, KEY_SKILL_SHORTCUT_3,
        KEY_SKILL_SHORTCUT_4, KEY_SKILL_SHORTCUT_5, KEY_SKILL_SHORTCUT_6, KEY_SKILL_SHORTCUT_7,
    ];

    /// <summary>
    /// Both must hold: at least one hit point, and no state of death.
    /// </summary>
    private static bool IsAlive => Game.getMyHp() >= 1 && !Game.isMyDead();

    private static bool IsMenuButtonPressed => Menu.mainMenuButton?.IsPressed == true;

    private bool IsModifierHeld => Held(PAD_L1) || Held(PAD_R1);

    public bool onNormalControl()
    {
        // Runs before the early returns, so messages go on while something else has the keys.
        Game.m_MessageUI.proceed(Game.m_oneFlameSpeed, false);
        // While a tab has the focus, only the menu key without L1 or the menu button gets through.
        // They clear the focus, and the rest of the method runs in the same frame.
        if (Menu.isTabFocus)
        {
            if (!(m_multiKeyInput.edgeKey(KEY_MENU) && !Held(PAD_L1)) && !IsMenuButtonPressed)
            {
                return false;
            }
            Menu.m_tabFocusControl?.ClearSelectTab();
        }
        // The cancel key here closes only the layer; returning at once keeps the same frame from
        // cancelling battle or target too.
        if (Game.m_controlMode == GameDataSet.CTRLMODE_SUBTARGET_WINDOW && Pressed(KEY_CLEAR))
        {
            Play(CSEManager.JoyConSE.Cancel);
            Game.m_exclusiveLayer?.closeLayer();
            return false;
        }
        if (Game.m_controlMode is not (GameDataSet.CTRLMODE_NORMAL or GameDataSet.CTRLMODE_MENU_NAVI) || !IsAlive
            || MyCharacterController.IsTextInputOpen)
        {
            return false;
        }
        // While the palette is active the pad's buttons mean slots, so they must not also act on
        // the field.
        if (!ReadShortcuts())
        {
            ReadFieldKeys();
        }
        ChatModeAndExtendGamePadInputControl(isDead: false);
        return true;
    }

    /// <summary>A window or the tutorial has the keys. The tutorial leaves the action key.</summary>
    public bool onNonActiveControl(bool isTutorial)
    {
        if (isTutorial && IsActionKeyPressed())
        {
            PressActionButton();
        }
        return true;
    }

    public bool onDeadControl()
    {
        Game.m_MessageUI.proceed(Game.m_oneFlameSpeed, false);
        if (MyCharacterController.IsTextInputOpen)
        {
            return false;
        }
        // The dead keep the chat, view and menu keys; the menu opens in its reduced form.
        ChatModeAndExtendGamePadInputControl(isDead: true);
        checkMainMenuButton(fromOnDead: true);
        return true;
    }

    public bool onMiniMapFullScreenControl()
    {
        if (Game.m_controlMode != GameDataSet.CTRLMODE_MINIMAP || !IsAlive)
        {
            return false;
        }
        if (Pressed(KEY_SOFT2) && Game.isMinimap())
        {
            if (Game.m_miniMapBeforeCtrl < 1)
            {
                Game.changeMiniMapMode();
            }
            Game.changeControlMode(GameDataSet.CTRLMODE_NORMAL);
        }
        // The full-screen map owns the frame even when no key was pressed.
        return true;
    }

    private bool Held(DisplayKeyCode key) => m_multiKeyInput.checkKey(key);

    /// <summary>Consumes the press.</summary>
    private bool Pressed(DisplayKeyCode key) => m_multiKeyInput.oneCheckKey(key);

    /// <summary>Consumes the release.</summary>
    private bool Released(DisplayKeyCode key) => m_multiKeyInput.oneCheckOffKey(key);

    /// <returns>The index of the first key that passes the test, or -1.</returns>
    private int FirstOf(DisplayKeyCode[] keys, Func<MultiKeyInput, DisplayKeyCode, bool> test)
    {
        // Stops at the first hit, so with a consuming test the later keys keep their press for
        // another call.
        for (int i = 0; i < keys.Length; i++)
        {
            if (test(m_multiKeyInput, keys[i]))
            {
                return i;
            }
        }
        return -1;
    }

    /// <returns>True while the palette has the pad's buttons.</returns>
    private bool ReadShortcuts()
    {
        if (Menu.m_shortcutControl is not { } palette)
        {
            return false;
        }
        bool allowed = Game.m_controlMode != GameDataSet.CTRLMODE_MENU_NAVI && Menu.IsTutorialActionEnable() && !Game.isUIHide();
        // R2 alone opens the palette; with L1 held as well it stays closed, and so it does during
        // the menu guide.
        bool active = allowed && Held(PAD_R2) && !Held(PAD_L1);
        palette.ActiveShortcut(active);
        // The shortcut keys need no R2, only that shortcuts are allowed at all.
        if (allowed)
        {
            ReadShortcutKeys(palette);
        }
        // A long press shows the slot's message and a release fires the slot, so a player can read
        // before using it. FirstOf's -1 fails the pattern and leads on to the next case.
        if (active && FirstOf(s_paletteButtons, static (keys, key) => keys.checkLongPressKey(key)) is >= 0 and var held)
        {
            palette.ShowShortcutMessageDirect(held);
        }
        else if (active && FirstOf(s_paletteButtons, static (keys, key) => keys.oneCheckOffKey(key)) is >= 0 and var released)
        {
            palette.FireShortcut(released);
        }
        else
        {
            palette.ClearMessage();
        }
        return active;
    }

    private void ReadShortcutKeys(ShortcutControl palette)
    {
        // R1 is consumed even with L1 held, but then does not switch the palette.
        if ((Pressed(PAD_R1) && !Held(PAD_L1)) || Pressed(KEY_SKILL_SHORTCUT_CHG))
        {
            palette.OnClickSwitch();
        }
        else if (FirstOf(s_shortcutKeys, static (keys, key) => keys.oneCheckKey(key)) is >= 0 and var slot)
        {
            palette.FireShortcut(slot);
        }
        else if (Pressed(KEY_SKILL_CANCEL))
        {
            palette.OnClickSkillCancel();
        }
    }

    private void ReadFieldKeys()
    {
        // The first three conditions stand before the key test, so a press that they block is not
        // consumed. The last two stand behind it and swallow the press: an action key typed as a
        // word does not act later. A missing action button does not block, since null != false.
        if (!Menu.m_menuNavi.enable && Menu.m_actionButtonControl?.enabelFlag != false
            && !Game.m_AdventureNotifier.containsEffect(CAdventureNotifier.EFFECT_TYPE.QUEST_TARGET)
            && IsActionKeyPressed() && _typingLeft <= 0 && !Game.m_MainUI.m_mainScreenHUDFocus)
        {
            PressActionButton();
        }
        // One back press does one thing: it closes the big map before it cancels a battle, and
        // cancels a battle before it closes a chat list.
        bool handled = ReadMapKeys() || ReadCancelKeys() || CloseChatList();
        // During a cutscene the main menu key is not read.
        if (Cutscenes.IsEnable())
        {
            return;
        }
        if (!handled)
        {
            checkMainMenuButton(fromOnDead: false);
        }
        GameDataSet.setEnableInput(true); // who runs away while ending a fight goes on running
    }

    /// <summary>
    /// The modifier is tested last, so a press together with L1 or R1 is consumed without acting.
    /// </summary>
    private bool IsActionKeyPressed() => !Menu.m_easyMoveNaviPlaying && (Pressed(KEY_SELECT) || SteeringKeys.SelectPressed) && !IsModifierHeld;

    private void PressActionButton()
    {
        m_touched = TouchFrames;
        Menu.OnClickActionButton();
    }

    private bool ReadMapKeys()
    {
        if (Stage.CheckMinimapKey(m_multiKeyInput))
        {
            return true;
        }
        // With L1 held, the Y and back keys are left alone for other uses.
        if (Stage.m_minimapNewControl is not { IsEnableMiniMap: true } map || Held(PAD_L1))
        {
            return false;
        }
        bool big = map.m_mapType == MiniMapType.BigMap;
        // The same key acts on the icon of the big map, or on the frame of the small one.
        if (big && Pressed(KEY_Y))
        {
            map.TapWorldMapIcon();
            return true;
        }
        if (!big && Pressed(KEY_Y))
        {
            map.TapMiniMapFrame();
            return true;
        }
        // Only the big map closes on back; for the small one the back press is left to the cancel
        // keys.
        if (!big || !(m_multiKeyInput.oneCheckBack() || SteeringKeys.TargetClearPressed))
        {
            return false;
        }
        map.TapCloseBigMap();
        Play(CSEManager.JoyConSE.Cancel);
        return true;
    }

    /// <summary>The list of channels, or that of the emotes, lies over the field without being a window.</summary>
    private bool CloseChatList()
    {
        // The list is tested first, so without one the back press is not consumed.
        if (MainScreen.Instance?.CenterMessage is not { HasList: true } chat || !m_multiKeyInput.oneCheckBack())
        {
            return false;
        }
        chat.CheckKeyCancel();
        Play(CSEManager.JoyConSE.Cancel);
        return true;
    }

    /// <summary>The cancel key first ends the battle, then drops the target; the escape key does both at once.</summary>
    private bool ReadCancelKeys()
    {
        bool battle = Game.isBattleMode();
        // With nothing to cancel the key stays unconsumed for those who read after this.
        if (!battle && !Game.isTargetUserSelectTarget())
        {
            return false;
        }
        bool cancel = !IsModifierHeld && Pressed(KEY_CLEAR);
        if (!cancel && !SteeringKeys.TargetClearPressed)
        {
            return false;
        }
        // A battle in the tutorial cannot be cancelled, yet the key counts as handled.
        if (!(battle && Game.isTutorialZone()))
        {
            Play(CSEManager.JoyConSE.Cancel);
            // In battle the cancel key gives clearTarget false and the escape key true; outside
            // battle both give true.
            clearAction(stopBattle: true, clearTarget: !(battle && cancel));
        }
        return true;
    }

    private void checkMainMenuButton(bool fromOnDead)
    {
        // The mark set on opening falls only once the button is let go, so holding it does not
        // open the menu again and again.
        if (!IsMenuButtonPressed)
        {
            Menu.m_mainMenuSelecting = 0;
        }
        // A second button stands in while the interface is hidden; it counts only while active in
        // the scene.
        bool twinPressed = Menu.mainMenuButtonForUI_HIDE is { ActiveInScene: true } twin && twin.Get<Button>()!.IsPressed;
        if (!IsMenuButtonPressed && !twinPressed && !(Pressed(KEY_MENU) && !Held(PAD_L1)))
        {
            return;
        }
        // A running guide lets the menu open only in the modes listed here.
        bool guideForbids = Menu.m_menuNavi.enable
            && Menu.m_menuNavi.m_mode is not (MenuNavi.Mode.MenuTop or MenuNavi.Mode.MenuBook or MenuNavi.Mode.SkillRank
            or MenuNavi.Mode.StatAllocation or MenuNavi.Mode.GachaJewel or MenuNavi.Mode.Achievement);
        // The developer permission lifts the menu limit, but not the guide's ban.
        if ((!Game.isMenuLimit(0) || Game.isMyPermissionDev) && !guideForbids && Menu.m_mainMenuSelecting < 1)
        {
            OpenMainMenu(fromOnDead);
        }
        // Touches are cleared even when the menu was refused, so the press on the button does not
        // also steer the character.
        GameMenu.characterController_touchEventclear();
    }

    private static void OpenMainMenu(bool fromOnDead)
    {
        Play(CSEManager.JoyConSE.Open);
        Menu.m_mainMenuSelecting = 1;
        LogAction(UserActionLog.ActionType.MENU_OPEN, "MenuOpen");
        Menu.cleanup();
        Menu.CreateMainMenu();
        // For the dead only the menu itself is shown, without its window or the chat.
        if (fromOnDead)
        {
            Menu.SetMenuWindowDisp(bDisp: false, bDispMenu: true, bDispChat: false);
        }
        if (Game.m_AreaWarpInfo.isOpen())
        {
            Game.m_AreaWarpInfo.closeInfo(0);
        }
        Options.addMenuInfoCount();
    }
}
