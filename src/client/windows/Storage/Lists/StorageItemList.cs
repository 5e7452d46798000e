namespace yxMobile;

/// <summary>One of the two lists of a storage window, with what is chosen in it. <see cref="IStorageOwner"/> is the window.</summary>
public sealed partial class StorageItemList
{
    /// <summary>So many different items can be moved at once.</summary>
    public const int SELECT_ITEM_MAX = 10;

    private const int VR_ITEM_HEIGHT = 88;

    private readonly IStorageOwner m_owner;
    private readonly Flow _head;
    private readonly Label _title, _change, _count;
    private readonly ItemList<ListData> _list;
    private readonly List<VrItemSelect> m_itemList = [];
    private readonly List<ListData> m_listData = [];
    private ItemDataSet? m_currentShowDetailItem;

    public StorageItemList(Flow column, IStorageOwner owner)
    {
        m_owner = owner;
        _head = column.Row("Head").On(Ground.Row).High(Sizes.Tab);
        _title = _head.Text("Title").Grow();
        _change = _head.Text("Change");
        _count = _head.Text("Count");
        _list = column.List<ListData>("Items", BuildRow, VR_ITEM_HEIGHT - Sizes.RowGap);
        _list.EmptyText = Texts.STORAGE_EMPTY;
        _list.Picked += _ => OnClickItem(_list.Chosen);
    }

    public enum StorageOperationType
    {
        ItemBox, Storage, PostalStorage, GachaStorage
    }

    public StorageOperationType Type { get; private set; }

    /// <summary>Slots in use now.</summary>
    public int NumberOfItem { get; private set; }

    /// <summary>Slots in use once the chosen items have moved. The window works it out.</summary>
    public int NumberOfItemCurrent { get; set; }

    public int NumberOfItemMax { get; private set; }

    /// <summary>The bag shows its Korb ore alone.</summary>
    public bool IsDepositKorbOre { get; set; }

    /// <summary>The list that has the input stands out.</summary>
    public bool IsActiveFrame { get; private set; }

    /// <summary>How many different items are chosen.</summary>
    public int SelectedCount { get; private set; }

    public bool IsSelectedSlotMax => SelectedCount >= SELECT_ITEM_MAX;

    public IReadOnlyList<ListData> ListDataList => m_listData;

    /// <summary>Of the row that was clicked last.</summary>
    public int lastItemIndex { get; private set; }

    private static CStorageWindow Layer => Game.m_storageWindow;

    private bool IsBag => Type == StorageOperationType.ItemBox;

    private bool IsPostal => m_owner.StorageType == CStorageWindow.STORAGE_TYPE_POSTAL;

    private bool IsDeposit => m_owner.CurrentStorageOperation == IStorageOwner.StorageOperation.Deposit;

    /// <summary>The items leave from this list, so they can be ticked here.</summary>
    public bool IsSource => m_owner.StorageType == CStorageWindow.STORAGE_TYPE_GACHA ? Type == StorageOperationType.GachaStorage : IsBag == IsDeposit;

    public void SetType(StorageOperationType type) => Type = type;

    public StorageItemList GetOtherStorage() => m_owner.GetStorage(IsBag ? StorageOperationType.Storage : StorageOperationType.ItemBox);

    /// <summary>Fills the list anew. Nothing is chosen then.</summary>
    public void SetItemList(bool isActive)
    {
        ResetContents();
        ShowActive(isActive);
        _title.Text = IsBag ? Texts.MES_INDEX_SP_02720 : m_owner.StorageType switch
        {
            CStorageWindow.STORAGE_TYPE_POSTAL => Texts.MES_INDEX_SP_02729,
            CStorageWindow.STORAGE_TYPE_GACHA => Texts.MES_INDEX_GACHA2_TEMPSTORAGE,
            _ => Texts.MES_INDEX_SP_02721,
        };
        UpdateItemNumLabel();
    }

    /// <summary>For the time in which its items are fetched.</summary>
    public void ResetList()
    {
        m_listData.Clear();
        (SelectedCount, lastItemIndex) = (0, 0);
        _list.Show(m_listData);
    }

    /// <summary>Takes the counts of the slots as they are on the server.</summary>
    public void UpdateNumberOfItems(StorageOperationType type)
    {
        if (type == StorageOperationType.ItemBox)
        {
            (NumberOfItem, NumberOfItemMax) = (Game.getItemUsedSlotNum(), Game.getItemSlotMax());
        }
        else
        {
            NumberOfItem = m_owner.StoredItems.Sum(static item => item.isCategoryEquip() ? item.nItemNum : 1);
            NumberOfItemMax = m_owner.StoredItemsMax;
        }

        NumberOfItemCurrent = NumberOfItem;
    }

