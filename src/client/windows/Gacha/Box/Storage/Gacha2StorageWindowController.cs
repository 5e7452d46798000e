/*
 * Runs the storage page as a state machine around m_state. Open enters Loading, which asks the
 * server for the prizes; Proceed polls each frame until they are there and then has the lists
 * filled. From SelectItem the player may go through Confirm and Communicate to Result, which leads
 * back to Loading for fresh lists. Loading and Communicate share one waiting dialog and one time
 * limit. Close returns to Init, and callbacks that arrive later find no state to act on.
 */
namespace yxMobile;

/// <summary>The page of prizes that wait, beside the bag: the player takes them out or exchanges them.</summary>
public sealed partial class Gacha2StorageWindowController : IStorageOwner
{
    private readonly Gacha2WindowController m_owner;
    private readonly StorageItemList[] m_storageItemList;
    private readonly Label m_cautionLabel;
    private readonly Button m_receiveButton, m_exchangeButton;
    private readonly Gacha2StorageConfirmDialog m_confirmDialog;
    private readonly MessageDialogController m_communicateDialog, m_messageDialog;
    /// <summary>
    /// One wait serves both loading and moving, as the page is never in both states at once.
    /// </summary>
    private readonly AnswerWait _wait = new();
    private StorageState m_state;
    /// <summary>
    /// An empty one stands here until Open takes the selected gacha, so the field needs no null
    /// checks.
    /// </summary>
    private Gacha2Info m_gachaInfo = new();
    private HelpWindowControl? m_helpControl;

    public Gacha2StorageWindowController(Node root, Gacha2WindowController owner)
    {
        m_owner = owner;
        WindowFrame frame = root.Add("Storage").Window("", WindowSize.Large, "sign_bag");
        Page = new(frame);
        frame.HasBack = true;
        frame.OnBack.Add(TapBackToTopMenu);
        frame.OnClose.Add(owner.TapExit);
        frame.Header.IconButton("StorageNotes", "glyph_information").OnClick.Add(TapDescriptionButton);
        frame.Header.IconButton("Help", "glyph_help-circle").OnClick.Add(TapHelpButton);
        Flow both = frame.Body.Row("Both", Sizes.Group).Grow();
        // The order counts: Bag, Prizes and Active pick their list by index. The lists receive
        // this page while its buttons and dialogs are still null, so they may not use those during
        // construction.
        m_storageItemList = [NewList(both, "Bag"), NewList(both, "Prizes")];
        m_cautionLabel = frame.Footer.Text("Caution", tone: Tone.Second).Grow();
        m_exchangeButton = frame.Footer.Button("Exchange", Texts.MES_INDEX_GACHA2_TITLE_CONVERT);
        m_exchangeButton.OnClick.Add(TapExchange);
        m_receiveButton = frame.Footer.Button("TakeOut", Texts.MES_INDEX_GACHA2_BUTTON_RECEIVE, ButtonKind.Yes);
        m_receiveButton.OnClick.Add(TapTakeOut);
        m_confirmDialog = new(root, ConfirmResult);
        m_communicateDialog = new(root, "StorageCommunicating");
        m_messageDialog = new(root, "StorageMessage");
    }

    /// <summary>
    /// The order is part of the contract, as the states are cast by number to and from those of
    /// PaidStorageWindowController. SelectItem is 2 and Error is 8; a member put in between would
    /// shift the later ones for the lists.
    /// </summary>
    public enum StorageState
    {
        Init, Loading, SelectItem, Detail, SelectNum, Confirm, Communicate, Result, Error
    }

    public FadingView Page { get; }

    public bool IsOpen { get; private set; }

    /// <summary>
    /// False while an answer is due, a question is open or a number is being chosen, so that a move
    /// is not abandoned halfway.
    /// </summary>
    public bool CanLeave => m_state is StorageState.Error or StorageState.SelectItem;

    /// <summary>The list that has the input.</summary>
    public StorageItemList.StorageOperationType CurrentStorageType { get; private set; }

    public Node PopupRoot => m_owner.PopupRoot;

