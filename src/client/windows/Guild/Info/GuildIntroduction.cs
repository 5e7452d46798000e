/*
 * Shows the guild's text either as a scrolling paragraph or as an input field, both in the same
 * pile. SetEditing is the one switch between the two modes and their buttons; Show enters reading
 * and Begin enters editing. The buttons and the field are handed out, because the owner of the
 * page attaches the clicks, checks the text and sends it.
 */
namespace yxMobile;

/// <summary>What a guild says about itself. Its master can write it anew.</summary>
public sealed class GuildIntroduction
{
    private const int Lines = 7;

    private readonly Flow m_fixTextModeObj, m_editTextModeObj, m_editButtonObj;
    private readonly Label m_fixtTextLabel;
    private readonly ScrollColumn m_commentScrollView;

    public GuildIntroduction(Flow page)
    {
        Flow paper = page.Column("Introduction").On(Ground.Paper).Grow();
        Flow head = paper.Row("Head").High(Sizes.SmallButton);
        head.Text("Caption", Texts.GUILD_INTRODUCTION, TextStyle.Strong, Tone.Title).Grow();
        m_editButtonObj = head.Row("Buttons");
        Edit = m_editButtonObj.Button("Edit", Texts.GUILD_EDIT, icon: "glyph_pencil", height: Sizes.SmallButton);
        Cancel = m_editButtonObj.Button("EditCancel", Texts.HINT_BACK, height: Sizes.SmallButton);
        Decide = m_editButtonObj.Button("EditDecide", Texts.GUILD_SAVE, ButtonKind.Yes, height: Sizes.SmallButton);
        Flow pile = paper.Pile("Texts").Grow();
        m_fixTextModeObj = pile.Column("Reader").Grow();
        m_commentScrollView = m_fixTextModeObj.ScrollColumn("Text");
        m_fixtTextLabel = m_commentScrollView.Content.Paragraph("Label");
        // The text is written by players, so codes in it are switched off for this label.
        m_fixtTextLabel.UseCodes = false;
        m_editTextModeObj = pile.Column("Editor").Grow();
        Field = new(m_editTextModeObj, "Comment", Texts.GUILD_INTRODUCTION_HINT, GuildInputField.GuildInputType.GuildIntroduction, Lines);
        // Begins in reading mode. Whether the row of buttons is seen at all is settled later, by
        // Show.
        SetEditing(false);
    }

    public Button Edit { get; }

    public Button Cancel { get; }

    public Button Decide { get; }

    public GuildInputField Field { get; }

    /// <summary>Ends the editing.</summary>
    public void Show(string text, bool isMaster)
    {
        // The field is emptied too, so an abandoned draft does not stay behind in it.
        Field.resetInputText();
        m_fixtTextLabel.Text = text;
        SetEditing(false);
        // Hides the whole row for others than the master. SetEditing only switches the buttons
        // within it, so the two do not disturb each other.
        m_editButtonObj.SetShown(isMaster);
        // A text scrolled down earlier would otherwise begin somewhere in its middle.
        m_commentScrollView.ToTop();
    }

    public void Begin(string text)
    {
        // The editor is shown first, so that the field is already visible when it gets its text
        // and the click that starts the typing.
        SetEditing(true);
        Field.inputText = text;
        Field.TextClick();
    }

    private void SetEditing(bool edits)
    {
        m_fixTextModeObj.SetShown(!edits);
        m_editTextModeObj.SetShown(edits);
        Edit.SetShown(!edits);
        Cancel.SetShown(edits);
        Decide.SetShown(edits);
    }
}
