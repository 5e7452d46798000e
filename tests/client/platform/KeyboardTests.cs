/*
 * Takes imeSystem through its two ways of entering text: the screen keyboard of a phone and a
 * TextDialog on a desktop. The constructor replaces ScreenKeyboard.Open so that the tests hold the
 * keyboard themselves as Keys, and AsPhone selects that way while it lives. After imeOn, each
 * imeDraw takes up the present state once, and imeGetInfo then tells whether the text is still
 * being entered, committed or cancelled. So a test changes the keyboard or dialog, draws, and only
 * then looks.
 */
using Engine;
using Widgets;
using wrap;
using Xunit;

namespace ClientTests;

public sealed class KeyboardTests : IDisposable
{
    private readonly Func<KeyboardWish, ScreenKeyboard> _before = ScreenKeyboard.Open;
    /// <summary>
    /// Filled while imeOn opens the keyboard; it stays null in the desktop tests.
    /// </summary>
    private Keys? _keys;

    public KeyboardTests() => ScreenKeyboard.Open = wish => _keys = new(wish);

    public void Dispose()
    {
        ScreenKeyboard.Open = _before;
        Scene.Clear();
    }

    [Fact]
    public void A_text_counts_once_the_keyboard_has_gone()
    {
        using var phone = new AsPhone();
        var ime = new imeSystem();
        ime.imeOn("a", "hint", imeSystem.KEYBOARD_TYPE.NAME_PHONE_PAD, true, true, false);
        // The name and phone pad is not passed on as such: the keyboard is asked for as plain
        // text.
        Assert.Equal(new KeyboardWish("a", "hint", KeyboardKind.Text, false, false, true, 0), _keys!.Wish);
        ime.imeDraw();
        (_keys.Text, _keys.Done) = ("ab", true);
        ime.imeDraw();
        // Done alone does not commit. The text can already be read, but the entry ends only when
        // the keyboard is no longer visible.
        Assert.Equal((imeSystem.IME_TYPE_INPUT, "ab"), (ime.imeGetInfo(), ime.imeGetInputText()));
        _keys.Visible = false;
        ime.imeDraw();
        Assert.Equal((imeSystem.IME_TYPE_COMMITTED, "ab"), (ime.imeGetInfo(), ime.imeGetText()));
        ime.clean();
        Assert.Equal(imeSystem.IME_TYPE_NULL, ime.imeGetInfo());
    }

    [Theory]
    [InlineData("empty")]
    [InlineData("gone")]
    [InlineData("cancelled")]
    [InlineData("never there")]
    [InlineData("closed")]
    public void Everything_else_is_cancelled(string how)
    {
        using var phone = new AsPhone();
        var ime = new imeSystem();
        ime.imeOn("a", "", imeSystem.KEYBOARD_TYPE.DEFAULT, false, false, false);
        // Set before the first draw, so that in this one case the keyboard is never seen; in the
        // others it is seen once before it goes.
        _keys!.Visible = how != "never there";
        ime.imeDraw();
        switch (how)
        {
            case "empty":
                (_keys.Text, _keys.Done, _keys.Visible) = ("", true, false);
                break;
            case "gone":
                _keys.Visible = false;
                break;
            case "cancelled":
                _keys.Cancelled = true;
                break;
            case "never there":
                // A keyboard that is merely slow to appear must not be cancelled at once, so 31
                // runs of 0.1 let 3.1 pass, with a draw after each to notice it.
                for (int i = 0; i < 31; i++)
                {
                    FrameLoop.Run(0.1);
                    ime.imeDraw();
                }
                break;
            case "closed":
                ime.CloseIme();
                break;
        }
        ime.imeDraw();
        Assert.Equal(imeSystem.IME_TYPE_CANCELED, ime.imeGetInfo());
    }

    [Fact]
    public void A_desktop_has_a_field_of_its_own()
    {
        Node root = UiRoot.Open().Node;
        var ime = new imeSystem();
        ime.imeOn("a", "", imeSystem.KEYBOARD_TYPE.DEFAULT, false, false, false);
        ime.imeDraw();
        TextDialog dialog = root.GetBelow<TextDialog>()!;
        dialog.m_input.Value = "abc";
        // On a desktop this does not end the entry, unlike on a phone, where it cancels; only the
        // submit below commits.
        ime.CloseIme();
        ime.imeDraw();
        Assert.Equal((imeSystem.IME_TYPE_INPUT, "abc"), (ime.imeGetInfo(), ime.imeGetText()));
        dialog.m_input.OnSubmit.Run();
        ime.imeDraw();
        Assert.Equal((imeSystem.IME_TYPE_COMMITTED, "abc"), (ime.imeGetInfo(), ime.imeGetText()));
        // The dialog is removed on a later frame and not by the commit itself.
        FrameLoop.Run(0.1);
        Assert.Null(root.GetBelow<TextDialog>());
    }

    /// <summary>
    /// The names measure at most 6, below the 8 given to the rule, so the last two are refused for
    /// their characters, an emoji and an invisible space, and not for their length.
    /// </summary>
    [Theory]
    [InlineData("Zażółć", true)]
    [InlineData("さくら", true)]
    [InlineData("Zoë😀", false)]
    [InlineData("An\u200Bna", false)] // it would look like Anna
    public void A_name_takes_only_letters_that_can_be_seen(string name, bool isTaken)
    {
        Node root = UiRoot.Open().Node;
        var ime = new imeSystem();
        ime.imeOn(name, "", imeSystem.KEYBOARD_TYPE.DEFAULT, false, false, false, new TextRule(8, static text => text.Length, IsName: true));
        ime.imeDraw();
        TextDialog dialog = root.GetBelow<TextDialog>()!;
        dialog.m_input.OnSubmit.Run();
        ime.imeDraw();
        // A refused name leaves the entry open, so the player can correct it.
        Assert.Equal(isTaken ? imeSystem.IME_TYPE_COMMITTED : imeSystem.IME_TYPE_INPUT, ime.imeGetInfo());
    }

    /// <summary>
    /// The entry must end as cancelled both when its owner calls it off and when the dialog
    /// vanishes without a word to imeSystem.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void It_goes_with_the_screen_that_asked(bool isTold)
    {
        Node root = UiRoot.Open().Node;
        var ime = new imeSystem();
        ime.imeOn("a", "", imeSystem.KEYBOARD_TYPE.DEFAULT, false, false, false);
        ime.imeDraw();
        if (isTold)
        {
            ime.Cancel();
        }
        else
        {
            Scene.Destroy(root.GetBelow<TextDialog>()!.Node); // with its scene
        }
        FrameLoop.Run(0.1);
        ime.imeDraw();
        Assert.Equal((imeSystem.IME_TYPE_CANCELED, null), (ime.imeGetInfo(), root.GetBelow<TextDialog>()));
    }

    /// <summary>
    /// A keyboard without a screen, whose state the tests set through its fields. Close only hides
    /// it and leaves Done false, which is why closing reads as cancelled.
    /// </summary>
    private sealed class Keys(KeyboardWish wish) : ScreenKeyboard
    {
        public readonly KeyboardWish Wish = wish;
        public bool Visible = true, Done, Cancelled;

        public override string? Text { get; set; } = wish.Text;

        public override bool IsActive => !Cancelled;

        public override bool IsVisible => Visible;

        public override bool IsDone => Done;

        public override bool IsCancelled => Cancelled;

        public override RectF Area => default;

        public override void Close() => Visible = false;
    }
}
