/*
 * Stores the character's position, zone, visibility flags and movement values, together with the
 * target of the tracked quest. Setters overwrite whole groups of values without checks, and
 * getters return them as they stand. The quest id alone decides whether a quest is tracked, while
 * the target position is judged separately by its coordinates, so callers should ask
 * IsTrackingQuest before they trust any target.
 */
namespace yxMobile;

/// <summary>Where the character is, how it moves, and where its tracked quest leads.</summary>
public sealed partial class PlayerDataSet
{
    /// <summary>Percent.</summary>
    public int m_atkRSpeed = 100;
    public int m_constantMovementId;

    public int m_posX, m_posZ;
    private int m_posY;
    public int m_zoneId;
    public string m_zoneName = "";
    public bool m_onmap, m_hidePos;

    /// <summary>0 when no quest is tracked.</summary>
    public int m_trackingQuestId;
    public int m_trackingTargetGroupId, m_trackingTargetCharacterId;

    /// <summary>Both 0 when the quest leads to no position.</summary>
    public int m_trackingTargetPosX, m_trackingTargetPosZ;
    public int m_trackingMenuAreaWarpId;

    public int atkRSpeed => m_atkRSpeed;

    public int constantMovementId => m_constantMovementId;

    public int zoneId => m_zoneId;

    public int GetPosX() => m_posX;

    public int GetPosZ() => m_posZ;

    public void SetPos(int x, int y, int z) => (m_posX, m_posY, m_posZ) = (x, y, z);

    public void SetZone(int zoneId, string zoneName) => (m_zoneId, m_zoneName) = (zoneId, zoneName);

    public string GetZoneName() => m_zoneName;

    public bool isOnMap => m_onmap;

    public void SetOnMap(bool onMap) => m_onmap = onMap;

    public bool isHidePos => m_hidePos;

    public void SetHidePos(bool hide) => m_hidePos = hide;

    /// <summary>
    /// Replaces the id and its targets together, so no target of the former quest is left among
    /// them. The menu area warp id is not part of this and keeps its value.
    /// </summary>
    public void SetTrackingQuestInfo(int questId, int targetCharacterGroupId, int targetCharacterId, int targetPosX, int targetPosZ)
    {
        m_trackingQuestId = questId;
        m_trackingTargetGroupId = targetCharacterGroupId;
        m_trackingTargetCharacterId = targetCharacterId;
        m_trackingTargetPosX = targetPosX;
        m_trackingTargetPosZ = targetPosZ;
    }

    /// <summary>
    /// Only the id is reset. The targets keep their last values, so IsTrackingPos can still be true
    /// afterwards.
    /// </summary>
    public void ClearTrackingQuestInfo() => m_trackingQuestId = 0;

    public bool IsTrackingQuest() => m_trackingQuestId != 0;

    /// <summary>
    /// One coordinate other than 0 is enough: (0, 350) is a position, and only (0, 0) means none.
    /// </summary>
    public bool IsTrackingPos() => m_trackingTargetPosX != 0 || m_trackingTargetPosZ != 0;

    public int GetTrackingQuestId() => m_trackingQuestId;

    public int GetTrackingTargetGroupId() => m_trackingTargetGroupId;

    public int GetTrackingTargetCharacterId() => m_trackingTargetCharacterId;

    public int GetTrackingTargetPosX() => m_trackingTargetPosX;

    public int GetTrackingTargetPosZ() => m_trackingTargetPosZ;

    public int GetTrackingMenuAreaWarpId() => m_trackingMenuAreaWarpId;
}