    public int StorageType => CStorageWindow.STORAGE_TYPE_GACHA;

    public IStorageOwner.StorageOperation CurrentStorageOperation => IStorageOwner.StorageOperation.TakeOut;

    /// <summary>
    /// The lists get an empty array for null, but Proceed reads the field itself, because there
    /// null means that the prizes have not arrived.
    /// </summary>
    public ItemDataSet[] StoredItems => Layer.m_storageItemList ?? [];

    public int StoredItemsMax => Layer.StorageMax;

    /// <summary>The lists know the states by the numbers of the other storages, which differ only in the second.</summary>
    public PaidStorageWindowController.StorageState CurrentStorageState => (PaidStorageWindowController.StorageState)m_state;

    private static Gacha2Window Layer => Game.m_gacha2Window;

    private StorageItemList Bag => m_storageItemList[0];

    private StorageItemList Prizes => m_storageItemList[1];

    private StorageItemList Active => m_storageItemList[CurrentStorageType == StorageItemList.StorageOperationType.ItemBox ? 0 : 1];

    public void Open()
    {
        if (IsOpen || m_owner.m_selectedGachaInfo is not { } info)
        {
            return;
        }

        (IsOpen, m_gachaInfo, m_exchangeAmount) = (true, info, 0);
        // The name is put in place of the marker within the translated text, so each language can
        // set it where its grammar wants it.
        Page.Window.Title!.Text = Texts.MES_INDEX_GACHA2_TITLE_RECEIVE.Replace("<GACHA_NAME>", info.gachaName);
        CurrentStorageType = StorageItemList.StorageOperationType.Storage;
        Array.ForEach(m_storageItemList, static list => list.ClearItemNumLabel());
        // Comes last, because entering Loading sends the request with the m_gachaInfo set above.
        // Close has left the state at Init, so ChangeState does not take this for a repeat.
        ChangeState(StorageState.Loading);
    }

    public void Close()
    {
        (IsOpen, m_state) = (false, StorageState.Init);
        // Needed here because the state is set directly: ChangeState has no step that takes the
        // waiting dialog down.
        EndWaiting();
    }

    /// <summary>The window goes.</summary>
    public void EndWait() => _wait.End();

    /// <summary>The server has refused what the page waits for; the window tells the player.</summary>
    public void StopWaiting()
    {
        // Other states are left alone, so a refusal meant for something else does not break off a
        // choice. No message opens here, and Error lets the player leave.
        if (m_state is StorageState.Loading or StorageState.Communicate)
        {
            m_state = StorageState.Error;
            EndWaiting();
        }
    }

    public void ChangeState(PaidStorageWindowController.StorageState state) => ChangeState((StorageState)state);

    public void ChangeState(StorageState state)
    {
        // A repeated call must not run the entry steps again, or Loading would send a second
        // request.
        if (m_state == state)
        {
            return;
        }

        // Set before the entry steps, so that whatever they call already sees the new state.
        m_state = state;
        if (state == StorageState.Loading)
        {
            Array.ForEach(m_storageItemList, static list => list.ResetList());
            ShowCommunicating();
            Layer.RequestPrizes(m_gachaInfo);
        }
        else if (state == StorageState.Communicate)
        {
            ShowCommunicating();
        }
        else if (state == StorageState.SelectItem && !m_gachaInfo.boxGachaAttentionConfirmed)
        {
            // Comes up on each entry to SelectItem, also after a declined question, until
            // FinishAttentionConfirm has set the flag.
            TapDescriptionButton();
        }
    }

    /// <summary>Each frame of the window.</summary>
    public void Proceed()
    {
        if (m_state == StorageState.Loading && Layer.m_storageItemList is not null)
        {
            ReceiveGachaSyncItemList();
        }
        else if (m_state == StorageState.SelectItem && Bag.IsOutdated)
        {
            // Done in SelectItem alone, so the rows do not change under an open question or while
            // a number is being chosen.
            RefillLists();
        }
    }

