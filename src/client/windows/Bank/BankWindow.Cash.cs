/*
 * Takes a payment from the choice of an amount to its result. The two Update methods fill a slider
 * from the listener's BankInfo, and the slider's buttons lead to Answer. Answer puts the question
 * in a dialog and, after a yes, sends the request through Ask, which keeps the wait panel up. The
 * result methods end that wait, show the sum and then set up the page again.
 */
using static yxMobile.BankWindowDialog;

namespace yxMobile;

/// <summary>Paying in and paying out: the amount, the question, and the result.</summary>
public sealed partial class BankWindow
{
    private const long MINIKORB_FREE_MAX = 9999999999, MINIKORBPOINT_FREE_MAX = long.MaxValue;

    private readonly BankWindowMoneySlider m_cashInSlider, m_cashOutSlider;

    /// <summary>Says why there is no slider.</summary>
    private readonly Label _cashInError, _cashOutError;

    public void OpenCashInResult(long resultValue) => OpenResult(DialogType.CashIn_Result, resultValue);

    public void OpenCashOutResult(long resultValue) => OpenResult(DialogType.CashOut_Result, resultValue);

    private static (BankWindowMoneySlider Slider, Label Error) BuildCashPage(Flow page, string action)
    {
        Label error = page.Column("Error").Holding(Pivot.Centre).Grow().Paragraph("Text", style: TextStyle.Button, tone: Tone.Second).Aligned(Pivot.Centre);
        BankWindowMoneySlider slider = BankWindowMoneySlider.Create(page, "Amounts", action, Texts.HINT_BACK);
        // Slider and text are both on the page from here on, and CheckView takes both showing for
        // an error, so one is hidden at once.
        ShowEither(slider, error, why: null);
        return (slider, error);
    }

    /// <summary>A damaged balance leaves nothing to choose, and tells the numbers to whoever has to look into it.</summary>
    private void Refuse(BankWindowMoneySlider slider, Label error, Error code)
    {
        // Needed again although the caller has just chosen: that choice may have left the slider
        // showing.
        ShowEither(slider, error, "ERROR");
        OpenErrorDialog(code, slider);
    }

    /// <summary>A text that says why nothing can be moved must not stand beside the slider that moves it.</summary>
    private void CheckView(BankWindowMoneySlider slider, Label error, Error code)
    {
        // Frame calls this repeatedly. Hiding the slider makes the condition false, so the dialog
        // is not opened anew with each frame.
        if (error.Node.GetAbove<Flow>()!.Node.Active && slider.IsShown)
        {
            slider.SetShown(false);
            OpenErrorDialog(code, slider);
        }
    }

    private static void ShowEither(BankWindowMoneySlider slider, Label error, string? why)
    {
        slider.SetShown(why is null);
        // Switches the column around the text, which is also what CheckView looks at.
        error.Node.GetAbove<Flow>()!.SetShown(why is not null);
        error.Text = why ?? "";
    }

    private void UpdateCashInView()
    {
        if (m_listener!.BankInfo is not { } info)
        {
            OpenErrorDialog(Error.CashInWithoutInfo);
            return;
        }

        // Setup still runs when the bank is full: it finds damaged balances, and with no room left
        // it makes the slider unusable.
        ShowEither(m_cashInSlider, _cashInError, info.m_miniKorbPoint.m_free == MINIKORBPOINT_FREE_MAX ? Texts.BANK_FULL : null);
        // With 500 in the purse and 200 in the bank the slider ends at 500, because the room left
        // in the bank is far larger.
        bool isSetUp = m_cashInSlider.Setup(Texts.BANK_PURSE, Texts.BANK_POINTS, info.m_miniKorb.m_free, info.m_miniKorbPoint.m_free,
            UIUtility.CurrencyType.MKORB_FREE, UIUtility.CurrencyType.MKORB_POINT_FREE,
            (isOk, amount) => Answer(isOk, amount, DialogType.CashIn_Confirm, m_listener.CashIn));
        if (!isSetUp)
        {
            Refuse(m_cashInSlider, _cashInError, Error.SetupCashIn);
        }
    }

    private void UpdateCashOutView()
    {
        if (m_listener!.BankInfo is not { } info)
        {
            OpenErrorDialog(Error.CashOutWithoutInfo);
            return;
        }

        // The empty bank is tested first, so with 0 points and a full purse the player reads that
        // nothing is left.
        ShowEither(m_cashOutSlider, _cashOutError,
            info.m_miniKorbPoint.total < 1 ? Texts.BANK_NOTHING_LEFT : info.m_miniKorb.m_free >= MINIKORB_FREE_MAX ? Texts.BANK_PURSE_FULL : null);
        bool isSetUp = m_cashOutSlider.Setup(Texts.BANK_ALL_POINTS, Texts.BANK_PURSE, info.m_miniKorbPoint.total, info.m_miniKorb.total,
            UIUtility.CurrencyType.MKORB_POINT_TOTAL, UIUtility.CurrencyType.MKORB_TOTAL,
            (isOk, amount) => Answer(isOk, amount, DialogType.CashOut_Confirm, m_listener.CashOut));
        if (!isSetUp)
        {
            Refuse(m_cashOutSlider, _cashOutError, Error.SetupCashOut);
        }
    }

    private void Answer(bool isOk, long amount, DialogType question, Func<long, bool> move)
    {
        // A click that arrives while a dialog or the wait panel is up is ignored, leaving or
        // paying alike.
        if (!CheckFocus())
        {
            return;
        }

        if (!isOk)
        {
            GoToBankInfo();
            return;
        }

        if (amount < 1)
        {
            return;
        }

        BankWindowDialog dialog = CreateDialog(question, amount);
        dialog.SetButtonAction(BUTTON_INDEX_NO, CloseDialog);
        dialog.SetButtonAction(BUTTON_INDEX_YES, () =>
        {
            // The question must go first. Ask may open the error dialog at once, and a CloseDialog
            // after it would remove that one instead.
            CloseDialog();
            Ask(() => move(amount), Error.Refused);
        });
    }

    /// <summary>The amounts are set up anew from the balances that came with the result.</summary>
    private void OpenResult(DialogType type, long value)
    {
        // The answer has arrived, so the wait panel from Ask goes before the result is shown.
        Unlock();
        CreateDialog(type, value).SetButtonAction(BUTTON_INDEX_CLOSE, () =>
        {
            CloseDialog();
            ShowPage(asks: false);
        });
    }
}
