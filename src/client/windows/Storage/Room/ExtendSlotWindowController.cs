/*
 * Leads the player through a purchase of slots: menu, price request, confirmation, purchase,
 * result, and back to the menu. ChangeState records each step, and CBuySharedStorageSlotWindow
 * compares CurrentState and ExtendStorageType with an answer before it calls OpenConfirmDialog or
 * ShowResult. Both values must therefore be right before a request is sent. The dialogs report
 * back through ConfirmResult and CallbackResult, which check that the window has not been closed
 * in the meantime.
 */
using System.Runtime.CompilerServices;
using static yxMobile.StorageItemList;

namespace yxMobile;

/// <summary>Sells slots: which storage, the price, and what came of it. <see cref="CBuySharedStorageSlotWindow"/> asks the server.</summary>
public sealed class ExtendSlotWindowController : WindowBase_1
{
    public const string Path = "PaidStorage/BuyStorageSlotWindow";

    private readonly StorageTopMenu m_topMenu;
    private readonly Button _itemBox, _storage, _postalStorage;
    private readonly ExtendConfirmDialog m_confirmDialog;
    private readonly MessageDialogController m_communicating;
    private readonly ResultMessageDialogController m_result;

    /// <summary>As it was opened: 2 offers the postal storage alone.</summary>
    private int m_storageType;

    private ExtendSlotWindowController(Node root)
    {
        root.GetOrAdd<Panel>();
        m_topMenu = new(root, Texts.STORAGE_MORE_ROOM, "glyph_plus");
        _itemBox = m_topMenu.AddChoice("ItemBox", Texts.MES_INDEX_SP_02720, "glyph_bag-personal", TapTopMenuItemBox);
        _storage = m_topMenu.AddChoice("Storage", Texts.MES_INDEX_SP_02721, "glyph_treasure-chest", TapTopMenuStorage);
        _postalStorage = m_topMenu.AddChoice("PostalStorage", Texts.MES_INDEX_SP_02729, "glyph_email", TapTopMenuPostalStorage);
        m_topMenu.BackButton.OnClick.Add(TapTopMenuBack);
        m_confirmDialog = new(root, ConfirmResult);
        m_communicating = new(root, "Communicating");
        m_result = new(root);
    }

    /// <summary>
    /// The usual way is TopMenu, CommGetInfo, Confirm, CommExtendSlot, Result and again TopMenu. A
    /// failed or late price answer, or an offer with no room left, jumps from CommGetInfo to
    /// Result. Init means closed.
    /// </summary>
    public enum ExtendSlotState
    {
        Init, TopMenu, CommGetInfo, Confirm, CommExtendSlot, Result
    }

    public enum Result
    {
        OK, NotEnoughMoney, TimeOut, OverTheLimit, OtherError
    }

    public bool IsOpen { get; private set; }

    public ExtendSlotState CurrentState { get; private set; }

    /// <summary>What gets more slots.</summary>
    public StorageOperationType ExtendStorageType { get; private set; }

    private static CBuySharedStorageSlotWindow Layer => Game.m_buySharedStorageSlotWindow;

    /// <summary>
    /// Serves the first opening and also each return from a dialog, which passes the stored
    /// m_storageType again. The choice made before is thus forgotten and the type follows the
    /// opening value once more.
    /// </summary>
    public void OpenTopMenu(int storageType)
    {
        (m_storageType, IsOpen) = (storageType, true);
        ChangeState(ExtendSlotState.TopMenu);
        // Only decides which buttons are shown and which has the focus; the tap sets the type that
        // is bought. A number that is neither storage falls to the bag, whose menu also offers the
        // shared storage.
        ExtendStorageType = storageType switch
        {
            (int)StorageOperationType.PostalStorage => StorageOperationType.PostalStorage,
            (int)StorageOperationType.Storage => StorageOperationType.Storage,
            _ => StorageOperationType.ItemBox,
        };
        bool isPost = ExtendStorageType == StorageOperationType.PostalStorage;
        _itemBox.SetShown(!isPost);
        _storage.SetShown(!isPost);
        _postalStorage.SetShown(isPost);
        m_topMenu.Show();
        m_topMenu.Window.Focus.First = (isPost ? _postalStorage : ExtendStorageType == StorageOperationType.Storage ? _storage : _itemBox).Node;
    }

    public void TapTopMenuItemBox() => Choose(StorageOperationType.ItemBox);

    public void TapTopMenuStorage() => Choose(StorageOperationType.Storage);

    public void TapTopMenuPostalStorage() => Choose(StorageOperationType.PostalStorage);

    public void TapTopMenuBack()
    {
        if (m_topMenu.IsFullyShown)
        {
            Close();
        }
    }

