using static yxMobile.ItemSorts;

namespace yxMobile;

/// <summary>The bar over a list of items: the criterion, the direction, and for equipment whether other classes' pieces show.</summary>
public class EquipSort
{
    private const int OtherJobsMessage = 3002;

    private readonly ZQUIPopupList _type;
    private readonly Button _reverse;
    private readonly Toggle? _otherJobs;
    private readonly Callbacks _reversed = new();

    public EquipSort(Flow bar, bool offersOtherJobs = true)
    {
        _type = bar.DropDown("SortType", [], "", "glyph_sort-reverse-variant", Sizes.SmallButton);
        _reverse = bar.Button("Reverse", Texts.MES_INDEX_EQUIP_SORT_HIGH, icon: "glyph_arrow-down-bold", height: Sizes.SmallButton);
        _reverse.OnClick.Add(() =>
        {
            ShowDirection(!IsLow);
            _reversed.Run();
            Close();
        });
        if (offersOtherJobs)
        {
            bar.Text("OtherJobsCaption", Util.getGameMessage(OtherJobsMessage), TextStyle.Small);
            _otherJobs = bar.Switch("OtherJobs");
        }
    }

    public bool IsLow { get; private set; }

    public bool IsOtherJobDisplay => _otherJobs?.Value != false;

    public int SortTypeIndex => Math.Max(_type.SelectedIndex, 0);

    public ISortListOperator Operator => Criteria[SortTypeIndex];

    protected virtual ISortListOperator[] Criteria { get; } =
        [RaritySort, WeaponDmgSort, ArmorDefenseSort, WeaponDelaySort, ReinforceLevelSort, AcquiredSort, ReleaseSort, NameSort];

    /// <param name="sortIndex">Windows with lists of different lengths share it: one beyond this bar's stands for the first.</param>
    public void Init(bool dispOther, int sortIndex, bool isLow, ItemDataSet? baseItemData)
    {
        _type.Clear();
        foreach (ISortListOperator criterion in Criteria)
        {
            _type.AddItem(criterion.Label);
        }

        _type.Set((Criteria.ElementAtOrDefault(sortIndex) ?? Criteria[0]).Label, notify: false);
        _otherJobs?.Value = dispOther;
        ShowDirection(isLow);
    }

    public void OnClickSortTypeItem(Action callBack) => _type.OnChange.Add(callBack);

    /// <summary>Runs after the direction has flipped.</summary>
    public void AddOnClickReverse(Action callBack) => _reversed.Add(callBack);

    public void AddOnClickOtherJobDisplay(Action callBack) => _otherJobs?.OnChange.Add(callBack);

    public void Close() => _type.Close();

    private void ShowDirection(bool isLow)
    {
        IsLow = isLow;
        _reverse.SetText(isLow ? Texts.MES_INDEX_EQUIP_SORT_LOW : Texts.MES_INDEX_EQUIP_SORT_HIGH);
        _reverse.Node.Child("Face")!.Child("Icon")!.Get<Sprite>()!.SpriteName = isLow ? "glyph_arrow-up-bold" : "glyph_arrow-down-bold";
    }
}
