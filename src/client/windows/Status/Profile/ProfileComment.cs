/*
 * Holds an editor and a reader for the same comment, of which IsEditable shows exactly one. The
 * message setter writes the text to both, so either can be shown without copying. What the player
 * types goes out through the edited callback, on each change and again on submit.
 */
namespace yxMobile;

/// <summary>The three lines that a player says about themselves: a field for the own character, else a text.</summary>
public sealed class ProfileComment
{
    /// <summary>What the three lines hold, and what the status record does.</summary>
    private const int MostCharacters = 120, MostBytes = 160;

    private const int Lines = 3, Height = 92;

    private readonly Flow _editor, _reader;
    private readonly TextInput m_input;
    private readonly Label _text;
    private readonly Button m_editObj;

    public ProfileComment(Flow parent, Action<string> edited)
    {
        _editor = parent.Row("CommentEditor", Sizes.Small);
        m_input = _editor.TextField("Comment", Texts.STATUS_COMMENT_HINT, MostCharacters).High(Height);
        m_input.Label!.MaxLines = Lines;
        m_input.Label.Height = Lines * TextStyle.Strong.Line;
        (m_input.SubmitOnLeave, m_input.ByteLimit) = (true, MostBytes);
        m_editObj = _editor.IconButton("Edit", "glyph_pencil");
        // The pencil only selects the field; the typing itself happens in m_input.
        m_editObj.OnClick.Add(() => m_input.IsSelected = true);
        m_input.OnChange.Add(() => edited(m_input.Value));
        m_input.OnSubmit.Add(() =>
        {
            edited(m_input.Value);
            // Gives the focus back to the pencil, so key navigation goes on from there once the
            // text is submitted.
            ZQUIKeyNavigation.SetFocus(m_editObj);
        });

        _reader = parent.Column("CommentReader").On(Ground.Well).Padded(Sizes.Wide, Sizes.Small).High(Height).Holding(Pivot.Left);
        _text = _reader.Paragraph("Text", style: TextStyle.Strong);
        _text.UseCodes = false;
        _text.MaxLines = Lines;
        IsEditable = false;
    }

    public Node EditButton => m_editObj.Node;

    public bool IsEditable
    {
        set
        {
            _editor.SetShown(value);
            _reader.SetShown(!value);
        }
    }

    public string message
    {
        set
        {
            // A text that fails the word check is replaced as a whole by an empty one, in the
            // reader and the field alike.
            _text.Text = SwitchNativeUtil.CheckProfanityWords(value) ? "" : value;
            if (m_input.Value != _text.Text)
            {
                // Without notify: false this write would come back through OnChange and be
                // reported as an edit by the player.
                m_input.Set(_text.Text, notify: false);
            }
        }
    }
}
