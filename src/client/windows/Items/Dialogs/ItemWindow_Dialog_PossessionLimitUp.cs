/*
 * Runs two requests in turn: one for the offer, one to buy it. Action starts Requests as a routine
 * beside the base class's wait for the close button. Each request goes through Ask, which waits
 * until the owner reports an answer through a public method or the time limit does so. The offer
 * is kept in m_SlotData, which the display, the purchase and the success message all read.
 */
using System.Collections;

namespace yxMobile;

/// <summary>Asks what more room in the bag costs, and buys it.</summary>
public sealed class ItemWindow_Dialog_PossessionLimitUp : ItemWindow_Dialog
{
    private readonly AnswerWait _answer = new();
    private readonly Label m_Message, m_CapactyBefor, m_CapactyAfter, _cost, _owned;
    private readonly Sprite _spinner, _currency;
    private readonly Flow m_DrawObjests, m_LoadingMark;
    private readonly Button m_OK, _cancel;
    /// <summary>
    /// m_Send ends the wait in Ask, whether by an answer or by the time limit; m_AddNum records a
    /// press on the buy button.
    /// </summary>
    private bool m_Send, m_AddNum;
    /// <summary>
    /// Stays Non after an offer has arrived, which is how Requests tells an offer from an error.
    /// </summary>
    private SendResult m_SendResult;
    private SLOT_DATA m_SlotData;

    public ItemWindow_Dialog_PossessionLimitUp(Node root) : base(root.Dialog("glyph_bag-personal", ButtonKind.Reward))
    {
        m_Message = Window.Body.Paragraph("Message", style: TextStyle.Strong).Aligned(Pivot.Centre);
        m_DrawObjests = Window.Body.Column("Offer", Sizes.Small).On(Ground.Well);
        Flow capacity = m_DrawObjests.Row("Capacity").Holding(Pivot.Centre);
        m_CapactyBefor = capacity.Text("Before", style: TextStyle.Number, tone: Tone.Second);
        capacity.Glyph("Arrow", "glyph_arrow-right");
        m_CapactyAfter = capacity.Text("After", style: TextStyle.Number, tone: Tone.Good);
        Flow money = m_DrawObjests.Row("Money");
        _currency = money.Icon("Currency", "sign_gem", Sizes.LargeCoin);
        Flow amounts = money.Column("Amounts", Sizes.Hair).Grow();
        _cost = amounts.Value("Cost", Texts.BAG_COST);
        _owned = amounts.Value("Owned", Texts.BAG_OWNED);
        m_LoadingMark = Window.Body.Row("Loading").Holding(Pivot.Centre).High(Sizes.TouchLeast);
        _spinner = m_LoadingMark.Glyph("Spinner", "glyph_refresh", Tone.Second, Sizes.LargeCoin);
        _cancel = AddCloseButton(Texts.MES_INDEX_COMMON_CLOSE_STR);
        m_OK = Window.Footer.Button("Buy", Texts.BAG_ENLARGE, ButtonKind.Reward);
        m_OK.OnClick.Add(() => m_AddNum = true);
    }

    public enum SendResult
    {
        Non, OK, NotEnoughMoney, TimeOut, OverTheLimit, OtherError
    }

    public enum ButtonState
    {
        Limit, Expansion
    }

    /// <summary>
    /// Only stores the offer and ends the wait; Requests draws it after Ask has hidden the spinner.
    /// </summary>
    public void SlotDataResult(bool result, int currentNum, int maxNum, long miniKxPrice, long miniKorbPrice, int addNum)
    {
        m_SlotData = new(result, currentNum, maxNum, miniKxPrice, miniKorbPrice, addNum);
        m_Send = true;
    }

    /// <summary>
    /// Counts on the offer stored before: with 100 slots and 10 to add, the game's limit and the
    /// message both get 110.
    /// </summary>
    public void recvBuyItemBoxSlotResult_OK()
    {
        Game.UpdateItemSlotMax(m_SlotData.Raised);
        Answered(SendResult.OK, Texts.MES_INDEX_SP_42106.Replace("<PREV>", $"{m_SlotData.m_currentNum}").Replace("<CURRENT>", $"{m_SlotData.Raised}"));
    }

    public void recvBuyItemBoxSlotResult_NotEnoughMoney() => Answered(SendResult.NotEnoughMoney, Texts.MES_INDEX_SP_42108);

    public void RecvOtherError() => Answered(SendResult.OtherError, Texts.MES_INDEX_STORAGE_ERR_ERROR);

    public void RecvOtherTimeOutError()
    {
        Answered(SendResult.TimeOut, Texts.MES_INDEX_STORAGE_ERR_TIMEOUT);
        OK_ButtonEnable(false);
    }

    public void OK_ButtonEnable(bool enable) => m_OK.IsEnabled = enable;

