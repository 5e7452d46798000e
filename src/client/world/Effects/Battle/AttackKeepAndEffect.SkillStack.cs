/*
 * Holds at most one skill for later casting. setSkillStackData fills the slot, or empties it when
 * the same skill comes again; sendSkillStack starts the cast, sends the command and empties the
 * slot. Both, like getSkillStackId, first call updateSkillStackData, so an entry that is too old
 * is dropped when it is next asked for, without a timer of its own.
 */
namespace gameMainParts;

/// <summary>The one skill that waits for the running cast to end.</summary>
public sealed partial class AttackKeepAndEffect
{
    /// <summary>Milliseconds.</summary>
    private const long SkillStackLife = 2 * 60 * 60 * 1000;

    private SkillStackData? m_skillStackData;

    public void initSkillStackData() => m_skillStackData = null;

    public void updateSkillStackData()
    {
        // An age of exactly 7,200,000 ms is still kept; one more drops the skill.
        if (m_skillStackData is { } stacked && JavaSystem.currentTimeMillisStatic() - stacked.m_timer > SkillStackLife)
        {
            m_skillStackData = null;
        }
    }

    /// <summary>Stacking the skill that waits already takes it back.</summary>
    /// <returns>False for an unknown skill.</returns>
    public bool setSkillStackData(Vector3D pos, int jumpCounter, int groupActionId, int actionId, int actionParam, int targetGroup, int targetId)
    {
        updateSkillStackData();
        // This check comes before the slot is touched, so an unknown skill leaves the waiting one
        // in place.
        if (Game.getSkillDataSetFromAll(actionId) is null)
        {
            return false;
        }
        // With skill 7 waiting, 7 again gives null, while 9 replaces it and starts a new age.
        m_skillStackData = m_skillStackData?.m_actionId == actionId ? null
            : new(new(pos), jumpCounter, groupActionId, actionId, actionParam, targetGroup, targetId, JavaSystem.currentTimeMillisStatic());
        // Also true when the skill was taken back.
        return true;
    }

    /// <returns>-1 when no skill waits.</returns>
    public int getSkillStackId()
    {
        updateSkillStackData();
        return m_skillStackData?.m_actionId ?? -1;
    }

    public void sendSkillStack()
    {
        updateSkillStackData();
        if (m_skillStackData is { } stacked && !Game.m_myStatus.isDead)
        {
            if (Objects.getObject(stacked.m_targetGroup, stacked.m_targetId) is { } target)
            {
                Game.lookAtTarget(target, force: false);
            }
            SkillDataSet? skill = Game.getSkillDataSetFromAll(stacked.m_actionId);
            Game.setCastSkill(skill);
            Game.startCasting(changeMotion: true, GameDataSet.getMotionFromSkillType(Game.m_nowCastSkillType, Game.m_myClass), PlaySE_ID.None, skill);
            Requests.clientActionCommandNotifyNetOnly(Game.m_myPos, stacked.m_jumpCounter, stacked.m_groupActionId,
                stacked.m_actionId, stacked.m_actionParam, stacked.m_targetGroup, stacked.m_targetId);
        }
        // Emptied for a dead player too, so the skill is not cast after a revival.
        m_skillStackData = null;
    }

    public void startActionButtonEffect() => Game.m_gameMenu.m_actionButtonControl?.actionButtonEffect?.startUseAnim();

    /// <param name="m_timer">When it was stacked, in milliseconds.</param>
    private sealed record SkillStackData(
        Vector3D m_pos, int m_jumpCounter, int m_groupActionId, int m_actionId, int m_actionParam, int m_targetGroup, int m_targetId, long m_timer);
}
