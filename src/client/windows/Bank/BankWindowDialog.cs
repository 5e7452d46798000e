/*
 * Builds one layout and fits it to a question, a result or an error. Setup chooses the texts, the
 * currency and the buttons by type. Say and AddSubMessage may then add words, but Say must follow
 * Setup, which overwrites the message. The caller gives the buttons their actions through
 * SetButtonAction.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The bank's questions, results and errors. A button never closes it: its action does.</summary>
public sealed class BankWindowDialog : WindowView
{
    public const string Path = "Bank/BankWindowDialog";

    public const int BUTTON_INDEX_YES = 0, BUTTON_INDEX_NO = 1, BUTTON_INDEX_CLOSE = 2;

    private readonly Label _message, _valueName, _value, m_subMsgLabel;
    private readonly CurrencyIcon _currency;
    private readonly Flow _valueLine;

    /// <summary>By BUTTON_INDEX.</summary>
    private readonly Button[] _buttons;

    private BankWindowDialog(Node root) : base(root.Dialog("glyph_treasure-chest", ButtonKind.Reward))
    {
        _message = Window.Body.Paragraph("Message", style: TextStyle.Button).Aligned(Pivot.Centre);
        _valueLine = Window.Body.Row("Value", Sizes.Small).On(Ground.Well);
        _valueName = _valueLine.Text("Name", tone: Tone.Second).Grow();
        _currency = _valueLine.Icon("Currency", size: Sizes.LargeCoin).Node.Add<CurrencyIcon>();
        _value = _valueLine.Text("Amount", style: TextStyle.Title);
        m_subMsgLabel = Window.Body.Column("Details").On(Ground.Well).Paragraph("Text", style: TextStyle.Small, tone: Tone.Second);
        // Hides the details until a caller has some to show.
        AddSubMessage("");
        Button no = Window.Footer.Button("No", Texts.MES_INDEX_DRAWLIB_03002).Cancels();
        Button yes = Window.Footer.Button("Yes", Texts.MES_INDEX_DRAWLIB_03001, ButtonKind.Yes);
        // The places in this array must match the BUTTON_INDEX constants. They differ from the
        // order in the footer, where No is added before Yes.
        _buttons = [yes, no, Window.Footer.Button("Dismiss", Texts.DIALOG_OK).Cancels()];
    }

    public enum DialogType
    {
        Error, CashIn_Confirm, CashIn_Result, CashOut_Confirm, CashOut_Result
    }

    /// <param name="value">How much is or was moved.</param>
    public void Setup(DialogType type, long value = 0)
    {
        // Questions get Yes and No, while results and errors get only the closing button, so a
        // caller needs to set actions for just one of these groups.
        bool isQuestion = type is DialogType.CashIn_Confirm or DialogType.CashOut_Confirm;
        (_message.Text, _valueName.Text, _currency.currencyType) = type switch
        {
            DialogType.CashIn_Confirm => (Texts.BANK_DEPOSIT_QUESTION, Texts.BANK_DEPOSIT_AMOUNT, UIUtility.CurrencyType.MKORB_FREE),
            DialogType.CashIn_Result => (Texts.BANK_DEPOSITED, "", UIUtility.CurrencyType.MKORB_POINT_FREE),
            DialogType.CashOut_Confirm => (Texts.BANK_WITHDRAW_QUESTION, Texts.BANK_WITHDRAW_AMOUNT, UIUtility.CurrencyType.MKORB_POINT_TOTAL),
            DialogType.CashOut_Result => (Texts.BANK_WITHDRAWN, "", UIUtility.CurrencyType.MKORB_TOTAL),
            _ => ("", "", UIUtility.CurrencyType.NONE),
        };
        // The sign is not put back here, so a dialog that was set up as an error would keep it
        // under another type.
        if (type == DialogType.Error)
        {
            Node.Child("Window")!.SetSign("glyph_alert", ButtonKind.Danger);
        }

        // An error has no amount. Its value of 0 is still written below, but the line around it is
        // hidden.
        _valueLine.SetShown(type != DialogType.Error);
        _value.Text = UIUtility.GetNumberInsertCommma(value);
        _buttons[BUTTON_INDEX_YES].SetShown(isQuestion);
        _buttons[BUTTON_INDEX_NO].SetShown(isQuestion);
        _buttons[BUTTON_INDEX_CLOSE].SetShown(!isQuestion);
        // A question begins on No, so pressing the confirm key at once moves no money. The choice
        // must fall on a button that was shown just above.
        Window.Focus.First = _buttons[isQuestion ? BUTTON_INDEX_NO : BUTTON_INDEX_CLOSE].Node;
    }

    public void Say(string text) => _message.Text = FormatTextCodeToUICode.ConvertToUICode(text);

    /// <param name="message">Below the other; empty hides it.</param>
    public void AddSubMessage(string message)
    {
        // Only the line break code is turned here, whereas Say passes its text through the
        // converter.
        m_subMsgLabel.Text = message.Replace("@n", "\n");
        // Hides the column around the label, and with it the background.
        m_subMsgLabel.Node.Parent!.Active = message.Length > 0;
    }

    /// <summary>
    /// Takes one of the BUTTON_INDEX constants; a number outside the array throws.
    /// </summary>
    public void SetButtonAction(int index, Action action) => _buttons[index].OnClick.Set(action);

    /// <summary>
    /// Makes the dialog known by its path when the module is loaded, so that CreateDialog in the
    /// bank can open it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new BankWindowDialog(root)));
}
