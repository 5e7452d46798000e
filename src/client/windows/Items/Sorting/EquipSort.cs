using static yxMobile.ItemSorts;

namespace yxMobile;

/// <summary>The bar over a list of items: the criterion, the direction, and for equipment whether other classes' pieces show.</summary>
public class EquipSort
{
    private readonly ZQUIPopupList _type;
    private readonly Button _reverse;
    private readonly Toggle? _otherJobs;
    private readonly Label? _otherJobsCaption;
    private readonly Callbacks _reversed = new(), _otherJobsChanged = new();
    private IReadOnlyList<ISortListOperator> _criteria = [];
    private Action? _chosen;
    private bool _isDressUp, _isFilling;

    /// <param name="switches">Takes the switch for other classes where the bar has no room for it.</param>
    public EquipSort(Flow bar, bool offersOtherJobs = true, Flow? switches = null)
    {
        _type = bar.DropDown("SortType", [], "", "glyph_sort-reverse-variant", Sizes.SmallButton);
        _type.OnChange.Add(() => _chosen?.Invoke());
        _reverse = bar.Button("Reverse", Texts.MES_INDEX_EQUIP_SORT_HIGH, icon: "glyph_arrow-down-bold", height: Sizes.SmallButton);
        _reverse.OnClick.Add(() =>
        {
            ShowDirection(!IsLow);
            _reversed.Run();
            Close();
        });
        if (offersOtherJobs)
        {
            _otherJobsCaption = (switches ?? bar).Text("OtherJobsCaption", Texts.EQUIP_OTHER_CLASSES, TextStyle.Small);
            _otherJobs = (switches ?? bar).Switch("OtherJobs");
            _otherJobs.OnChange.Add(() =>
            {
                if (!_isFilling)
                {
                    _otherJobsChanged.Run();
                    Close();
                }
            });
        }
    }

    public bool IsLow { get; private set; }

    /// <summary>Also where the bar has no switch for it.</summary>
    public bool IsOtherJobDisplay => _isDressUp || _otherJobs?.Value != false;

    public int SortTypeIndex => Math.Max(_type.SelectedIndex, 0);

    public ISortListOperator Operator => _criteria[SortTypeIndex];

    public bool IsOpenSortTypeList => DropList.Open == _type;

    protected virtual ISortListOperator[] Criteria { get; } =
        [RaritySort, WeaponDmgSort, ArmorDefenseSort, WeaponDelaySort, ReinforceLevelSort, AcquiredSort, ReleaseSort, NameSort];

    /// <summary>The form for equipment.</summary>
    /// <param name="sortIndex">Windows with lists of different lengths share it: one beyond this bar's stands for the first.</param>
    /// <param name="baseItemData">What the listed items are meant for, where a criterion depends on it.</param>
    public void Init(bool dispOther, int sortIndex, bool isLow, ItemDataSet? baseItemData)
    {
        _isFilling = true; // the switch shows a change only when it tells of it
        _otherJobs?.Value = dispOther;
        _isFilling = false;
        Fill(isDressUp: false, sortIndex, isLow, baseItemData);
    }

    /// <summary>The form for dress-up items, which belong to no class.</summary>
    public void Init(int sortIndex, bool isLow, ItemDataSet? baseItemData) => Fill(isDressUp: true, sortIndex, isLow, baseItemData);

    /// <summary>Runs after the player chose another criterion. There is one such action.</summary>
    public void OnClickSortTypeItem(Action callBack) => _chosen = callBack;

    /// <summary>Runs after the direction has flipped.</summary>
    public void AddOnClickReverse(Action callBack) => _reversed.Add(callBack);

    public void AddOnClickOtherJobDisplay(Action callBack) => _otherJobsChanged.Add(callBack);

    public void Close() => _type.Close();

    /// <summary>For a list that has nothing to sort.</summary>
    public void SetDisabled()
    {
        Close();
        _type.Node.SetUsable(false);
        _reverse.IsEnabled = false;
    }

    /// <summary>In the order of the list. Stored options hold the index of one.</summary>
    protected virtual IReadOnlyList<ISortListOperator> CriteriaFor(bool isDressUp, ItemDataSet? baseItemData) => isDressUp
        ? [DrRaritySort, WeaponDmgSort, ArmorDefenseSort, DrReinforceLevelSort, AcquiredSort, ReleaseSort, DrNameSort]
        : Criteria;

    private void Fill(bool isDressUp, int sortIndex, bool isLow, ItemDataSet? baseItemData)
    {
        _isDressUp = isDressUp;
        _otherJobs?.SetShown(!isDressUp);
        _otherJobsCaption?.SetShown(!isDressUp);
        _criteria = CriteriaFor(isDressUp, baseItemData);
        _type.Clear();
        foreach (ISortListOperator criterion in _criteria)
        {
            _type.AddItem(criterion.Label);
        }

        _type.Set((_criteria.ElementAtOrDefault(sortIndex) ?? _criteria[0]).Label, notify: false);
        ShowDirection(isLow);
    }

    private void ShowDirection(bool isLow)
    {
        IsLow = isLow;
        _reverse.SetText(isLow ? Texts.MES_INDEX_EQUIP_SORT_LOW : Texts.MES_INDEX_EQUIP_SORT_HIGH);
        _reverse.SetIcon(isLow ? "glyph_arrow-up-bold" : "glyph_arrow-down-bold");
    }
}
