/*
 * Leads the player from the top menu to the two lists and back, and builds the controls for both.
 * `OpenTopMenu` comes first, a choice there goes through `Choose` to `SelectOperation`, which
 * fills the lists, and `Close` ends it and closes the layer. `CurrentStorageState` decides which
 * taps and keys count, while `CurrentStorageOperation` decides which list is the source. `Frame`
 * refills the lists when the bag is replaced, but only while items are being selected.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The window of the storages: first what to do, then the bag and the storage side by side.</summary>
/// <remarks><see cref="CStorageWindow"/> fetches the items and moves them.</remarks>
public sealed partial class PaidStorageWindowController : WindowBase_1, IStorageOwner
{
    public const string Path = "PaidStorage/PaidStorageWindow";

    private const int PurseWidth = 170;

    private readonly StorageTopMenu m_topMenu;
    private readonly Button _takeOut, _deposit, _depositKorbOre, _operation;
    private readonly FadingView _lists;
    private readonly Label _operationTitle, _korb, _fee;
    private readonly CurrencyIcon _currency;
    private readonly Flow _feeTop;
    /// <summary>
    /// The bag is at 0 and the storage at 1. `Active` uses `CurrentStorageType` as the index, so
    /// this order has to match the first two values of `StorageOperationType`.
    /// </summary>
    private readonly StorageItemList[] m_storageItemList;
    private readonly ConfirmDialog m_confirmDialog;
    private readonly MessageDialogController m_communicating, m_message;
    /// <summary>
    /// The fee of the ticked items as `UpdateInformation` last worked it out; 0 when taking out.
    /// </summary>
    private long m_feeMiniKorb;
    /// <summary>
    /// Kept apart from the operation, so a call of `SelectOperation` alone fills the bag with the
    /// same choice of ore or all items.
    /// </summary>
    private bool m_isDepositKorbOre;
    private HelpWindowControl? m_helpControl;

    private PaidStorageWindowController(Node root)
    {
        root.GetOrAdd<Panel>();
        m_topMenu = new(root, "", "glyph_treasure-chest");
        _takeOut = m_topMenu.AddChoice("TakeOut", Texts.MES_INDEX_SP_02723, "glyph_arrow-up-bold", TapTopMenuTakeOut);
        _deposit = m_topMenu.AddChoice("Deposit", Texts.MES_INDEX_SP_02722, "glyph_arrow-down-bold", TapTopMenuDeposit);
        _depositKorbOre = m_topMenu.AddChoice("DepositKorbOre", Texts.STORAGE_DEPOSIT_ORE, "glyph_star-four-points", TapTopMenuDepositKorbOre);
        // Only `OpenTopMenu` for the postal storage can show it.
        _depositKorbOre.SetShown(false);
        m_topMenu.BackButton.OnClick.Add(TapTopMenuBack);

        WindowFrame frame = root.Add("Lists").Window("", WindowSize.Large, "sign_bag");
        _lists = new(frame);
        frame.HasBack = true;
        frame.OnBack.Add(TapBackToTopMenu);
        frame.OnClose.Add(TapExit);
        (_, _operationTitle) = frame.Header.SubTitle();
        Flow purse = frame.Header.Row("Korb").On(Ground.Well).Padded(Sizes.Base, Sizes.Small).Wide(PurseWidth).Aligned(Pivot.Centre);
        _currency = purse.Icon("Currency", size: Sizes.SmallCoin).Node.Add<CurrencyIcon>();
        _korb = purse.Text("Amount").Grow().Aligned(Pivot.Right);
        frame.Header.IconButton("Help", "glyph_help-circle").OnClick.Add(TapHelpButton);
        Flow both = frame.Body.Row("Both", Sizes.Group).Grow();
        m_storageItemList = [NewList(both, "Bag"), NewList(both, "Stored")];
        frame.Footer.High(Sizes.Button).Hints((DisplayKeyCode.KEY_SELECT, Texts.STATUS_TAB_DETAIL), (DisplayKeyCode.PAD_NORTH, Texts.STORAGE_CHOOSE),
            (DisplayKeyCode.KEY_Y, Texts.STORAGE_CHOOSE), (DisplayKeyCode.PAD_WEST, Texts.HINT_CONFIRM), (DisplayKeyCode.KEY_X, Texts.HINT_CONFIRM),
            (DisplayKeyCode.KEY_CLEAR, Texts.HINT_BACK));
        _feeTop = frame.Footer.Row("FeeTop", Sizes.Small).On(Ground.Well).Padded(Sizes.Wide, Sizes.Small);
        _feeTop.Text("Caption", Texts.STORAGE_FEE, tone: Tone.Second);
        _feeTop.Icon("Coin", "ICO_MONEY_KORB", Sizes.SmallCoin);
        _fee = _feeTop.Text("Fee", style: TextStyle.Number);
        _operation = frame.Footer.Button("Operate", Texts.MES_INDEX_SP_02722, ButtonKind.Yes);
        _operation.OnClick.Add(TapOperation);

        PopupRoot = root.Add("Popups").Add<Panel>().Node;
        PopupRoot.Add(new DepthStep { By = 0 });
        m_confirmDialog = new(root, ConfirmResult);
        m_communicating = new(root, "Communicating");
        m_message = new(root);
    }

    /// <summary>The numbers are those of every window with storage lists.</summary>
    public enum StorageState
    {
        Init, TopMenu, SelectItem, Detail, SelectNum, Confirm, Communicate, Result, Error
    }

    public bool IsOpen { get; private set; }

    public StorageState CurrentStorageState { get; private set; }

    public int StorageType { get; private set; }

    /// <summary>What the player chose last.</summary>
    public IStorageOwner.StorageOperation CurrentStorageOperation { get; private set; }

    /// <summary>The list that has the input.</summary>
    public StorageItemList.StorageOperationType CurrentStorageType { get; private set; }

    public Node PopupRoot { get; }

    public ItemDataSet[] StoredItems => Layer.m_storageItemList;

    public int StoredItemsMax => Layer.StorageMax;

    private static CStorageWindow Layer => Game.m_storageWindow;

    private StorageItemList Bag => m_storageItemList[0];

    private StorageItemList Stored => m_storageItemList[1];

    /// <summary>
    /// Works for ItemBox (0) and Storage (1) alone; PostalStorage (2) would be past the end of the
    /// array. `SelectOperation` therefore gives the lists just those two types, whatever the kind
    /// of storage.
    /// </summary>
    private StorageItemList Active => m_storageItemList[(int)CurrentStorageType];

    private bool IsDeposit => CurrentStorageOperation == IStorageOwner.StorageOperation.Deposit;

    /// <summary>The list that the items leave.</summary>
    private StorageItemList Source => IsDeposit ? Bag : Stored;

    private string StorageTitle => StorageType == CStorageWindow.STORAGE_TYPE_POSTAL ? Texts.MES_INDEX_SP_02729 : Texts.MES_INDEX_SP_02721;

    public void OpenTopMenu(int storageType)
    {
        (IsOpen, StorageType) = (true, storageType);
        m_topMenu.Title = StorageTitle;
        ChangeState(StorageState.TopMenu);
        if (storageType == CStorageWindow.STORAGE_TYPE_POSTAL)
        {
            // Import is the way out of the storage into the bag, export the way in. The ore choice
            // needs export and paid Korb together.
            _takeOut.SetShown(Layer.canImport);
            _deposit.SetShown(Layer.canExport);
            _depositKorbOre.SetShown(Layer.canExport && Layer.useMiniKorbPaid);
        }

        m_topMenu.Show();
        // The operation chosen last gets the focus, so coming back from a deposit lands on the
        // deposit button.
        m_topMenu.Window.Focus.First = (IsDeposit ? _deposit : _takeOut).Node;
    }

    public void TapTopMenuTakeOut() => Choose(IStorageOwner.StorageOperation.TakeOut, korbOre: false);

    public void TapTopMenuDeposit() => Choose(IStorageOwner.StorageOperation.Deposit, korbOre: false);

    public void TapTopMenuDepositKorbOre()
    {
        // The lists come first because `SelectOperation` ends in SelectItem. Were the message
        // opened before, that would overwrite its Confirm state and the lists would take keys
        // behind it.
        Choose(IStorageOwner.StorageOperation.Deposit, korbOre: true);
        if (Layer.requireEkyc)
        {
            OpenKorbOreMessageDialog();
        }
    }

    /// <summary>Shows both lists as they are now. Nothing is chosen then.</summary>
    public void SelectOperation(IStorageOwner.StorageOperation operation)
    {
        // Set before all else: `IsDeposit` here and in the lists reads it, and titles, fees and
        // the source follow from it.
        CurrentStorageOperation = operation;
        _lists.Window.Title!.Text = StorageTitle;
        _operationTitle.Text = IsDeposit ? Texts.MES_INDEX_SP_02722 : Texts.MES_INDEX_SP_02723;
        _operation.SetText(_operationTitle.Text);
        _lists.Show();
        CurrentStorageType = IsDeposit ? StorageItemList.StorageOperationType.ItemBox : StorageItemList.StorageOperationType.Storage;
        // Types and the ore choice have to be set before the lists are counted and filled, since a
        // list knows by its type whether it reads the bag or the stored items.
        Bag.IsDepositKorbOre = m_isDepositKorbOre;
        Bag.SetType(StorageItemList.StorageOperationType.ItemBox);
        Stored.SetType(StorageItemList.StorageOperationType.Storage);
        // Both lists are counted before either is filled. An entry may move only if the other list
        // has a free slot, so filling the bag already needs the storage's count.
        foreach (StorageItemList list in m_storageItemList)
        {
            list.UpdateNumberOfItems(list.Type);
        }

        Bag.SetItemList(IsDeposit);
        Stored.SetItemList(!IsDeposit);
        // Runs once both lists are filled. Nothing is ticked yet, so the fee is 0 and a deposit
        // starts with its button disabled.
        UpdateInformation();
        m_topMenu.Hide();
        ChangeState(StorageState.SelectItem);
        // Beside `float.MaxValue` the height of a row is lost in rounding: the distances of rows
        // at 100 and 188 come out equal. The nearest row is then simply the first one shown,
        // unless a row has the focus already.
        Bag.SetActiveFrame(IsDeposit, float.MaxValue);
        Stored.SetActiveFrame(!IsDeposit, float.MaxValue);
    }

    public void ChangeState(StorageState state)
    {
        // Entering the same state again does nothing, so the wait dialog is not opened twice by
        // two calls with Communicate.
        if (CurrentStorageState == state)
        {
            return;
        }

        CurrentStorageState = state;
        if (state == StorageState.Communicate)
        {
            ShowCommunicating();
        }
    }

    public void TapBackToTopMenu()
    {
        // Back is ignored while a question, a request or a result is pending.
        if (CurrentStorageState == StorageState.SelectItem)
        {
            _lists.Hide();
            OpenTopMenu(StorageType);
        }
    }

    public void TapTopMenuBack() => TapExit();

    public void TapExit() => Close();

    /// <summary>Ends the window's logic too.</summary>
    public override void Close()
    {
        // A second call ends here, so the layer is closed once for each opening.
        if (!IsOpen)
        {
            return;
        }

        (IsOpen, CurrentStorageState) = (false, StorageState.Init);
        // Flag and state are reset by now. A call back into `Close` returns at once, and a late
        // answer to the question finds Init instead of Confirm and sends nothing.
        base.Close();
        Layer.closeLayer();
    }

    public void TapHelpButton()
    {
        // One help window at a time: a tap while it lives does nothing, and after it is gone the
        // next tap makes a new one.
        if (!m_helpControl.Live())
        {
            m_helpControl = HelpWindowControl.CreateWindow();
            m_helpControl.SetScreen(HelpWindowControl.HelpScreenType.Message, index: -1, title: null);
        }
    }

    /// <summary>The shoulder buttons and their keys choose the list, another one moves what is chosen. Everything else finds its control by itself.</summary>
    public bool keyEventProceed(MultiKeyInput keys)
    {
        // The result is true on each path, also when the window is closed and the keys are not
        // looked at.
        if (!IsOpen)
        {
            return true;
        }

        if (CurrentStorageState == StorageState.SelectItem && _lists.CheckFocus())
        {
            // One action at most per call, the bag's keys before the storage's and those before
            // the move.
            if (keys.oneCheckKey(DisplayKeyCode.PAD_L1) || keys.oneCheckKey(DisplayKeyCode.KEY_Q))
            {
                ChangeCurrentStorage(StorageItemList.StorageOperationType.ItemBox);
            }
            else if (keys.oneCheckKey(DisplayKeyCode.PAD_R1) || keys.oneCheckKey(DisplayKeyCode.KEY_E))
            {
                ChangeCurrentStorage(StorageItemList.StorageOperationType.Storage);
            }
            else if (keys.oneCheckKey(DisplayKeyCode.PAD_WEST) || keys.oneCheckKey(DisplayKeyCode.KEY_X))
            {
                TapOperation();
            }
        }

        // The state is read again on purpose. If `TapOperation` has just opened the question, the
        // list gets no keys in this call; if the list was switched above, `Active` is already the
        // new one.
        if (CurrentStorageState is StorageState.SelectItem or StorageState.Detail or StorageState.SelectNum)
        {
            Active.InputProceed(keys);
        }

        return true;
    }

    /// <summary>
    /// Runs when the module is loaded, before other code of it needs the window. The constructor is
    /// private, so the template under `Path` is how the window gets built.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new PaidStorageWindowController(root)));

    /// <summary>The bag changes by itself too: the rest of a move arrives, or something in it runs out of time.</summary>
    protected override void Frame()
    {
        // Ticks must not change while a question or a request rests on them. `IsOutdated` compares
        // the array itself and stays true until a refill, so a bag that arrives meanwhile is taken
        // up on the return to SelectItem.
        if (CurrentStorageState != StorageState.SelectItem || !Bag.IsOutdated)
        {
            return;
        }

        // Counted before the refill, which decides by these numbers whether entries may move.
        foreach (StorageItemList list in m_storageItemList)
        {
            list.UpdateNumberOfItems(list.Type);
        }

        // Ticks are cut to what is left: 5 chosen of an item that now has 3 pieces become 3, and
        // one that has gone drops out.
        Array.ForEach(m_storageItemList, static list => list.Refill());
        UpdateInformation();
        // Last, because the refill sets `SelectedCount` to 0 and `UpdateInformation` counts it
        // again; the check boxes depend on it once the limit is reached.
        Array.ForEach(m_storageItemList, static list => list.UpdateSelectedItem());
    }

    private StorageItemList NewList(Flow both, string name)
    {
        Flow column = both.Column(name, Sizes.Small);
        column.Grow();
        return new(column, this);
    }

    private void Choose(IStorageOwner.StorageOperation operation, bool korbOre)
    {
        // Stored first, since `SelectOperation` hands it to the bag before filling it.
        m_isDepositKorbOre = korbOre;
        SelectOperation(operation);
    }
}
