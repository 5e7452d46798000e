namespace yxMobile;

/// <summary>All pools that are on sale.</summary>
public sealed class ItemPoolInfoListData
{
    /// <summary>When the server made the list, in local time.</summary>
    public DateTime m_getDate;
    public readonly List<GroupInfoData> m_groupInfoList = [];

    public sealed class GroupInfoData : ItemPoolGroup;
}
