/*
 * Hands the keys of a frame to one receiver after another. While no exclusive window is open,
 * keyEventProceed serves the game masters' screenshot key and the shortcut dialog, then either the
 * exclusive layer through GiveToLayer or the current control mode through GiveByControlMode, and
 * then the observers. The exclusive window, the menu navigation and the key that kills the own
 * character come last. An open web question stops all of it.
 */
namespace mainMode;

/// <summary>Gives the keys to whom they belong.</summary>
public sealed partial class ModeGameMain
{
    private const string ADJUST_EVENT_TUTORIAL_NPC = "tutorial_npc";

    // Action commands of game masters.
    private const int ScreenshotGroup = 0x20100200, KillSelf = 8;

    public void keyEventProceed()
    {
        GameDataSet.setEnableInput(false);
        if (OpenWebUtil.IsAsking)
        {
            return; // it lies over everything, and reads the keys itself
        }
        if (!Game.isOpen_ExclusiveWindow())
        {
            if (Game.m_GmSSMode != 0 && m_multiKeyInput.oneCheckKey(DisplayKeyCode.KEY_POUND))
            {
                Requests.clientActionCommandNotify(Game.m_myPos, Game.getJumpCounter(), ScreenshotGroup, Game.m_GmSSMode == 1 ? 1 : 2, 2, "");
            }
            if (Game.m_gameMenu.shortcutDialogPlay(m_multiKeyInput))
            {
                // Leaves the whole method, so a key used by the shortcut dialog does not also
                // reach the layer, the observers, the exclusive window or the menu navigation.
                return;
            }
            if (Game.m_exclusiveLayer is { } layer)
            {
                GiveToLayer(Game, layer);
            }
            else
            {
                GiveByControlMode(Game);
            }
            foreach (IModeGameMainObserver part in m_gameObserver)
            {
                // Observers get the control mode as it is now, which the calls above may have
                // changed.
                part.keyEventProceed(m_multiKeyInput, Game.m_controlMode);
            }
        }
        Game.keyEventProceed_ExclusiveWindow(m_multiKeyInput);
        Game.m_gameMenu.m_menuNavi.keyEventProceed(m_multiKeyInput);
        if (!Game.isMyDead() && m_multiKeyInput.oneCheckKey(DisplayKeyCode.KEY_MY_KILL) && Game.isEnableGMDev)
        {
            Requests.clientActionCommandNotifyNetOnly(Game.m_myPos, Game.getJumpCounter(), ActionGroup.ServerCommand, KillSelf, 0,
                Game.m_nowTargetGroup, Game.m_nowTargetId);
        }
    }

    private void GiveToLayer(GameDataSet game, IExclusiveLayer layer)
    {
        if (!layer.keyEventProceed(m_multiKeyInput))
        {
            // A layer gets closed by returning false from its key handler.
            layer.closeLayer();
        }
        game.observateExclusiveLayer();
        if (game.isOpen_EventWindow() && game.m_gameMenu.m_flagTutorialEnable)
        {
            // ProceedHints is not called on this path, so the hint is ended here, whatever its
            // kind, even one that EndHint would leave alone.
            game.m_gameMenu.SetTutorialEnable(game.m_gameMenu.m_tutorialType, false, true);
            GameDataSet.sendAdjustEvent(ADJUST_EVENT_TUTORIAL_NPC);
        }
        if (game.m_controlMode == GameDataSet.CTRLMODE_SUBTARGET_WINDOW)
        {
            Controls.onNormalControl();
        }
        else
        {
            Controls.onNonActiveControl(false);
        }
    }

    private void GiveByControlMode(GameDataSet game)
    {
        // Modes without a case, such as CTRLMODE_AREAWARP, get no keys here, though the observers
        // still do.
        switch (game.m_controlMode)
        {
            case GameDataSet.CTRLMODE_NORMAL:
                if (game.m_gameMenu.m_flagTutorialEnable)
                {
                    Controls.onNonActiveControl(true);
                }
                else
                {
                    Controls.onNormalControl();
                }
                // Asked again in case the control call above has changed the mode: hints belong to
                // normal play. They proceed even while one is on show, because that is how it
                // ends.
                if (game.m_controlMode == GameDataSet.CTRLMODE_NORMAL)
                {
                    ProceedHints(game);
                }
                if (game.m_operationNaviWindow.isOpenNavi())
                {
                    game.m_operationNaviWindow.keyEventProceedForNavi(m_multiKeyInput);
                }
                break;
            case GameDataSet.CTRLMODE_MENU:
                Controls.onNonActiveControl(false);
                onMenuControl();
                break;
            case GameDataSet.CTRLMODE_PLDEAD:
                AskToRevive(game);
                break;
            case GameDataSet.CTRLMODE_PLDEAD_CONFIRM:
                TakeReviveAnswer(game);
                break;
            case GameDataSet.CTRLMODE_PLDEAD_POINT_WINDOW or GameDataSet.CTRLMODE_PLDEAD_POINT_BUY or GameDataSet.CTRLMODE_PLDEAD_POINT_ERROR:
                TakePointAnswer(game);
                break;
            case GameDataSet.CTRLMODE_MINIMAP:
                Controls.onMiniMapFullScreenControl();
                break;
            case GameDataSet.CTRLMODE_MENU_NAVI:
                Controls.onNormalControl();
                break;
        }
    }
}