    public void ChangeState(ExtendSlotState state)
    {
        // Entering the same state twice does nothing, so a repeated call cannot send the price
        // request again.
        if (CurrentState == state)
        {
            return;
        }

        // Set before the request below, because an answer is taken only while the state is already
        // CommGetInfo.
        CurrentState = state;
        switch (state)
        {
            case ExtendSlotState.CommGetInfo:
                m_topMenu.Hide();
                ShowCommunicating();
                Layer.StartGetInfo(ExtendStorageType, ExtendStorageType switch
                {
                    StorageOperationType.ItemBox => SyncItemManager.ItemListType.ITEM_LIST_ITEMBOX,
                    StorageOperationType.PostalStorage => SyncItemManager.ItemListType.ITEM_LIST_POSTALSTORAGEBOX,
                    _ => SyncItemManager.ItemListType.ITEM_LIST_SHAREDSTORAGEBOX,
                });
                break;
            case ExtendSlotState.Confirm:
                m_communicating.Close();
                break;
            // Unlike CommGetInfo, this state sends nothing itself; ConfirmResult starts the
            // purchase right after the change.
            case ExtendSlotState.CommExtendSlot:
                ShowCommunicating();
                break;
        }
    }

    public void OpenConfirmDialog(StorageOperationType type, int slots, long kxFee, long korbFee, int added)
    {
        // Closes the communicating dialog before the question appears, and ConfirmResult accepts
        // an answer in no other state.
        ChangeState(ExtendSlotState.Confirm);
        string question = type switch
        {
            StorageOperationType.ItemBox => Texts.MES_INDEX_SP_42104,
            StorageOperationType.PostalStorage => Texts.MES_INDEX_SP_42114,
            _ => Texts.MES_INDEX_SP_42105,
        };
        // The balance shown must be in the currency of the price. A korbFee of 0 means a price in
        // Kx and takes the account points; a korbFee of 500 takes the money.
        long capital = korbFee < 1 ? Game.m_myStatus.GetAccountPoint() : Game.m_myStatus.GetMoney();
        // With 40 slots and 5 added, the dialog gets 40 and 45.
        m_confirmDialog.Open(question, slots, slots + added, korbFee, kxFee, capital);
    }

    public void ShowResult(Result result) => ShowResult(result, 0, 0);

    /// <summary>
    /// Ends either wait, for success, refusal and time-out alike. Once the state is Result, a price
    /// or purchase answer that arrives late no longer finds a waiting view. The two counts are
    /// shown only after a success.
    /// </summary>
    public void ShowResult(Result result, int oldSlot, int currentSlot)
    {
        // ChangeState does nothing more for Result than note it, so the communicating dialog has
        // to be closed here.
        m_communicating.Close();
        ChangeState(ExtendSlotState.Result);
        bool isBought = result == Result.OK;
        if (isBought && ExtendStorageType == StorageOperationType.ItemBox)
        {
            // The game keeps its own limit for the bag, which needs the new total, not the number
            // added.
            Game.UpdateItemSlotMax(currentSlot);
        }

        m_result.OpenDialog(FormatTextCodeToUICode.ConvertToUICode(TextOf(result)), isBought ? $"{oldSlot} → {currentSlot}" : "",
            Texts.MES_INDEX_COMMON_CLOSE_STR, isCommunicate: false, CallbackResult);
    }

    /// <summary>The way back has its keys on the buttons themselves.</summary>
    public bool keyEventProceed(MultiKeyInput keys) => true;

    public override void Close()
    {
        // The flag and the state are reset before the layer is told, since its closeLayer calls
        // Close again and would otherwise go round without end.
        if (IsOpen)
        {
            (IsOpen, CurrentState) = (false, ExtendSlotState.Init);
            base.Close();
            Layer.closeLayer();
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new ExtendSlotWindowController(root)));

    private string TextOf(Result result) => result switch
    {
        Result.OK => ExtendStorageType switch
        {
            StorageOperationType.ItemBox => Texts.STORAGE_BAG_ENLARGED,
            StorageOperationType.PostalStorage => Texts.MES_INDEX_SP_42115,
            _ => Texts.MES_INDEX_SP_42107,
        },
        Result.NotEnoughMoney => Texts.MES_INDEX_SP_42108,
        Result.TimeOut => Texts.MES_INDEX_STORAGE_ERR_TIMEOUT,
        Result.OverTheLimit => Texts.MES_INDEX_SP_42109,
        _ => Texts.MES_INDEX_STORAGE_ERR_ERROR,
    };

    private void Choose(StorageOperationType type)
    {
        // Must precede ChangeState, which reads the type to choose the list for the request.
        ExtendStorageType = type;
        ChangeState(ExtendSlotState.CommGetInfo);
    }

    private void ShowCommunicating() => m_communicating.OpenDialog(Texts.MES_INDEX_SP_30506, "", isCommunicate: true, callback: null);

    private void ConfirmResult(StorageQuestion.ConfirmResultId answer)
    {
        if (CurrentState != ExtendSlotState.Confirm)
        {
            return; // the window was closed meanwhile
        }

        if (answer == StorageQuestion.ConfirmResultId.OK)
        {
            ChangeState(ExtendSlotState.CommExtendSlot);
            // Comes after the state change, so that the answer finds CommExtendSlot.
            Layer.StartBuySlot(ExtendStorageType);
        }
        else
        {
            // A refusal leads back to the menu, not out of the window; another try asks for the
            // price anew.
            OpenTopMenu(m_storageType);
        }
    }

    private void CallbackResult()
    {
        // Without this check, a result dialog that reports after the closing would open the menu
        // of a closed window again.
        if (IsOpen)
        {
            OpenTopMenu(m_storageType);
        }
    }
}