    public void DisplayObjChange_SlotDataAfter()
    {
        m_Message.Text = m_SlotData.m_result ? Texts.BAG_ENLARGE_QUESTION : Texts.MES_INDEX_SP_42109;
        ShowButtons(m_SlotData.m_result ? ButtonState.Expansion : ButtonState.Limit);
        // Without a possible raise only the message and the close button are seen; the offer stays
        // hidden, as Showing left it.
        if (!m_SlotData.m_result)
        {
            return;
        }

        // A miniKx price below 1 means that the offer is in miniKorb. With prices 0 and 5000 and
        // 4000 miniKorb owned, the cost reads 5,000, the owned sum turns bad and the buy button is
        // disabled.
        bool inKorb = m_SlotData.m_miniKxPrice < 1;
        long owned = inKorb ? Game.m_myStatus.miniKorb.total : Game.m_myStatus.miniKxPoint.total;
        long price = inKorb ? m_SlotData.m_miniKorbPrice : m_SlotData.m_miniKxPrice;
        m_DrawObjests.SetShown(true);
        m_CapactyBefor.Text = $"{m_SlotData.m_currentNum}";
        m_CapactyAfter.Text = $"{m_SlotData.Raised}";
        _currency.SpriteName = inKorb ? "sign_money" : "sign_gem";
        _cost.Text = $"{price:N0}";
        _owned.Toned(owned >= price ? Tone.Main : Tone.Bad).Text = $"{owned:N0}";
        OK_ButtonEnable(owned >= price);
    }

    /// <summary>
    /// Both buttons go while the purchase is under way, so the player has none to press until
    /// Requests brings the close button back.
    /// </summary>
    public void DisplayObjChange_SlotRequest()
    {
        m_DrawObjests.SetShown(true);
        ShowButtons(null);
    }

    /// <summary>
    /// Undoes what an earlier opening left, before the fade-in makes it visible.
    /// </summary>
    protected override void Showing()
    {
        m_Message.Text = Texts.ITEM_ENLARGE_ASKING;
        m_DrawObjests.SetShown(false);
        ShowButtons(ButtonState.Limit);
    }

    protected override IEnumerator Action()
    {
        // A routine of its own lets the player close the dialog while a request is pending. Stop
        // may cut it off inside Ask, so the time limit has to be ended here as well.
        Routine requests = Run(Requests());
        yield return base.Action();
        requests.Stop();
        _answer.End();
    }

    protected override void Destroyed() => _answer.End();

    /// <summary>
    /// One full turn in a second of real time, whatever the frame rate.
    /// </summary>
    protected override void Frame() => _spinner.Node.LocalEuler += new Vector3(0, 0, -360 * FrameTime.RealDelta);

    private IEnumerator Requests()
    {
        yield return Ask(Shared.Requests.clientBuyItemBoxSlotDataRequest);
        if (m_SendResult != SendResult.Non)
        {
            yield break; // the error stays; no older price takes its place
        }

        DisplayObjChange_SlotDataAfter();
        // Drops a press left from an earlier opening; only one made after the offer is drawn may
        // buy.
        m_AddNum = false;
        while (!m_AddNum)
        {
            yield return null;
        }

        DisplayObjChange_SlotRequest();
        yield return Ask(() => Shared.Requests.clientBuyItemBoxSlotCommandRequest(m_SlotData.m_addNum, useMiniKorb: m_SlotData.m_miniKorbPrice > 0));
        // The routine ends here, so one opening buys once at most; another raise needs the dialog
        // opened again.
        ShowButtons(ButtonState.Limit);
    }

    private IEnumerator Ask(Action send)
    {
        (m_Send, m_SendResult) = (false, SendResult.Non);
        // The flags are reset before the call, so an answer that came during it would still be
        // seen.
        send();
        _answer.Begin(late: RecvOtherTimeOutError);
        m_LoadingMark.SetShown(true);
        while (!m_Send)
        {
            yield return null;
        }

        _answer.End();
        m_LoadingMark.SetShown(false);
    }

    private void Answered(SendResult result, string message) => (m_Message.Text, m_Send, m_SendResult) = (message, true, result);

    /// <param name="state">Null for none.</param>
    private void ShowButtons(ButtonState? state)
    {
        // Null hides both buttons, Limit leaves only the close button, and Expansion shows both.
        _cancel.SetShown(state is not null);
        m_OK.SetShown(state == ButtonState.Expansion);
    }

    /// <param name="m_result">A raise is possible.</param>
    private readonly record struct SLOT_DATA(bool m_result, int m_currentNum, int m_maxNum, long m_miniKxPrice, long m_miniKorbPrice, int m_addNum)
    {
        public int Raised => m_currentNum + m_addNum;
    }
}
