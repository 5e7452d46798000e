/*
 * Fills a question with a text and, when there is something to pay, a row with the price. The Open
 * that takes an operation picks title, message and fee and hands over to the other Open, which
 * writes them and calls Ask. The answer reaches the callback of the constructor after the fade.
 */
namespace yxMobile;

/// <summary>Asks whether the chosen items shall be moved, and tells the fee.</summary>
public sealed class ConfirmDialog : StorageQuestion
{
    private readonly Label _title, _message, _fee;
    private readonly Flow m_feeTop;

    public ConfirmDialog(Node window, Action<ConfirmResultId> answered)
        : base(window, "glyph_swap-horizontal", ButtonKind.Yes, Texts.MES_INDEX_DRAWLIB_03001, answered)
    {
        _title = Window.Header.Text("Title", style: TextStyle.Title);
        _message = Window.Body.Paragraph("Message", style: TextStyle.Strong).Aligned(Pivot.Centre);
        m_feeTop = Window.Body.Row("FeeTop", Sizes.Small).On(Ground.Well);
        m_feeTop.Icon("Sign", "ICO_MONEY_KORB", Sizes.Group);
        m_feeTop.Text("Caption", Texts.STORAGE_FEE, tone: Tone.Second).Grow();
        _fee = m_feeTop.Text("Fee", style: TextStyle.Number);
    }

    /// <summary>Only what is stored costs something.</summary>
    public void Open(IStorageOwner.StorageOperation operation, long fee)
    {
        bool isDeposit = operation == IStorageOwner.StorageOperation.Deposit;
        _title.Text = isDeposit ? Texts.MES_INDEX_SP_02722 : Texts.MES_INDEX_SP_02723;
        // Taking out passes 0 whatever fee was given, which hides the row: a fee of 500 shows only
        // for a deposit.
        Open(isDeposit ? Texts.MES_INDEX_STORAGE_CONFIRM_DEPOSIT : Texts.MES_INDEX_STORAGE_CONFIRM_TAKEOUT, isDeposit ? fee : 0);
    }

    public void Open(string message, long fee)
    {
        _message.Text = message;
        m_feeTop.SetShown(fee > 0);
        _fee.Text = UIUtility.GetNumberInsertCommma(fee);
        Ask(spends: fee > 0);
    }
}
