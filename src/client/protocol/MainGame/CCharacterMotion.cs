namespace yxMobile;

/// <summary>A motion that a character is to make.</summary>
/// <param name="m_pos">Where; null for where it stands.</param>
/// <param name="m_rotate">Degrees.</param>
/// <param name="m_needCharacterCreate">A character that is not shown yet is made for it.</param>
/// <param name="m_vEffectScale">Percent.</param>
/// <param name="m_forceSoundEffectId">Sounds whatever else does.</param>
internal sealed record CCharacterMotion(int m_groupId, int m_id, int m_motionNum, Vector3D? m_pos, int m_rotate, GameDataSet.MotionFromType m_motionFromType,
    bool m_needCharacterCreate, PlaySE_ID m_castSoundEffectId, int m_vEffectId, int m_vEffectScale, PlaySE_ID m_forceSoundEffectId,
        GameDataSet.MotionNotifyFlag m_motionNotifyFlags);
