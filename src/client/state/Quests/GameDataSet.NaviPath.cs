namespace yxMobile;

/// <summary>The way to the goal of the tracked quest, as the server has found it.</summary>
public sealed partial class GameDataSet
{
    /// <summary>Null until the server sends one.</summary>
    public NaviPathData? m_naviPathData;

    public bool ExistsNaviPathPosList => m_naviPathData?.m_posList is { Length: > 0 };

    private NaviPathData? PathOfTrackedQuest =>
        m_myStatus.IsTrackingQuest() && m_naviPathData?.m_questId == m_myStatus.GetTrackingQuestId() ? m_naviPathData : null;

    /// <summary>The old path stays while it leads to the same goal and the player is on it, so that the arrow does not jump.</summary>
    public void renewTrackingQuestNaviPath(byte[] bytes, int length)
    {
        var path = new NaviPathData();
        if (!path.recvTrackingQuestNaviPath(bytes, length)
            || m_naviPathData is { } old && old.m_questId == path.m_questId && old.m_goalPos.equalsXZ(path.m_goalPos) && old.LeadsThrough(m_myPos))
        {
            return;
        }
        m_naviPathData = path;
        path.seekIndex(m_myPos);
    }

    public void ClearNaviPathPosList() => m_naviPathData?.m_posList = null;

    /// <returns>A point a little ahead on the path, good until the next call; null when there is none for the tracked quest.</returns>
    public Vector3D? getTrackingQuestNaviPos() => PathOfTrackedQuest?.getTrackingPos(m_myPos);

    [Spare]
    public Vector3D? getTrackingQuestNaviGoalPos() => PathOfTrackedQuest?.m_goalPos;
}