    public void keyEventProceed(MultiKeyInput keys)
    {
        if (!IsOpen)
        {
            return;
        }

        if (m_state == StorageState.SelectItem && Page.CheckFocus())
        {
            if (keys.oneCheckKey(DisplayKeyCode.KEY_MENU))
            {
                TapDescriptionButton();
                // Returning keeps the same key press from reaching the list below as well.
                return;
            }

            // With L2 held the press asks for an exchange, without it for taking out.
            if (keys.oneCheckKey(DisplayKeyCode.PAD_WEST) || keys.oneCheckKey(DisplayKeyCode.KEY_X))
            {
                (keys.checkKey(DisplayKeyCode.PAD_L2) ? (Action)TapExchange : TapTakeOut)();
                return;
            }

            if (keys.oneCheckKey(DisplayKeyCode.PAD_L1) || keys.oneCheckKey(DisplayKeyCode.KEY_Q))
            {
                // There is no return after a switch, so Active is worked out afresh below and its
                // list gets this frame's input.
                ChangeCurrentStorage(StorageItemList.StorageOperationType.ItemBox);
            }
            else if (keys.oneCheckKey(DisplayKeyCode.PAD_R1) || keys.oneCheckKey(DisplayKeyCode.KEY_E))
            {
                ChangeCurrentStorage(StorageItemList.StorageOperationType.Storage);
            }
        }

        // Detail and SelectNum belong to the list, which needs the keys even when the page itself
        // fails the focus check above.
        if (m_state is StorageState.SelectItem or StorageState.Detail or StorageState.SelectNum)
        {
            Active.InputProceed(keys);
        }
    }

    /// <summary>The server knows that the player has read the notes.</summary>
    public void FinishAttentionConfirm()
    {
        // Closes the round that CallbackBoxAttentionDialog began: the flag stops the notes from
        // opening by themselves, and the networking display opened there goes away.
        m_gachaInfo.boxGachaAttentionConfirmed = true;
        m_owner.CloseNetworking();
        Active.ResumeFocusKeyNavigation();
    }

    private void TapBackToTopMenu() => m_owner.TapTopMenuBack();

    private void TapDescriptionButton()
    {
        Sounds.PlaySE(PlaySE_ID.PopupOpen);
        m_owner.OpenMessageWindow(Gacha2MessageWindow.WindowType.Large, Texts.MES_INDEX_GACHA2_TITLE_TEMPSTORAGE, m_gachaInfo.boxGachaAttention,
            Gacha2WindowController.State.TempStorage, CallbackBoxAttentionDialog);
    }

    private void CallbackBoxAttentionDialog()
    {
        // The notes can be reopened from the header at will, but reading them is reported just
        // until the server has confirmed it.
        if (!m_gachaInfo.boxGachaAttentionConfirmed)
        {
            m_owner.OpenNetworking();
            Requests.clientBoxGachaAttentionConfirmed(m_gachaInfo.gachaId, Gacha2WindowController.ATTENSION_CONFIRMTYPE_STORAGE);
        }
    }

    private void TapHelpButton()
    {
        // A second tap while the help is open does nothing; once that window is gone, a new one is
        // made.
        if (!m_helpControl.Live())
        {
            m_helpControl = HelpWindowControl.CreateWindow();
            m_helpControl.SetScreen(HelpWindowControl.HelpScreenType.Message, index: -1, title: null);
        }
    }

    private void ShowCommunicating()
    {
        m_communicateDialog.OpenDialog(Texts.MES_INDEX_SP_30506, "", isCommunicate: true, callback: null);
        // A late answer takes the same path as an error from the server, with the timeout code as
        // its result.
        _wait.Begin(late: () => m_owner.ReceiveError(Gacha2Window.NET_RESULT_TIMEOUT));
    }

    /// <summary>
    /// Also called when nothing is being waited for, as Close does from any state.
    /// </summary>
    private void EndWaiting()
    {
        m_communicateDialog.Close();
        _wait.End();
    }

    private StorageItemList NewList(Flow both, string name)
    {
        Flow column = both.Column(name, Sizes.Small);
        column.Grow();
        return new(column, this);
    }
}
