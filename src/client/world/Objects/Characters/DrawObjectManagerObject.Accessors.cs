/*
 * Gives other code access to values that the rest of the class keeps, without checks or further
 * effects. The position setters copy coordinates into the character's own vectors, so the caller's
 * vector stays independent.
 */
namespace yxMobile;

/// <summary>Plain accessors.</summary>
public sealed partial class DrawObjectManagerObject
{
    public int m_motionNum => m_motionNumImpl;

    public int getHitEffectHeight() => m_hitEffectHeight;

    /// <summary>
    /// Hands out the character's own vector, so changing the result changes the character.
    /// </summary>
    public Vector3D getModelSize() => m_modelSize;

    public int getModelRadiusXZ() => m_modelRadiusXZ;

    public int getModelEffectRadiusXZ() => m_modelEffectRadiusXZ;

    public int getModelAddBattleRadiusXZ() => m_modelAddBattleRadiusXZ;

    public int getModelBattleRadiusXZ() => m_modelBattleHitRadiusXZ;

    public int getNowHP() => m_hp;

    public int getMaxHP() => m_hpMax;

    public int getPartyState() => m_partyState;

    public int getQuestIcon() => m_questIcon;

    public int getTargetGroupId() => m_targetGroupId;

    public int getTargetCharacterId() => m_targetCharacterId;

    public int getDrawPriority() => m_drawPriority;

    public void setDrawPriority(int pri) => m_drawPriority = pri;

    /// <summary>
    /// The number and its source are stored together so that they stay a pair.
    /// </summary>
    public void setMotionNum(int num, GameDataSet.MotionFromType motionFromType) => (m_motionNumImpl, m_motionFromType) = (num, motionFromType);

    [Spare]
    public void setGoalPos(Vector3D pos) => m_GoalPos.copyFrom(pos);

    [Spare]
    public void setSvrNowPos(Vector3D pos) => m_svrNowPos.copyFrom(pos);
}
