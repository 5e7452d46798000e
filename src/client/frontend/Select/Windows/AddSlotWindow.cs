/*
 * Runs the three steps of a slot purchase in one dialog that is built once and reused. Open,
 * ShowWait and ShowResult all lead to Show, which sets rows, flame and buttons anew for the page
 * and then opens the window with the message. Clicks go to the CharacterSelectControl passed in,
 * so the purchase itself is not decided here.
 */
using System.Globalization;

namespace yxMobile;

/// <summary>The dialog that sells a slot: the offer, a wait, and the result.</summary>
internal sealed class AddSlotWindow
{
    private readonly CommonHelpWindowControl m_addSlotWindow;
    private readonly Flow _amounts;
    private readonly Label _balance, _price, _after;
    private readonly Button _cancel, _buy, _done;
    private readonly WaitingFlame _flame;

    public AddSlotWindow(Node root, int depth, CharacterSelectControl screen)
    {
        (m_addSlotWindow, WindowFrame frame) = Popups.Standing(root, "AddSlotWindow", depth, "glyph_account-plus", ButtonKind.Reward);
        _amounts = frame.Body.Column("Amounts", Sizes.Hair).On(Ground.Well);
        _balance = _amounts.Value("Balance", Texts.SELECT_BALANCE);
        _price = _amounts.Value("Price", Texts.SELECT_PRICE);
        _after = _amounts.Value("After", Texts.SELECT_BALANCE_AFTER);
        _flame = frame.Footer.Put(frame.Footer.Node.Waiting(depth: frame.Footer.Depth));
        _cancel = frame.Footer.Button("SlotCancel", Texts.HINT_BACK).Cancels();
        _buy = frame.Footer.Button("SlotBuy", Texts.SELECT_BUY, ButtonKind.Reward);
        // Both this button and SlotCancel are marked with Cancels, but they belong to different
        // pages and are not shown together. The wait page shows neither.
        _done = frame.Footer.Button("SlotDone", Texts.MES_INDEX_TRADE_RESULT_BTN_OK, ButtonKind.Yes).Cancels();
        _cancel.OnClick.Add(screen.OnAddSlotBuyCancel);
        _buy.OnClick.Add(screen.OnAddSlotBuy);
        _done.OnClick.Add(screen.CloseAddSlotWindow);
    }

    private enum Page
    {
        Buy, Wait, Result
    }

    /// <summary>A debt stands without separators.</summary>
    public static string Amount(long amount) => amount.ToString("#,0;-0", CultureInfo.InvariantCulture);

    public void Open(long balance, long price)
    {
        Show(Page.Buy, Texts.SELECT_SLOT_OFFER, balance, price, balance - price);
        // A balance of 300 and a price of 500 give a row of "-200" in the bad tone. The tone is
        // set on each Open because the label is reused.
        _after.Toned(balance < price ? Tone.Bad : Tone.Main);
    }

    public void ShowWait(string message) => Show(Page.Wait, message);

    /// <summary>An amount that is null has no row.</summary>
    public void ShowResult(string message, long? balance, long? price) => Show(Page.Result, message, balance, price);

    public void Close() => m_addSlotWindow.TapCloseButton();

    private static void Fill(Label row, long? amount)
    {
        // The label's parent is switched, so the whole row goes and not just its number. The 0
        // written below for null stays hidden.
        row.Node.Parent!.Active = amount is not null;
        row.Text = Amount(amount ?? 0);
    }

    private void Show(Page page, string message, long? balance = null, long? price = null, long? after = null)
    {
        Fill(_balance, balance);
        Fill(_price, price);
        Fill(_after, after);
        // One of the two amounts is enough to show the panel. ShowWait passes none, so the panel
        // goes too.
        _amounts.SetShown((balance ?? price) is not null);
        _flame.SetShown(page == Page.Wait);
        _cancel.SetShown(page == Page.Buy);
        _buy.SetShown(page == Page.Buy);
        _done.SetShown(page == Page.Result);
        m_addSlotWindow.Open(null, null, message, CommonHelpWindowControl.Transition.None, isMask: true, null);
    }
}
