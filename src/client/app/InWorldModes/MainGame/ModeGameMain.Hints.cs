/*
 * Chooses and ends the guiding hints, one step per frame. ProceedHints lets EndHint look after a
 * hint on show; when there is none, it offers a talk hint and, in the first zone, passes on to
 * GuideInFirstZone, which tries fighting, turning the camera, talking and at last walking.
 * getTutorialTarget names the goal that the turning and walking hints share. Two timers hold the
 * hints apart: m_tutorialTimer counts the quiet time between hints, m_moveTutorialInterval the
 * time the character stands.
 */
namespace mainMode;

/// <summary>Hints in the first zone: whom to fight, whom to talk to, where to look and to walk. Times are seconds.</summary>
public sealed partial class ModeGameMain
{
    // Kinds of hints.
    private const int HintBook = 0, HintAct = 1, HintWalk = 2, HintTurn = 3, HintTurnBack = 4;

    private const float HintDelay = 3;
    private const float MOVE_TUTORIAL_INTERVAL = 1;

    /// <summary>
    /// Starting at 1, the first timer needs a little over 2 more seconds to pass HintDelay, while
    /// the second already equals MOVE_TUTORIAL_INTERVAL, so the first walking hint needs no
    /// standing time.
    /// </summary>
    private float m_tutorialTimer = 1, m_moveTutorialInterval = 1;

    /// <returns>What the player should go to. Null outside the first zone, or when nothing is there.</returns>
    public DrawObjectManagerObject? getTutorialTarget()
    {
        if (!Game.isTutorialZone())
        {
            return null;
        }
        if (Objects.getObject(Game.m_myStatus.GetTrackingTargetGroupId(), Game.m_myStatus.GetTrackingTargetCharacterId()) is { } tracked)
        {
            return tracked;
        }
        // Without a tracked target the last monster in the list wins, else the last NPC, because
        // each match overwrites the one before: for NPC A, monster B, monster C the answer is C.
        DrawObjectManagerObject? monster = null, npc = null;
        for (int i = 0; i < Objects.getCharaListNum(); i++)
        {
            DrawObjectManagerObject? found = Objects.getCharaByIndex(i);
            monster = found?.m_characterGroupId == GameDataSet.OBJECT_GROUP_MONSTER ? found : monster;
            npc = found?.m_characterGroupId == GameDataSet.OBJECT_GROUP_NPC ? found : npc;
        }
        return monster ?? npc;
    }

    /// <summary>Shows to which side to turn the camera.</summary>
    public bool SetCameraTutorial(DrawObjectManagerObject target)
    {
        Vector3 camera = MainCameraUtil.getMainCameraPosition(), forward = MainCameraUtil.getMainCameraForward();
        // The sign of this cross product on the ground plane tells the side; its size is not used.
        // With the camera at the origin looking along +Z, a target at game x -5 gives 5 * 1 - 0 =
        // 5 and so HintTurnBack, while one at game x 5 gives -5 and HintTurn.
        float side = (-target.m_nowPos.getX() - camera.X) * forward.Z - (target.m_nowPos.getZ() - camera.Z) * forward.X; // the game's x runs the other way
        string message = HintFor(target, Texts.GUIDE_TURN_TO_TARGET);
        Game.m_gameMenu.setTutorialMessage(message);
        Game.m_gameMenu.SetTutorialEnable(side > 0 ? HintTurnBack : HintTurn, true, true);
        Game.m_gameMenu.m_menuNavi.registerRudIzuOperation(RudIzuNaviControl.DispMode.Camera, message);
        return true;
    }

    private static string HintFor(DrawObjectManagerObject target, string message) => message.Replace("<TARGET_NAME>", target.m_name);

    private static bool CanSee(DrawObjectManagerObject target) => ViewVolume.Instance.isViewable(target.getDispBBox());

    /// <summary>Every frame of normal play.</summary>
    private void ProceedHints(GameDataSet game)
    {
        if (game.m_gameMenu.m_flagTutorialEnable)
        {
            EndHint(game, game.m_gameMenu.m_tutorialType);
            return;
        }
        DrawObjectManagerObject? selected = Objects.getSelect();
        if (game.getTutorialCoreTimeFlag() && game.m_svoptAutoTrackingQuest && selected?.m_characterGroupId == GameDataSet.OBJECT_GROUP_NPC
            && game.m_tgtActMode == GameDataSet.TGTACT_MODE_TALK_NPC
            && game.m_myStatus.GetMenuLevel() == 0 && game.m_myStatus.GetMenuSubLevel() == 0 && !game.m_myStatus.IsTrackingQuest())
        {
            ShowHint(game, selected, Texts.GUIDE_TALK_TO_TARGET, HintAct, false);
        }
        if (game.isTutorialZone())
        {
            GuideInFirstZone(game, selected);
        }
    }

