using static yxMobile.ItemSorts;

namespace yxMobile;

/// <summary>The sort bar over a list of players. It only holds the player's choice: the list sorts itself.</summary>
public sealed class PlayerAccountListSort(Flow bar) : EquipSort(bar, offersOtherJobs: false)
{
    private SortListType _listType;

    public enum SortListType
    {
        ACCOUNT, FRIEND
    }

    /// <summary>The values of <see cref="EquipSort.SortTypeIndex"/>.</summary>
    public enum eSortType
    {
        NAME, ONLINE
    }

    /// <param name="sortListType">Only friends can be sorted by whether they are online.</param>
    public void Init(SortListType sortListType, eSortType sortType, bool isLow)
    {
        _listType = sortListType;
        Init((int)sortType, isLow, baseItemData: null);
    }

    protected override IReadOnlyList<ISortListOperator> CriteriaFor(bool isDressUp, ItemDataSet? baseItemData) =>
        _listType == SortListType.FRIEND ? [NameSort, FriendOnlineSort] : [NameSort];
}