    public void ClearItemNumLabel() => (_change.Text, _count.Text) = ("", "");

    /// <summary>The slots after the move, with the change before them. Of a full list all is red.</summary>
    public void UpdateItemNumLabel()
    {
        int change = NumberOfItemCurrent - NumberOfItem;
        bool isFull = NumberOfItemCurrent >= NumberOfItemMax;
        _change.Text = change == 0 || isFull ? "" : $"({change:+0;-0})";
        _change.Toned(change > 0 ? Tone.Good : Tone.Bad);
        _count.Text = Type == StorageOperationType.GachaStorage ? $"{NumberOfItemCurrent}" : $"{NumberOfItemCurrent}/{NumberOfItemMax}";
        _count.Toned(isFull ? Tone.Bad : Tone.Main);
        SelectedCount = m_listData.Count(static entry => entry.m_checkBoxNum > 0);
    }

    public void SetActiveFrame(bool active, float current_y)
    {
        ShowActive(active);
        if (active && !m_itemList.Exists(static row => row.IsShown && row.HasFocus))
        {
            FocusNearest(current_y);
        }
    }

    /// <returns>Where the focus is on the screen, or where the topmost row is.</returns>
    public float GetDummyPosition() => (CurrentSelectItem ?? m_itemList.Find(static row => row.IsShown))?.Height ?? float.MaxValue;

    /// <summary>The row that keys are on.</summary>
    public VrItemSelect? CurrentSelectItem => m_itemList.Find(static row => row.IsShown && row.HasFocus);

    public void ResumeFocusKeyNavigation() => SetFocusKeyNavigation(lastItemIndex);

    /// <summary>Nothing happens when no row shows that place.</summary>
    public void SetFocusKeyNavigation(int index) => Focus(m_itemList.Find(row => row.IsShown && row.Index == index));

    /// <summary>The keys that no control of the list has. The others reach rows and buttons by themselves.</summary>
    public bool InputProceed(MultiKeyInput keys)
    {
        if (detailWidget is { IsOn: true } detail)
        {
            detail.TakeKeys(keys);
        }
        else if (m_listData.Count > 0 && (keys.repeatCheckKey(DisplayKeyCode.PAD_NORTH) || keys.repeatCheckKey(DisplayKeyCode.KEY_Y)))
        {
            if (CurrentSelectItem is { IsEnableCheckBox: true, IsEnableMove: true } row)
            {
                row.OnClickedCheckBox();
            }
            else
            {
                ControlSounds.Play(CSEManager.JoyConSE.CursorNG);
            }
        }

        return true;
    }

    /// <summary>Arrow keys lead from one list into the other: the one that they are in has the input.</summary>
    internal void FocusMoved(bool isHere)
    {
        if (isHere && !IsActiveFrame && m_owner.CurrentStorageState == PaidStorageWindowController.StorageState.SelectItem)
        {
            m_owner.ChangeCurrentStorage(Type);
        }
    }

    /// <summary>A window that is about to open begins there.</summary>
    private void Focus(VrItemSelect? row)
    {
        if (row is not null)
        {
            _list.Node.GetAbove<FocusScope>()!.First = row.KeyNavigation.Node;
        }
    }

    private void FocusNearest(float height) =>
        Focus(m_itemList.Where(static row => row.IsShown).MinBy(row => Math.Abs(row.Height - height)));

    private void ShowActive(bool active)
    {
        IsActiveFrame = active;
        _head.Ground = active ? Ground.Chosen : Ground.Row;
        UpdateItemNumLabel();
    }

    private Action<ListData> BuildRow(Flow cell)
    {
        m_itemList.RemoveAll(static old => !old.IsShown);
        var row = new VrItemSelect(cell, this);
        m_itemList.Add(row);
        return entry => OnUpdateItem(row, entry);
    }

    private void OnUpdateItem(VrItemSelect row, ListData entry)
    {
        if (GetItemDataSetFromItemId(entry.m_itemId) is not { } item)
        {
            return; // it has just gone: the window is about to refill the list
        }

        row.Init(item, entry.m_isEnableMove, IsSource, isFreeCount: Type == StorageOperationType.GachaStorage);
        row.SetCheckedNum(entry.m_checkBoxNum);
        row.UpdateCheckBoxEnable();
        row.KeyNavigation.onFocusNavigate = FocusMoved;
    }

    /// <summary>An item of the list.</summary>
    public sealed class ListData
    {
        public long m_itemId;
        public int m_itemSrcId;

        /// <summary>It may go to the other list.</summary>
        public bool m_isEnableMove;

        /// <summary>How many are chosen; 0 for none.</summary>
        public int m_checkBoxNum;
    }
}