    private void EndHint(GameDataSet game, int type)
    {
        // Held at 0 while a hint is on show, so the full HintDelay has to pass after it. Only a
        // turning hint that has served its purpose sets the timer to HintDelay, and then the next
        // hint may follow as soon as time is counted again.
        m_tutorialTimer = 0;
        if (type is HintTurn or HintTurnBack)
        {
            // A target that is gone ends the hint as well, since there is nothing left to turn to.
            if (getTutorialTarget() is not { } target || IsInMiddle(target) && CanSee(target))
            {
                game.m_gameMenu.SetTutorialEnable(type, false, true);
                m_tutorialTimer = HintDelay;
            }
        }
        else if (type == HintWalk && (game.m_myCharacter is { } me && me.getAction() != 0 || game.m_autoEquipDialog.isOpen()))
        {
            game.m_gameMenu.SetTutorialEnable(type, false, true);
        }
    }

    private static bool IsInMiddle(DrawObjectManagerObject target)
    {
        Vector3 at = MainCameraUtil.WorldToScreenPointFromMainCamera(target.getDispBBox().m_cachedCenter);
        int width = LayoutObject.ScreenWidth, height = LayoutObject.ScreenHeight;
        // Z above 0 rules out points behind the camera, whose projection could still fall on the
        // screen. The middle half counts: at 1280 by 720, X between 320 and 960 and Y between 180
        // and 540, edges excluded.
        return at.Z > 0 && at.X > width / 4 && at.X < width * 3 / 4 && at.Y > height / 4 && at.Y < height * 3 / 4;
    }

    private void GuideInFirstZone(GameDataSet game, DrawObjectManagerObject? selected)
    {
        if (game.m_AdventureNotifier.isDispBookIcon())
        {
            game.m_gameMenu.SetTutorialEnable(HintBook, true, true);
        }
        // Under any of these the timer stands still but keeps its value, so the wait goes on where
        // it stopped.
        if (!game.m_progBar.isComplete() || game.m_AreaWarpInfo.isOpen() || Npcs.isActiveEvent() || game.isBattleMode()
            || game.m_autoEquipDialog.isOpen()
            || game.m_gameMenu.m_menuNavi.containsAction(MenuNavi.Mode.StatAllocation))
        {
            return;
        }
        m_tutorialTimer += FrameTime.Delta;
        if (m_tutorialTimer <= HintDelay)
        {
            return;
        }
        DrawObjectManagerObject? target = getTutorialTarget();
        if (game.m_tgtActMode == GameDataSet.TGTACT_MODE_BATTLE && selected is not null)
        {
            ShowHint(game, selected, Texts.GUIDE_ATTACK_TARGET, HintAct, true);
            game.m_userActionLog.addUserActionLog(UserActionLog.ActionType.TUTORIAL_BATTLE_NAVI, 0, 0, 0, "TutorialBattleNavi");
        }
        else if (target is not null && target != selected && !CanSee(target))
        {
            SetCameraTutorial(target);
            game.m_userActionLog.addUserActionLog(UserActionLog.ActionType.TUTORIAL_CAMERA_NAVI, target.m_characterGroupId,
                target.m_characterId, 0, "TutorialCameraNavi");
        }
        else if (target is { m_characterGroupId: GameDataSet.OBJECT_GROUP_NPC } && target == selected
            && game.m_tgtActMode == GameDataSet.TGTACT_MODE_TALK_NPC)
        {
            ShowHint(game, target, Texts.GUIDE_TALK_TO_TARGET, HintAct, true);
            game.m_userActionLog.addUserActionLog(UserActionLog.ActionType.TUTORIAL_TALK_NAVI, 0, 0, 0, "TutorialTalkNavi");
        }
        // The flag is read again so that a hint raised just above is not replaced by the walking
        // one.
        if (!game.m_gameMenu.m_flagTutorialEnable && !game.isMenuLimit(GameMenu.MID_VIRTUALPAD))
        {
            GuideWalking(game, target);
        }
    }

    /// <summary>Who stands for long is told where to go.</summary>
    private void GuideWalking(GameDataSet game, DrawObjectManagerObject? target)
    {
        if (game.isBattleMode())
        {
            m_moveTutorialInterval = 0;
        }
        else if (game.m_myCharacter?.getAction() == 0)
        {
            // Walking only pauses this count, so several short stands add up to the interval.
            m_moveTutorialInterval += FrameTime.Delta;
        }
        // Leaving here keeps the count, so once enough time has gathered the hint comes in the
        // first frame that has a target and an idle m_menuNavi.
        if (target is null || game.m_gameMenu.m_menuNavi.m_mode != MenuNavi.Mode.None || m_moveTutorialInterval < MOVE_TUTORIAL_INTERVAL)
        {
            return;
        }
        ShowHint(game, target, Texts.GUIDE_WALK_TO_TARGET, HintWalk, true);
        game.m_gameMenu.m_menuNavi.registerRudIzuOperation(RudIzuNaviControl.DispMode.Chara, HintFor(target, Texts.GUIDE_WALK_TO_TARGET));
        game.m_userActionLog.addUserActionLog(UserActionLog.ActionType.TUTORIAL_MOVE_NAVI, 0, 0, 0, "TutorialMoveNavi");
        Walker.resetControl(false);
        m_moveTutorialInterval = 0;
    }

    private static void ShowHint(GameDataSet game, DrawObjectManagerObject target, string message, int type, bool log)
    {
        game.m_gameMenu.setTutorialMessage(HintFor(target, message));
        game.m_gameMenu.SetTutorialEnable(type, true, log);
    }
}
