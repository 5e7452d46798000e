/*
 * Drives a TextInput the way a user would, with keys, typed and composed text, mouse and game pad,
 * and checks its value, caret and submits. Input goes in through RawInput and takes effect when a
 * frame runs, which the helpers here and in Ui do after each step. Most tests use the field made
 * in the constructor; what happened is collected in Said and read with Heard.
 */
using Engine;
using Widgets;
using Xunit;

namespace WidgetTests;

public sealed class TextInputTests : Ui
{
    private readonly TextInput _field;

    public TextInputTests()
    {
        // The base constructor has already opened the root. The font has to be there before the
        // label is made; one that is set already is kept, which spares reading the file again.
        Font.Default ??= Load();
        _field = Field("field", 0, 0, 200, 24);
    }

    [Fact]
    public void Keys_edit_as_on_any_desktop()
    {
        _field.IsSelected = true;
        Frames();
        Type("hello world");
        // Each call goes on from the state the last one left. Control+Left jumps from the end to
        // the start of "world", and the plain Left then steps over the blank.
        Does("hello| world", KeyCode.Left, KeyModifiers.Control, KeyCode.Left);
        Does("hello [world]|", KeyCode.Right, default, KeyCode.End, KeyModifiers.Shift);
        // With a part marked, Left goes to the start of the mark, index 6, and not one character
        // back from the caret.
        Does("hello |world", KeyCode.Left);
        Does("|world", KeyCode.Backspace, KeyModifiers.Control);
        Does("hello |world", KeyCode.Z, KeyModifiers.Control);
        Does("|world", KeyCode.Y, KeyModifiers.Control);
        Does("[world]|", KeyCode.A, KeyModifiers.Control);
        Does("|", KeyCode.X, KeyModifiers.Control);
        Does("worldworld|", KeyCode.V, KeyModifiers.Control, KeyCode.V, KeyModifiers.Control);
        Does("|worldworld", KeyCode.Home);
        Does("|orldworld", KeyCode.Delete);
    }

    [Fact]
    public void What_is_composed_shows_in_place_and_its_keys_are_not_the_fields()
    {
        _field.Value = "旅へ";
        _field.IsSelected = true;
        _field.CaretEnd = 1;
        Frames();
        RawInput.InjectComposing("のなか", 3);
        Frames();
        // While composing, the label shows the text at the caret, but the value stays as it was
        // until the text is committed.
        Assert.Equal(("旅へ", "旅のなかへ"), (_field.Value, _field.Label!.Text));
        // All three arrive within one frame, as when Return confirms a composition. That Return
        // belongs to the composing, so the empty Heard below proves that it did not submit. The
        // caret ends behind the two new characters, at 1 + 2 = 3.
        RawInput.InjectPress(KeyCode.Return);
        RawInput.InjectComposing("");
        RawInput.InjectText("の中");
        _field.OnSubmit.Add(() => Said.Add("submit"));
        Frames();
        Assert.Equal(("旅の中へ", 3, ""), (_field.Value, _field.CaretEnd, Heard()));
        RawInput.InjectComposing("きた");
        Frames();
        Click(0, 300);
        Assert.Equal("旅の中きたへ", _field.Value); // leaving keeps what was written
    }

    [Fact]
    public void Filter_limit_and_kind_decide_what_comes_in()
    {
        _field.CharacterLimit = 6;
        _field.Keyboard = KeyboardKind.Number;
        // Returning '\0' drops the character. The filter knows ASCII digits only, yet "２３" comes
        // out as "23", so full-width digits must have been turned into plain ones before they get
        // here.
        _field.Accept = static (_, _, c) => c is >= '0' and <= '9' or ',' ? c : '\0';
        _field.IsSelected = true;
        Frames();
        Type("-1a,２３");
        Assert.Equal("1,23", _field.Value);
        Type("45678");
        // "1,23" has four characters and the limit is six, so 4 and 5 still fit and 6, 7 and 8 are
        // dropped.
        Assert.Equal("1,2345", _field.Value);
        _field.Accept = null;
        _field.Keyboard = KeyboardKind.Text;
        _field.Value = "12345";
        // The dragon is two UTF-16 units and one place is left. Taking half of it would leave a
        // broken surrogate in the value, so nothing is taken.
        Type("🐉");
        Assert.Equal("12345", _field.Value); // half a dragon is none
        (_field.CharacterLimit, _field.Value) = (0, "");
        Device.Clipboard = new('x', 1_000_000);
        Press(KeyCode.V, KeyModifiers.Control);
        // A character limit of 0 means none, but a paste is still cut to a bounded length.
        Assert.InRange(_field.Value.Length, 1000, 10_000); // of a whole file
    }

    [Fact]
    public void Submitting_breaking_lines_and_leaving()
    {
        // Built like the other field except for its height, which has room for four lines of 20
        // instead of one. Return submits in the first and breaks the line in this one.
        TextInput note = Field("note", 0, 200, 200, 96);
        foreach (TextInput field in new[] { _field, note })
        {
            field.OnSubmit.Add(() => Said.Add($"{field.Name} {field.Value}"));
        }
        Click(0, 0);
        Type("a");
        Press(KeyCode.Return);
        Assert.Equal("field a", Heard());
        GamePad pad = RawInput.InjectPad(GamePadKind.Xbox);
        // The field is still selected after Return, so the pad's button submits it a second time.
        // Press and release get a frame each.
        RawInput.InjectPadButton(pad, GamePadButton.South, true);
        Frames();
        RawInput.InjectPadButton(pad, GamePadButton.South, false);
        Frames();
        Assert.Equal("field a", Heard());
        note.SubmitOnLeave = true;
        Click(0, 200);
        Assert.False(_field.IsSelected);
        Type("b");
        Press(KeyCode.Return);
        Type("c");
        // Silence covers two things: the first field lost its selection without submitting, as
        // SubmitOnLeave is not set there, and Return in the note submitted nothing.
        Assert.Equal("", Heard());
        Press(KeyCode.Escape);
        Assert.Equal("note b\nc", Heard());
        Assert.False(EventCamera.InputSelected);
    }

