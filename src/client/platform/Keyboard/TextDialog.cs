/*
 * Shows a text entry as a window with one line, a window with several lines, or a bar at the foot
 * of the screen. Register stores a builder for each form when the module loads; Open picks one,
 * and Begin fills it from the wish. The buttons, Return and Escape then only set Result, which the
 * owner polls, and the dialog stays up until the owner calls Close. Text remains readable after
 * that from the copy in _last.
 */
using System.Runtime.CompilerServices;

namespace wrap;

/// <summary>A text field in the middle of the screen, with a button that ends the entry.</summary>
public sealed class TextDialog : Behaviour
{
    private const string Path = "Keyboard/TextDialog";
    /// <summary>
    /// Endings added to Path, so the three templates are "Keyboard/TextDialog",
    /// "Keyboard/TextDialogLines" and "Keyboard/TextDialogBar". Register and Open must build the
    /// same names, or the template is not found.
    /// </summary>
    private const string Lines = "Lines", Bar = "Bar";
    private const int Depth = 9000;
    private const int Width = 560;
    private const int LinesHeight = 150;
    private const int NoteHeight = 36;
    /// <summary>
    /// The window's height apart from its field: 182 + 36 = 218. With several lines the window is
    /// 150 + 218 = 368 high.
    /// </summary>
    private const int HeightWithoutField = 182 + NoteHeight;

    public enum Answer
    {
        None, Done, Cancelled
    }

    public required TextInput m_input;
    public required Label m_hint;

    /// <summary>The room that is left, and what is wrong with the text.</summary>
    public required Label m_note;

    private readonly PadCamera _camera = new();
    private TextRule? _rule;
    private bool _onPaper;
    private string _last = "";

    /// <summary>
    /// None while the entry is open. It is a plain value on this object, so it can still be read
    /// after the node is destroyed.
    /// </summary>
    public Answer Result { get; private set; }

    /// <summary>
    /// Each read while the dialog lives also refreshes _last, which answers once the field is gone.
    /// </summary>
    public string Text => this.Live() ? _last = m_input.Value : _last;

    /// <returns>Null while there is no interface.</returns>
    public static TextDialog? Open(KeyboardWish wish)
    {
        // IsBar has to be tested first: a bar is also Multiline and would otherwise get the window
        // with several lines.
        string kind = wish.IsBar ? Bar : wish.Multiline ? Lines : "";
        TextDialog? dialog = ZQUITools.OpenPrefab(null, Template.Find(Path + kind), false, true, Depth)?.Get<TextDialog>();
        dialog?.Begin(wish);
        return dialog;
    }

    public void Close()
    {
        // The text is taken before the node goes, since Text no longer asks the field after that.
        _last = m_input.Value;
        Scene.Destroy(Node);
    }

    [ModuleInitializer]
    internal static void Register()
    {
        Template.Add(Path, static root => Build(root, false));
        Template.Add(Path + Lines, static root => Build(root, true));
        Template.Add(Path + Bar, BuildBar);
    }

    protected override void Started() => m_input.IsSelected = true;

    protected override void Frame()
    {
        // Only an entry without an answer can be given up here, so Escape cannot turn Done into
        // Cancelled. Escape works without a camera; the pad's cancel key is known only when one is
        // found.
        if (Result == Answer.None && (EventCamera.KeyDown(KeyCode.Escape) || _camera.Find() is { } eye && EventCamera.KeyDown(eye.Cancel1)))
        {
            Result = Answer.Cancelled;
        }
    }

