/*
 * Shows, places and animates the button that ends a battle. Each draw works out whether it may be
 * seen and passes that to SetActiveEscapeButton, which opens the view when needed and places it
 * whenever it appears. A click goes to OnClickEscape, which clears target and battle.
 */
namespace gameMainParts;

/// <summary>The button that ends a battle.</summary>
public sealed partial class InputController
{
    private EscapeButton? m_escapeButton;

    /// <summary>The button has popped in during this battle.</summary>
    private bool m_bActiveEscapeButton;

    public void draw(Graphics g, int drawType, int dcFlags) => SetActiveEscapeButton(
        (dcFlags & IModeGameMainObserverDCF.DCF_UI_HIDE) == 0 && Game.isBattleMode() && !Game.isTutorialZone()
        && Game.m_controlMode is not (GameDataSet.CTRLMODE_MENU or GameDataSet.CTRLMODE_SUBTARGET_WINDOW)
        && Game.m_exclusiveLayer is null && !Game.isOpen_ExclusiveWindow());

    public void Rotated(ScreenOrientation orientation) => UpdateEscapeButtonLayout();

    public void SetActiveEscapeButton(bool f)
    {
        // A view that is no longer live is opened anew; Open gives null while there is no
        // interface, and the next call tries again.
        if (!m_escapeButton.Live())
        {
            m_escapeButton = EscapeButton.Open(OnClickEscape);
        }
        if (m_escapeButton is null)
        {
            return;
        }
        // Compared before Active is overwritten, or the change from hidden to shown would be lost.
        bool appears = f && !m_escapeButton.Node.Active;
        m_escapeButton.Node.Active = f;
        // Hiding the button for a menu in mid-battle keeps the flag, so it returns without popping
        // in. Hidden after the battle, it clears the flag, and the next battle pops it in again.
        m_bActiveEscapeButton &= f || Game.isBattleMode();
        if (appears)
        {
            UpdateEscapeButtonLayout();
            ActiveEscapeAnime();
        }
    }

    public void UpdateEscapeButtonLayout() => m_escapeButton?.Place(
        MainScreen.Instance?.escapedButtonAnchorTarget, PlayerControlData.IsEasyPadMode ? Game.m_MainUI.m_cameraButton : null);

    public void OnClickEscape()
    {
        const int StillFrames = 3;
        // The battle may have ended before the click arrives.
        if (!Game.isBattleMode())
        {
            return;
        }
        m_touched = TouchFrames;
        GameMenu.characterController_touchEventclear();
        GameMenu.characterController_cancelMove(StillFrames);
        LogAction(UserActionLog.ActionType.BATTLE_CANCEL, "battleEscape");
        clearTargetAndStopBattle();
        Walker.copyToInnerParam();
    }

    private void ActiveEscapeAnime()
    {
        if (!m_bActiveEscapeButton)
        {
            m_bActiveEscapeButton = true;
            m_escapeButton?.PopIn();
        }
    }

    private void DestroyEscapeButton()
    {
        Scene.Destroy(m_escapeButton?.Node);
        m_escapeButton = null;
    }
}