    [Fact]
    public void The_mouse_sets_the_caret_marks_words_and_drags()
    {
        _field.Value = "one two three";
        Frames();
        // CaretAt counts from the label's node, while the mouse helpers want units from the middle
        // of the screen, so the node's position is added.
        float Place(int index) => _field.Label!.CaretAt(index).X + _field.Label.Node.Position.X;
        Click(Place(4) + 1, 0);
        Assert.Equal(4, _field.CaretEnd);
        // A second click on the same spot soon after the first marks the word, and typing then
        // replaces "two".
        Click(Place(4) + 1, 0);
        Type("2");
        Assert.Equal("one 2 three", _field.Value);
        // 0.6 seconds of waiting, so that the press that begins the drag does not count as one
        // more click of the same series.
        Frames(30);
        // From before the "2" to the end of "one 2 three", which is 11 long; the marked "2 three"
        // gives way to the "!".
        Drag(Place(4), 0, Place(11) + 1, 0);
        Type("!");
        Assert.Equal("one !", _field.Value);
    }

    [Fact]
    public void A_long_text_moves_so_that_the_caret_shows()
    {
        string text = string.Concat(Enumerable.Repeat("長い文章 long ", 8));
        _field.Value = text;
        _field.IsSelected = true;
        Frames(2);
        Label label = _field.Label!;
        // In the label's own units the end of the text lies beyond the right side. That a click
        // just inside that side still finds the end shows that the text has moved along with the
        // caret; after Home the left side must find index 0 again.
        Assert.True(label.CaretAt(text.Length).X > label.Rect.Right);
        Click(label.Node.Position.X + label.Rect.Right - 3, 0);
        Assert.InRange(_field.CaretEnd, text.Length - 2, text.Length);
        Press(KeyCode.Home);
        Click(label.Node.Position.X + label.Rect.X + 1, 0);
        Assert.Equal(0, _field.CaretEnd);
    }

    [Fact]
    public void A_field_that_gets_its_size_later_shows_its_text_all_the_same()
    {
        TextInput lines = Field("lines", 0, 200, 200, 100);
        Label label = lines.Label!;
        label.SetSize(10, 100);
        lines.Value = "one two three\nfour";
        lines.IsSelected = true;
        Frames(2);
        // A shift made to follow the caret in the narrow label must not outlast it: with room for
        // everything, a click in the middle of the first line has to find index 0.
        label.SetSize(200, 100);
        Frames(2);
        Click(label.Node.Position.X + 1, label.Node.Position.Y - 10);
        Assert.Equal(0, lines.CaretEnd);
    }

    private TextInput Field(string name, float x, float y, int width, int height)
    {
        Widget ground = Box(name, x, y, width + 20, height + 20).Touch();
        Label label = ground.Node.Add("text").Label(20, 1).At(0, 0, width, height);
        label.Pivot = Pivot.TopLeft;
        // With its pivot at the top left the label hangs from that corner, so the node goes to
        // (-100, 12) for 200 by 24. That centres the label on the ground, which is 10 larger on
        // every side and takes the clicks.
        label.Node.LocalPosition = new(-width / 2f, height / 2f, 0);
        return ground.Node.Add(new TextInput { Label = label });
    }

    private static void Type(string text)
    {
        // One rune and one frame at a time, so a surrogate pair arrives whole, as a keyboard would
        // send it.
        foreach (System.Text.Rune rune in text.EnumerateRunes())
        {
            RawInput.InjectText(rune.ToString());
            Frames();
        }
    }

    /// <param name="expected">The text with "|" for the caret and the marked part in brackets.</param>
    private void Does(string expected, KeyCode key, KeyModifiers modifiers = default, KeyCode then = KeyCode.None, KeyModifiers thenModifiers = default)
    {
        Press(key, modifiers);
        if (then != KeyCode.None)
        {
            Press(then, thenModifiers);
        }
        (int caret, int anchor) = (_field.CaretEnd, _field.CaretStart);
        string shown = _field.Value.Insert(caret, "|");
        if (anchor != caret)
        {
            // Anchor 6 and caret 11 in "hello world" give "hello [world]|". The bar is written
            // only when the caret is at the end of the mark; with the caret in front the brackets
            // stand alone.
            shown = $"{_field.Value[..Math.Min(anchor, caret)]}[{_field.Value[Math.Min(anchor, caret)..Math.Max(anchor, caret)]}]{(caret > anchor ? "|" : "")}{_field.Value[Math.Max(anchor, caret)..]}";
        }
        Assert.Equal(expected, shown);
    }

    internal static Font Load()
    {
        string folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Game.slnx")))
        {
            folder = Path.GetDirectoryName(folder)!;
        }
        return new("test", LastingBytes.OfFile(Path.Combine(folder, "content/fonts/ZenMaruGothic_700Bold.ttf")));
    }
}
