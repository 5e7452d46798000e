/*
 * Takes what is checked in the list to a sale. OnClickCheckBox, after a question for the number
 * where needed, writes the choice into the list, and ShowSelection brings the button and the
 * totals up to date. OnClickSell asks with a priced list, OnConfirmResult checks the money limit
 * and the warnings, and SendSale sends the request. No step carries a copy of the selection: each
 * reads the list or the header's totals again.
 */
namespace yxMobile;

/// <summary>Selling many things at once.</summary>
public sealed partial class ItemWindowControl
{
    public bool sellButtonTouchEnable
    {
        set => m_sellButton.IsEnabled = value;
    }

    private IReadOnlyList<VrItemListControl.ListData> Selection => m_vrItemListControl.selListData;

    /// <summary>
    /// HasIcon counts hidden tabs too, so this asks whether a tab was given the sale category, not
    /// whether it shows.
    /// </summary>
    private bool CanSell => m_itemFooterControl.HasIcon(CItemSimpleWindow.ITEM_CATEGORY_SELL);

    /// <summary>
    /// The product of both counts: 3 and 10 give 30 pieces.
    /// </summary>
    public static int PiecesOf(ItemDataSet item) => item.nStackCnt * item.nItemNum;

    /// <summary>The list calls it after each change of what is chosen.</summary>
    public void ShowSelection()
    {
        sellButtonTouchEnable = Selection.Count > 0;
        m_itemHeaderControl.sellTotalNum = Selection.Sum(static entry => entry.m_checkBoxNum);
        // An item that has gone adds 0 to the price, though its pieces still count in the number
        // above.
        m_itemHeaderControl.sellTotalKorb = Selection.Sum(static entry => PriceOf(entry, Game.findItemDataSet(entry.m_itemId)));
    }

