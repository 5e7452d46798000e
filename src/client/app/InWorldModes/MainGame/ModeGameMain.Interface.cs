/*
 * Draws one frame of the interface and sets the visibility of the menu to match. DrawInterface
 * lets an exclusive layer take the place of what DrawByControlMode would do for the current
 * control mode, then draws notices, party information and the warp window unless the Filming bit
 * is set. When the screenshot control hides the interface, the menu is hidden and nothing else
 * happens.
 */
namespace mainMode;

/// <summary>Draws what lies over the world.</summary>
public sealed partial class ModeGameMain
{
    private void DrawInterface(GameDataSet game, Graphics g, int dcFlags)
    {
        if (game.m_ScreenShotControl.isHideUI())
        {
            ShowMenu(game, false);
            return;
        }
        bool choosing = game.m_controlMode == GameDataSet.CTRLMODE_SUBTARGET_WINDOW;
        // Set on each pass that gets here, so the empty text takes the message away once choosing
        // is over.
        MainScreen.Instance?.SetTargetMessage(choosing, choosing ? WhomToChoose(game) : "");
        if (game.m_exclusiveLayer is { } layer)
        {
            ShowMenu(game, false);
            layer.draw(g);
            if (layer == game.m_chatModeWindow)
            {
                // Drawn after the layer, so that messages lie over the chat window.
                game.m_MessageUI.draw(g, 0, dcFlags);
            }
        }
        else
        {
            DrawByControlMode(game, g);
        }
        if ((dcFlags & Filming) == 0)
        {
            if (!game.m_BookWindow.m_openFlag)
            {
                game.m_AdventureNotifier.draw(g, dcFlags);
            }
            game.m_PartyManageInfo.draw(g, 0);
            game.draw_AreaWarpAndExclusiveWindow(g, 0);
        }
    }

    private void DrawByControlMode(GameDataSet game, Graphics g)
    {
        switch (game.m_controlMode)
        {
            case GameDataSet.CTRLMODE_NORMAL:
                if (!game.isMyDead())
                {
                    // While the player is dead the menu keeps its state, though the mode may still
                    // be normal.
                    ShowMenu(game, !Npcs.isOpenLayer() && !game.isOpen_ExclusiveWindow() && !Cutscenes.isScreenMask());
                }
                EndDeadMessage();
                break;
            case GameDataSet.CTRLMODE_PL_REVIVE:
                (m_ReviveDlgBack as ReviveDeadMessage)?.SeRevivetMeasseage("");
                break;
            case GameDataSet.CTRLMODE_AREAWARP or GameDataSet.CTRLMODE_QUEST_WARP:
                ShowMenu(game, false);
                break;
            default:
                if (IsFallenMode(game.m_controlMode))
                {
                    DrawDeadMessage(game);
                }
                break;
        }
    }

    private static string WhomToChoose(GameDataSet game) => game.m_SubTargetWindow.getGroupViewId() switch
    {
        GameDataSet.OBJECT_GROUP_PC => Texts.TARGET_CHOOSE_PLAYER,
        GameDataSet.OBJECT_GROUP_MONSTER => Texts.TARGET_CHOOSE_MONSTER,
        _ => Texts.TARGET_CHOOSE,
    };
}
