namespace yxMobile;

/// <summary>Plain accessors.</summary>
public sealed partial class DrawObjectManagerObject
{
    public int m_motionNum => m_motionNumImpl;

    public int getNameHeight() => m_nameHeight;

    public int getCamAtOfsY() => m_camAtOfsY;

    public int getCamLookOfsY() => m_camLookOfsY;

    public int getHitEffectHeight() => m_hitEffectHeight;

    public Vector3D getModelSize() => m_modelSize;

    public Vector3D getModelCenter() => m_modelCenter;

    public int getModelRadiusXZ() => m_modelRadiusXZ;

    public int getModelEffectRadiusXZ() => m_modelEffectRadiusXZ;

    public int getModelAddBattleRadiusXZ() => m_modelAddBattleRadiusXZ;

    public int getModelHitRadiusXZ() => m_modelHitRadiusXZ;

    public int getModelBattleRadiusXZ() => m_modelBattleHitRadiusXZ;

    public int getSmallEmotionIcon() => m_smallEmotionIcon;

    public int getNowHP() => m_hp;

    public int getMaxHP() => m_hpMax;

    public int getAttackMode() => m_attackMode;

    public int getAIType() => m_aiType;

    public int getAIMode() => m_aiMode;

    public int getGMStatusFlags() => m_GMStatusFlags;

    public int getMonsterLockState() => m_monsterLockState;

    public int getPartyState() => m_partyState;

    public int getFriendState() => m_friendState;

    public int getBattleBGM() => m_battleBGM;

    public int getQuestIcon() => m_questIcon;

    public int getHateTargetNum() => m_hateTargetNum;

    public int getHateRanking() => m_hateRanking;

    public int getTargetGroupId() => m_targetGroupId;

    public int getTargetCharacterId() => m_targetCharacterId;

    public int getBurstComboLeftSec() => m_burstComboLeftSec;

    public int getBurstComboLimitSec() => m_burstComboLimitSec;

    public int getDrawPriority() => m_drawPriority;

    public void setDrawPriority(int pri) => m_drawPriority = pri;

    public void clearDrawPriority() => m_drawPriority = 0;

    public void setMotionNum(int num, GameDataSet.MotionFromType motionFromType) => (m_motionNumImpl, m_motionFromType) = (num, motionFromType);

    public void setGoalPos(Vector3D pos) => m_GoalPos.copyFrom(pos);

    public void setSvrNowPos(Vector3D pos) => m_svrNowPos.copyFrom(pos);
}