    public void OnClickSell()
    {
        if (!CanSell)
        {
            return;
        }

        List<string> lines = [];
        foreach (VrItemListControl.ListData entry in Selection)
        {
            // One missing item stops the whole question, so no dialog opens with an incomplete
            // list.
            if (Game.findItemDataSet(entry.m_itemId) is not { } item)
            {
                notFoundItemError();
                return;
            }

            string name = IsRare(item) ? Tone.Title.Mark(item.getName()) : item.getName();
            lines.Add($"{name}  x{entry.m_checkBoxNum} ({PriceOf(entry, item):#,0} {Texts.MES_INDEX_YXMOBILE_03065})");
        }

        // The placeholder goes together with the colour marks around it. The string has to match
        // the text exactly, or the number doesn't appear.
        string question = Texts.ITEM_SELL_QUESTION.Replace("<COLOR><NUM>@cdefault", $"{m_itemHeaderControl.sellTotalNum}").Replace("@n", "");
        m_dialogScrollWindow.open(OnConfirmResult,
            $"{question}\n{Texts.MES_INDEX_UI_ITEM_LIST_SALE_PRICE}  {Tone.Good.Mark($"{m_itemHeaderControl.sellTotalKorb:#,0}")} {Texts.MES_INDEX_YXMOBILE_03065}",
            string.Join('\n', lines), Texts.ITEM_SELL, Texts.ITEM_KEEP, defaultButtonLeft: false);
    }

    public string getItemSellWarnMessage()
    {
        List<ItemDataSet> items = [.. Selection.Select(static entry => Game.findItemDataSet(entry.m_itemId)).OfType<ItemDataSet>()];
        string[] rules = [Texts.MES_INDEX_SP_00779, Texts.MES_INDEX_SP_00780, Texts.MES_INDEX_SP_00781];
        // Going by rule and not by item shows each line once, in the order of the rules: two rings
        // and a rare item give two lines. A reason added to Warnings also needs a place in this
        // array to be shown.
        string[] lines = [.. rules.Where(rule => items.Exists(item => Game.m_ItemWindow.Warnings(item).Contains(rule)))];
        return lines.Length == 0 ? "" : string.Concat(lines.Select(static line => Tone.Title.Mark(line) + "\n")) + Texts.ITEM_SELL_ANYWAY;
    }

    /// <summary>A row's check box was pressed.</summary>
    public void OnClickCheckBox(int index, long itemId, bool check)
    {
        if (Game.findItemDataSet(itemId) is not { } item)
        {
            notFoundItemError();
            return;
        }

        // Kept for numSelectFinished, which may run only after the number window has answered.
        m_selectItemId = itemId;
        // Clearing a box or choosing a lone piece needs no question and goes on with 1.
        if (!check || PiecesOf(item) < 2)
        {
            numSelectFinished(1, check);
        }
        else
        {
            AskNumber(PiecesOf(item), number => numSelectFinished(number, check: true));
        }
    }

    /// <param name="answered">Does not run when the player cancels.</param>
    public void AskNumber(int most, Action<int> answered)
    {
        m_numSelectWindow.Node.Active = true;
        m_numSelectWindow.init(Node, most, min: 1, number =>
        {
            if (number > 0)
            {
                answered(number);
            }
        });
    }

    public void numSelectFinished(int count, bool check) => m_vrItemListControl.setCheckBoxFlag(m_selectItemId, check, count);

    /// <summary>The number window tells it by name.</summary>
    public void OnNumSelectClosed() => m_vrItemListControl.ResumeFocusKeyNavigation();

    /// <summary>
    /// Widened to long before multiplying, so 2,000,000 times 2,000 gives 4,000,000,000, which an
    /// int can't hold. A missing item costs 0.
    /// </summary>
    private static long PriceOf(VrItemListControl.ListData entry, ItemDataSet? item) => (long)(item?.nSellPrice ?? 0) * entry.m_checkBoxNum;

    /// <summary>
    /// The same test as the first reason in CItemWindow.Warnings. Here it only colours the name, so
    /// both should change together.
    /// </summary>
    private static bool IsRare(ItemDataSet item) => Game.m_reinforceWindow.getRareImageId(item.nRareId) >= CReinforceWindow.RARE_WARNING_INDEX;

    private void OnConfirmResult(DialogScrollWindow.Status status)
    {
        if (status != DialogScrollWindow.Status.ClickButtonLeft)
        {
            return;
        }

        // Compares the total with the room left: with a limit of 1,000 and 900 in hand, a sale for
        // 150 is turned down and one for 100 goes on.
        if (m_itemHeaderControl.sellTotalKorb > GameDataSet.MostMoney - Game.m_myStatus.miniKorb.total)
        {
            m_dialogWindow.open(null, Texts.ITEM_TOO_MUCH_MONEY, Texts.MES_INDEX_COMMON_CLOSE_STR, isLoading: false);
        }
        else if (getItemSellWarnMessage() is { Length: > 0 } warning)
        {
            m_dialogWindow.open(OnWarningResult, warning, Texts.ITEM_SELL, Texts.ITEM_KEEP, isLoading: false);
            m_dialogWindow.setMessageAlignmentLeft();
        }
        else
        {
            SendSale();
        }
    }

    private void OnWarningResult(DialogWindow.Status status)
    {
        if (status == DialogWindow.Status.ClickButtonLeft)
        {
            SendSale();
        }
    }

    private void SendSale()
    {
        // The tab, the selection and the owner can change while the dialogs are open, so they are
        // tested again just before sending.
        if (!CanSell || Selection.Count == 0 || listener is null)
        {
            return;
        }

        // Two lists side by side: the number at a place belongs to the id at the same place, so
        // both must come from the same selection in the same order.
        Requests.clientBulkItemCommandNotify(SendMessage.BULK_ITEM_COMMAND_ID_SELL,
            [.. Selection.Select(static entry => entry.m_itemId)], [.. Selection.Select(static entry => entry.m_checkBoxNum)]);
        m_dialogWindow.open(OnSellFinished, Texts.ITEM_SELLING, Texts.MES_INDEX_COMMON_CLOSE_STR, isLoading: true);
    }
}