    private static void Build(Node root, bool lines)
    {
        // 22 + 18 = 40. The note is placed half of both heights lower: with several lines at 40 -
        // (150 + 36) / 2 = -53, so it touches the field's lower edge without covering it.
        const int fieldY = 22 + NoteHeight / 2;
        int height = lines ? LinesHeight : Sizes.Field;
        Node window = root.Dialog("glyph_pencil", ButtonKind.Plain, Width, height + HeightWithoutField);
        TextInput input = window.TextField("Field", "", 0, fieldY, Width - 56, 0, onPaper: true);
        Label note = window.Text("Note", "", TextStyle.Small, Tones.OnPaper.Second, Width / 2 - 28, fieldY - (height + NoteHeight) / 2, Pivot.Right);
        TextDialog dialog = root.Add(new TextDialog { m_input = input, m_hint = input.PlaceHolder!, m_note = note });
        dialog.Listen();
        window.Answer("BtnOK", Util.getGameMessageFromLabel("MES_INDEX_COMMON_CONFIRM_STR", "OK"), ButtonKind.Yes, 0, 1, dialog.Finish);
        if (lines)
        {
            Label label = input.Label!;
            input.ReturnKey = ReturnKey.NewLine;
            input.Node.Get<Widget>()!.SetSize(Width - 56, LinesHeight);
            label.MaxLines = 0;
            label.Pivot = dialog.m_hint.Pivot = Pivot.TopLeft;
            // Hung from the top left, the text starts one Base below the field's upper edge and
            // grows downwards. The hint gets the same place, so that typing does not make the text
            // jump.
            label.Node.LocalPosition = dialog.m_hint.Node.LocalPosition = label.Node.LocalPosition with { Y = LinesHeight / 2 - Sizes.Base };
            label.SetSize(label.Width, LinesHeight - 2 * Sizes.Base);
        }
    }

    /// <summary>A touch beside the bar gives up, as Escape does.</summary>
    private static void BuildBar(Node root)
    {
        const int Everywhere = 20000, BarWidth = 720, NoteWidth = 72;
        Widget beside = root.Add("DimmerBeside").Widget().At(0, 0, Everywhere, Everywhere);
        Flow corner = root.Corner(Pivot.BottomLeft);
        // The old Pin is kept in a variable of its own, because the new one calls it; reading
        // corner.Pin inside the lambda would make it call itself without end.
        Func<Vector2> onEdge = corner.Pin!;
        corner.Pin = () => onEdge() + new Vector2(0, MainScreen.RoomForPadGuide); // it covers the chat's own row, which keeps off the guide too
        Flow bar = corner.Row("Bar", Sizes.Small).On(Ground.Plate).Padded(Sizes.Hair, Sizes.Hair).Wide(BarWidth);
        bar.Node.Add("Backing").Sprite("plate", bar.Depth - 1).AnchorTo(bar.Node); // the buttons below must not shine through
        TextInput input = bar.TextField("Field", "", limit: 0);
        input.PlaceHolder!.UseCodes = false;
        Label note = bar.Text("Note", "", TextStyle.Small, Tone.Second).Wide(NoteWidth).Aligned(Pivot.Right);
        TextDialog dialog = root.Add(new TextDialog { m_input = input, m_hint = input.PlaceHolder, m_note = note });
        dialog.Listen();
        bar.IconButton("BtnCancel", "glyph_close").Cancels().OnClick.Add(dialog.Cancel);
        bar.IconButton("BtnOK", "glyph_check", ButtonKind.Yes).OnClick.Add(dialog.Finish);
        beside.Click(dialog.Cancel);
        root.Add<FocusScope>();
    }

    /// <summary>
    /// Both handlers use m_input, so the builders call this only after the dialog has been given
    /// its fields.
    /// </summary>
    private void Listen()
    {
        m_input.OnSubmit.Add(this, Finish);
        m_input.OnChange.Add(this, ShowNote);
    }

    private void ShowNote()
    {
        m_note.Text = _rule?.Note(Text) ?? "";
        // Without a rule the comparisons with true fail, and the note stays empty in the quiet
        // tone. Both faults colour the note, but only strange letters keep Finish from ending the
        // entry.
        m_note.Colour = (_rule?.HasStrangeLetters(Text) == true || _rule?.IsTooLong(Text) == true ? Tone.Bad : Tone.Second).On(_onPaper);
    }

    private void Cancel() => Result = Answer.Cancelled;

    private void Begin(KeyboardWish wish)
    {
        (m_input.Keyboard, m_input.Password, m_input.CharacterLimit) = (wish.Kind, wish.Secure, wish.Limit);
        m_hint.Text = wish.Hint;
        // Set silently, because ShowNote would otherwise run before _rule and _onPaper are known;
        // it is called by hand below, once they are.
        m_input.Set(wish.Text, notify: false);
        (_rule, _onPaper) = (wish.Rule, !wish.IsBar);
        ShowNote();
    }

    private void Finish()
    {
        // No rule gives null, which is not true, so such an entry can always end.
        if (_rule?.HasStrangeLetters(Text) != true) // the note says why it stays open
        {
            Result = Answer.Done;
        }
    }
}
