/*
 * Builds the parts for all kinds of question once and then shows those that the chosen Mode needs.
 * A caller gets the dialog from Create and calls one of the public open overloads, which fill the
 * values they lack with an empty text or 0 and pass a Mode to the private open. Either button ends
 * in Answer, which removes the dialog and reports the choice to the callback.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Asks before money goes into the fund or out of it. What it shows follows from what is asked.</summary>
public sealed class GuildFundBuyConfirmDialog : WindowView
{
    public const string Path = "Guild2/GuildFundBuyConfirmDialog";

    private readonly Label _title, _info, _textTitle, _text, _num, _warning, _price, _donation;
    private readonly Flow _textTitleRow, _numRow, _priceRow, _donationRow;
    /// <summary>
    /// Null until open has run; an answer before that only closes the dialog.
    /// </summary>
    private Action<bool>? m_clickCallback;

    private GuildFundBuyConfirmDialog(Node root) : base(root.Dialog("glyph_flag", ButtonKind.Reward))
    {
        _title = Window.Body.Text("Title", style: TextStyle.Title, tone: Tone.Title).Aligned(Pivot.Centre);
        _info = Window.Body.Paragraph("Info", style: TextStyle.Button).Aligned(Pivot.Centre);
        _textTitleRow = Window.Body.Row("TextTitle").Holding(Pivot.Centre);
        _textTitle = _textTitleRow.Text("Label", tone: Tone.Second);
        _text = Window.Body.Text("Text", style: TextStyle.Title).Aligned(Pivot.Centre);
        // This label carries the guild's name in GuildName mode. With codes off, a mark inside the
        // name is shown as letters.
        _text.UseCodes = false;
        _numRow = Window.Body.Row("Numbers").Holding(Pivot.Centre);
        _num = _numRow.Text("Now", style: TextStyle.Title);
        _warning = Window.Body.Paragraph("Warning", tone: Tone.Bad).Aligned(Pivot.Centre);
        (_priceRow, _price) = Amount("Price", Texts.GUILD_COST);
        (_donationRow, _donation) = Amount("Donation", Texts.MES_INDEX_GUILD_FUND_DONATE_TITLE);
        Button no = Window.Footer.Button("No", Texts.DIALOG_NO).Cancels();
        no.OnClick.Add(() => Answer(isDecided: false));
        Window.Footer.Button("Decide", Texts.MES_INDEX_DRAWLIB_03001, ButtonKind.Yes).OnClick.Add(() => Answer(isDecided: true));
        // The focus starts on No, so a hasty key press does not agree to a payment.
        Window.Focus.First = no.Node;
    }

    public enum Mode
    {
        None, GuildName, AddMember, Icon, Donation
    }

    public static GuildFundBuyConfirmDialog Create(Node popupRoot) => Popups.Open<GuildFundBuyConfirmDialog>(popupRoot, Path, Sizes.WindowDepth);

    /// <summary>A new name for the guild.</summary>
    public void open(string title, string info, string textTitle, string textLabel, long miniKorb, Action<bool> callback) =>
        open(Mode.GuildName, title, info, textTitle, textLabel, 0, 0, "", miniKorb, 0, callback);

    /// <summary>Room for more members or vice masters.</summary>
    public void open(string title, string info, string textTitle, int num, int max, long miniKorb, Action<bool> callback) =>
        open(Mode.AddMember, title, info, textTitle, "", num, max, "", miniKorb, 0, callback);

    /// <summary>Another icon.</summary>
    public void open(string title, string info, string warning, long miniKorb, Action<bool> callback) =>
        open(Mode.Icon, title, info, "", "", 0, 0, warning, miniKorb, 0, callback);

    /// <summary>A deposit.</summary>
    public void open(string title, string info, long miniKorbDonation, Action<bool> callback) =>
        open(Mode.Donation, title, info, "", "", 0, 0, "", 0, miniKorbDonation, callback);

    /// <summary>
    /// The runtime calls this before other code of the module is used, so the template is known
    /// under Path by the time Create asks for it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new GuildFundBuyConfirmDialog(root)));

    private void open(Mode mode, string title, string info, string textTitle, string textLabel, int num, int max, string warning, long miniKorb,
        long miniKorbDonation, Action<bool> callback)
    {
        (_title.Text, _info.Text, _textTitle.Text, _text.Text, _warning.Text) = (title, info, textTitle, textLabel, warning);
        // The labels are filled in whatever the mode, and the lines below decide what is seen.
        // Going from 30 to 40 members for 500 shows the title, the info, the caption, 30 → 40 and
        // the price 500; the name, the warning and the donation stay hidden.
        _num.Text = $"{num} → {max}";
        _price.Text = UIUtility.GetNumberInsertCommma(miniKorb);
        _donation.Text = UIUtility.GetNumberInsertCommma(miniKorbDonation);
        m_clickCallback = callback;
        _warning.SetShown(mode == Mode.Icon);
        // GuildName and AddMember share this caption: it stands above the name in one and above
        // the numbers in the other.
        _textTitleRow.SetShown(mode is not (Mode.Icon or Mode.Donation));
        _text.SetShown(mode == Mode.GuildName);
        _numRow.SetShown(mode == Mode.AddMember);
        _donationRow.SetShown(mode == Mode.Donation);
        // The opposite of the line before, so one of the two amounts is visible and never both.
        _priceRow.SetShown(mode != Mode.Donation);
    }

    /// <summary>
    /// Returns the row along with its value, because hiding the label alone would leave the caption
    /// and the coin behind.
    /// </summary>
    private (Flow Row, Label Value) Amount(string name, string caption)
    {
        Flow line = Window.Body.Row(name, Sizes.Small).On(Ground.Well);
        line.Text("Caption", caption, tone: Tone.Second).Grow();
        line.Icon("Currency", size: Sizes.LargeCoin).Node.Add<CurrencyIcon>().currencyType = UIUtility.CurrencyType.MKORB_GUILD;
        return (line, line.Text("Value", style: TextStyle.Title));
    }

    private void Answer(bool isDecided)
    {
        // The dialog is removed before the callback runs, so it goes away even if the callback
        // throws or opens another window.
        ZQUITools.DestroyGameObject(this);
        m_clickCallback?.Invoke(isDecided);
    }
}
