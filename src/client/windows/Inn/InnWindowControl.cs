/*
 * Leads the player through one stay, with m_step as the state. InnReserveStart arms it, the next
 * Frame sends the reserve request, and InitializeWindow shows the offer in step Confirm.
 * TapYesButton sends the stay request; SetInnStayRequestResult then moves on to StayResultWaiting,
 * and SetInnStayResult finishes. A refusal, a failed send or a timeout goes to End, as the final
 * result does, and End replaces the offer with a dialog whose closing destroys the window.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The innkeeper's offer: asks for it, shows it, and pays for the stay. All words but the errors come from the server.</summary>
public sealed class InnWindowControl : WindowView
{
    public const string Path = "Inn/InnWindow";

    private const int Accepted = 1;

    private readonly AnswerWait _answer = new();
    private readonly Flow m_window, _money, m_waitingMark;
    private readonly Label m_title, m_message1, m_message2, m_notEnoughMessage, m_moneyText;
    private readonly Button m_yesBtn, m_closeBtn;
    private DialogWideWindow? m_dialogObj;
    private int m_npcId, m_innType;
    private long m_transactionId;
    private Step m_step;

    private InnWindowControl(Node root) : base(root.Dialog("glyph_sleep", ButtonKind.Reward))
    {
        m_title = Window.Header.Text("Title", style: TextStyle.Button, tone: Tone.Title);
        m_window = Window.Body.Column("Offer");
        m_message1 = m_window.Paragraph("Message1", style: TextStyle.Strong).Aligned(Pivot.Centre);
        m_message2 = m_window.Paragraph("Message2").Aligned(Pivot.Centre);
        _money = m_window.Row("Money", Sizes.Small).On(Ground.Well).Holding(Pivot.Centre);
        _money.Icon("Coin", "sign_money", Sizes.LargeCoin);
        m_moneyText = _money.Text("Amounts");
        m_notEnoughMessage = m_window.Paragraph("NotEnough", tone: Tone.Bad).Aligned(Pivot.Centre);
        m_waitingMark = Window.Body.Row("WaitingRoom").Holding(Pivot.Centre).High(Sizes.Slot);
        m_waitingMark.Put(m_waitingMark.Node.Waiting(depth: m_waitingMark.Depth));
        m_closeBtn = Window.Footer.Button("Dismiss", Texts.MES_INDEX_COMMON_CLOSE_STR).Cancels();
        m_yesBtn = Window.Footer.Button("Yes", "", ButtonKind.Yes);
        m_closeBtn.OnClick.Add(TapCloseButton);
        m_yesBtn.OnClick.Add(TapYesButton);
        // Until the offer arrives there is nothing to read or accept, so the title, the texts and
        // the yes button start hidden. Setting IsWaiting to false also hides the waiting mark,
        // which was just built.
        ShowOffer(false);
        IsWaiting = false;
    }

    public enum Step
    {
        None, ReserveStart, ReserveRequesting, Confirm, StayRequesting, StayResultWaiting, StayResult, Error
    }

    /// <summary>
    /// The visibility of the waiting mark is the state itself; there is no separate flag. Setting
    /// it also switches the money row, the close button and the answer timer, so change it through
    /// here and not through the mark.
    /// </summary>
    private bool IsWaiting
    {
        get => m_waitingMark.Node.Active;
        set
        {
            m_waitingMark.SetShown(value);
            _money.SetShown(!value); // the flame burns in its place
            m_closeBtn.IsEnabled = !value;
            if (value)
            {
                // If the answer is late, the visit ends with the timeout text, which also makes
                // closing possible again.
                _answer.Begin(late: () => End(Step.Error, Texts.MES_INDEX_STORAGE_ERR_TIMEOUT));
            }
            else
            {
                _answer.End();
            }
        }
    }

    /// <summary>The request goes out with the next frame.</summary>
    public void InnReserveStart(int npcId, int innType) => (m_npcId, m_innType, m_step) = (npcId, innType, Step.ReserveStart);

    /// <param name="moneyFormat">With the cost as {0} and what the player has as {1}.</param>
    public void InitializeWindow(long transactionId, string title, string message1, string message2, string notEnoughMsg, string yesBtnText,
        string moneyFormat, long cost, MiniKorbPair haveMiniKorb)
    {
        // Having exactly the price is enough: with a cost of 500, a total of 500 enables the yes
        // button, while 499 disables it and shows the warning.
        bool isEnough = haveMiniKorb.total >= cost;
        (m_transactionId, m_step) = (transactionId, Step.Confirm);
        IsWaiting = false;
        ShowOffer(true);
        m_title.Text = title;
        m_message1.Text = FormatTextCodeToUICode.ConvertToUICode(message1);
        m_message2.Text = FormatTextCodeToUICode.ConvertToUICode(message2);
        m_moneyText.Text = Amounts(moneyFormat, cost, haveMiniKorb.total);
        m_notEnoughMessage.Text = FormatTextCodeToUICode.ConvertToUICode(notEnoughMsg);
        m_notEnoughMessage.SetShown(!isEnough);
        m_yesBtn.SetText(yesBtnText);
        m_yesBtn.IsEnabled = isEnough;
        // Keys begin at the close button, so a hasty confirm doesn't pay for the night.
        Window.Focus.First = m_closeBtn.Node;
    }

    public void SetInnReserveError(string msg) => End(Step.Error, msg);

    public void SetInnStayRequestResult(int result, string message)
    {
        if (result == Accepted)
        {
            // IsWaiting stays true here: the wait begun in TapYesButton runs on until the stay
            // result arrives.
            m_step = Step.StayResultWaiting;
        }
        else
        {
            End(Step.Error, message);
        }
    }

    public void SetInnStayResult(int result, string message) => End(result == Accepted ? Step.StayResult : Step.Error, message);

    public void TapYesButton()
    {
        // Lets a stay be requested from a shown offer alone. A second tap finds StayRequesting or
        // Error and does nothing, so the same transaction isn't sent twice.
        if (m_step != Step.Confirm)
        {
            return;
        }

        m_yesBtn.IsEnabled = false;
        if (Requests.clientInnStayRequest(m_transactionId))
        {
            m_step = Step.StayRequesting;
            IsWaiting = true;
        }
        else
        {
            // A false return means no answer is to be expected, so the visit ends at once and not
            // by timeout.
            End(Step.Error, Texts.INN_FAILED);
        }
    }

    /// <summary>Ignored while an answer is on its way.</summary>
    public void TapCloseButton()
    {
        // End sets IsWaiting to false before it opens its dialog; otherwise closing that dialog
        // would be ignored here and the window would remain.
        if (!IsWaiting)
        {
            Scene.Destroy(Node);
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new InnWindowControl(root)));

    protected override void Frame()
    {
        if (m_step == Step.ReserveStart)
        {
            // The step moves on before the request is made, so later frames don't send it again.
            // Waiting begins first too, because End, on a failed send, has to be the one that
            // switches it off.
            m_step = Step.ReserveRequesting;
            IsWaiting = true;
            if (!Requests.clientInnReserveRequest(m_npcId, m_innType))
            {
                End(Step.Error, Texts.INN_FAILED);
            }
        }
    }

    /// <summary>
    /// Stops the timer with the view, or its late callback could run End on a destroyed window.
    /// </summary>
    protected override void Destroyed() => _answer.End();

    private static string Amounts(string format, long cost, long owned)
    {
        // The format comes from the server. One that asks for {2}, or has an unclosed brace,
        // throws FormatException; the error is logged and the player still sees cost and money,
        // such as 1,200 / 5,000.
        try
        {
            return string.Format(format, cost, owned);
        }
        catch (FormatException e)
        {
            Log.Error($"The inn's format for money, \"{format}\", is wrong: {e.Message}");
            return $"{cost:#,0} / {owned:#,0}";
        }
    }

    private void ShowOffer(bool shown)
    {
        m_title.SetShown(shown);
        m_window.SetShown(shown);
        m_yesBtn.SetShown(shown);
    }

    /// <summary>Says how it went. Reading it ends the visit.</summary>
    private void End(Step step, string message)
    {
        m_step = step;
        IsWaiting = false;
        m_yesBtn.IsEnabled = false;
        Window.Root.Child("Window")!.Active = false; // no paper behind paper
        // The dialog is created the first time and kept, so another call of End reuses it and
        // doesn't stack a second one.
        m_dialogObj ??= ZQUITools.OpenPrefab(Node, Template.Find(DialogWideWindow.Path), addDepth: Sizes.WindowDepth)!.Get<DialogWideWindow>()!;
        // An empty message is shown as it is after a successful stay; for an error the general
        // failure text takes its place.
        m_dialogObj.open(_ => TapCloseButton(), message.Length > 0 || step == Step.StayResult ? message : Texts.INN_FAILED);
    }
}
