/*
 * Takes the zone down in the reverse sense of the entry: windows first, then the character's
 * actions, then the registered parts, and last the shared resources such as map, objects and
 * textures. The parts must exit before Release, because it destroys what they may still use.
 * Looping sounds and the stomp switch are reset outside the guarded block, so that happens even
 * when a step failed.
 */
namespace mainMode;

/// <summary>The player leaves a zone: everything of it is closed and released.</summary>
public sealed partial class ModeGameMain
{
    /// <summary>
    /// An exception skips the remaining steps in the block, so a step placed late may not run; what
    /// must happen in any case belongs after the catch.
    /// </summary>
    public void exit()
    {
        try
        {
            _rising.End();
            Game.exit();
            Walker.saveCameraConfig();
            CloseWindows(Game);
            StopCharacter(Game);
            Game.m_ScreenShotControl.closeWindow();
            Game.m_screenShot.closeLayer();
            foreach (IModeGameMainObserver part in m_gameObserver)
            {
                part.exit();
            }
            Game.m_gameMenu.release();
            Release(Game);
            DestroyReviveQuestion();
            EndDeadMessage();
        }
        catch (Exception e)
        {
            Log.Exception("Leaving the world", e);
            Game.addErrLogException("ModeGameMain.exit", e);
        }
        if (!Game.isMainCameraDOF())
        {
            Game.mainCameraDOF_Release();
        }
        StompSmoke.isEnableAllStompSound = true;
        Sounds.StopLoopSEAll();
        Game.onMapAdExit();
    }

    private static void CloseWindows(GameDataSet game)
    {
        // The open layer is remembered first, since the next line sets the game's layer to null
        // and exitLayer must still reach it.
        IExclusiveLayer? open = game.m_exclusiveLayer;
        game.changeExclusiveLayer(null, GameDataSet.CTRLMODE_NORMAL, false, 0);
        open?.exitLayer();
        game.m_PartyManageInfo.cleanup();
        game.m_AreaWarpInfo.closeInfo(0); // the picture of the way says as much
        ShowMenu(game, false);
        game.m_InfoDlgMan.closeDialog();
        GMInfoDialogTestWindow.Close();
        if (game.m_autoEquipDialog.isOpen())
        {
            game.m_autoEquipDialog.exit();
        }
    }

    /// <summary>
    /// Ends everything that would keep the character acting: attack, casting and automatic running,
    /// then walking and the target.
    /// </summary>
    private void StopCharacter(GameDataSet game)
    {
        game.stopAutoAttack();
        game.stopAssultMode(0, true);
        game.stopCasting(false);
        game.setAutoRunMode(0);
        Attacks.stopAutoRun();
        Walker.stopWalk();
        // The selection in Objects goes before the target itself, because modeGameMain copies the
        // selection into the target in each frame.
        Objects.setSelect(0, 0, true);
        game.updateTarget(null, true, false, false);
    }

    /// <summary>
    /// Runs after all parts have had their exit. Map, own character and objects go here, so nothing
    /// called later may count on them.
    /// </summary>
    private void Release(GameDataSet game)
    {
        game.ReleaseWeather();
        StageMap.destroy();
        game.ReleaseMyCharacter();
        Objects.destroy();
        Gachas.cleanup();
        game.initGachaTutorialStatus();
        Cutscenes.Destroy(false);
        game.m_partyRecruitManager.cleanup();
        TextureArray.getCommon().destroyAll();
        HeldModels.unloadModelResource();
        game.m_PlayerStatusWindow.exit();
        m_trackingArrowManager.destroy();
        Music.clearChangeBGM();
        Resources.clearQueue();
        FloatingNumbers.exit();
        ExitBoards.exit();
    }
}
