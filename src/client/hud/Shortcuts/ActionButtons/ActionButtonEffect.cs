/*
 * Adds a pulsing glow, a press animation and a tutorial cursor to the face of the action button.
 * Frame judges anew each time whether the button is in view, whether a blow is possible and how
 * far the selected target is, and starts or stops the glow by that. The press animation is started
 * from outside through startUseAnim, but Frame stops it when the button goes out of view.
 */
using static yxMobile.GameDataSet;

namespace yxMobile;

/// <summary>Makes the action button flash while a blow would land, answers its use, and points at it for the tutorial.</summary>
public sealed class ActionButtonEffect : Behaviour
{
    private const int FlashReach = 14;

    private readonly Node m_effectObj, m_flashAnimator, m_tutorialObj;
    private readonly PressPop m_useAnimator;
    private bool m_flashAnimFlag;
    private int m_flashTargetGroupId, m_flashTargetId;

    internal ActionButtonEffect(Sprite face)
    {
        m_effectObj = face.Node.Add("Effect");
        // One step behind the face and 14 units larger, so only a rim of 7 shows around it.
        Sprite glow = m_effectObj.Add("Flash").Sprite("action", face.Depth - 1).At(0, 0, face.Width + FlashReach, face.Height + FlashReach);
        glow.Colour = Tones.Reward;
        glow.Pulse();
        m_flashAnimator = glow.Node;
        m_flashAnimator.Active = false;
        m_useAnimator = new(face.Node.Child("Sign")!);
        m_tutorialObj = face.GuideCursor().Cursor;
    }

    private static DrawObjectManagerObject? Selected => Objects.getSelect();

    public void startUseAnim() => m_useAnimator.Play();

    public void stopUseAnim() => m_useAnimator.Stop();

    /// <summary>A flash that runs is left as it is.</summary>
    public void startFlashAnim(int groupId, int targetId)
    {
        // The target's ids are stored only when a flash begins, and stopFlashAnim sets them back
        // to 0.
        if (!m_flashAnimFlag)
        {
            m_flashAnimator.Active = m_flashAnimFlag = true;
            (m_flashTargetGroupId, m_flashTargetId) = (groupId, targetId);
        }
    }

    public void stopFlashAnim()
    {
        m_flashAnimator.Active = m_flashAnimFlag = false;
        m_flashTargetGroupId = m_flashTargetId = 0;
    }

    public bool isChangedFlashTarget(int groupId, int targetId) => (groupId, targetId) != (m_flashTargetGroupId, m_flashTargetId);

    public bool isTutorial()
    {
        if (Game.m_controlMode != CTRLMODE_NORMAL || !Game.m_gameMenu.m_flagTutorialEnable || Selected is not { } target)
        {
            return false;
        }
        PlayerDataSet me = Game.m_myStatus;
        bool talks = target.isNPC() && Game.m_tgtActMode == TGTACT_MODE_TALK_NPC;
        // First case, which needs no tutorial zone: an NPC to talk to, menu level and sublevel
        // both 0, and automatic tracking on with no quest tracked yet.
        if (talks && Game.getTutorialCoreTimeFlag() && me.GetMenuLevel() == 0 && me.GetMenuSubLevel() == 0 && Game.m_svoptAutoTrackingQuest
            && !me.IsTrackingQuest())
        {
            return true;
        }
        bool isBusy = !Game.m_progBar.isComplete() || Game.m_AreaWarpInfo.isOpen() || Game.isBattleMode() || Game.m_autoEquipDialog.isOpen()
            || Npcs.isActiveEvent() || Game.m_gameMenu.m_menuNavi.containsAction(MenuNavi.Mode.StatAllocation);
        // Second case: inside the tutorial zone with nothing else going on. Any target to fight
        // will do, but one to talk to must be the very NPC that the main mode names; in another
        // mode the cast gives null, which matches no target.
        return Game.isTutorialZone() && !isBusy
            && (Game.m_tgtActMode == TGTACT_MODE_BATTLE || (talks && (Game.iMainMode as ModeGameMain)?.getTutorialTarget() == target));
    }

    protected override void Frame()
    {
        bool shows = m_effectObj.Active = ActionButtonControl.IsInView(Game);
        m_tutorialObj.Active = shows && isTutorial();
        if (!shows)
        {
            stopUseAnim();
        }
        // In battle mode the button must have an offer; outside it, the target must be one to
        // fight and no cast may be running.
        bool mayStrike = Game.isBattleMode() ? ActionButtonType.HasOffer(Game) : !Game.m_nowCasting && Game.m_tgtActMode == TGTACT_MODE_BATTLE;
        if (!shows || !mayStrike || !Game.m_myStatus.isActable() || Selected is not { } target)
        {
            stopFlashAnim();
        }
        else if (MyCharacterController.checkMinBattleRange(target, Game.m_myPos))
        {
            if (isChangedFlashTarget(target.m_characterGroupId, target.m_characterId))
            {
                startFlashAnim(target.m_characterGroupId, target.m_characterId);
            }
        }
        else if (!MyCharacterController.isFirstAutoAttackDist(target, Game.m_myPos, Game.getWalkSpeed(), Game.isLongRangeAttack()))
        {
            // Starting and stopping use different distances. Between the two neither branch acts,
            // so the glow keeps its state and does not flicker when the player stands at the edge
            // of the range.
            stopFlashAnim();
        }
    }
}
