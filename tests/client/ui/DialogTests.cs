/*
 * Exercises the yes or no dialog, the message dialogs and the conversion of text marks. Each test
 * starts in the controller scheme, where focus matters without a mouse, opens dialogs over each
 * other and runs frames of a thirtieth of a second. Press feeds one key through the shared key
 * state, and the answers are collected in a list. Dispose puts the static scheme, focus and input
 * back.
 */
using Engine;
using Kit;
using orv;
using Widgets;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class DialogTests : IDisposable
{
    private readonly MultiKeyInput _keys = new();
    private readonly List<string> _said = [];

    public DialogTests()
    {
        Skin.Wear("ja");
        RawInput.Reset();
        UiRoot.Open();
        EventCamera.Scheme = Scheme.Controller;
    }

    public void Dispose()
    {
        EventCamera.Hovered = EventCamera.NavTarget = EventCamera.Selected = null;
        EventCamera.Scheme = Scheme.Mouse;
        _keys.cleanup();
        RawInput.Reset();
        Scene.Clear();
    }

    [Fact]
    public void Only_the_top_dialog_takes_keys_and_the_focus_goes_back_when_it_closes()
    {
        ResizableYesOrNoDialog below = Ask("below");
        Frames(10);
        ResizableYesOrNoDialog above = Ask("above");
        Frames(1);
        Assert.Equal(above.m_buttons[0].Node, EventCamera.Hovered);

        // Even a direct run of the covered button's action must be ignored, so the list holds no
        // yes from below.
        below.m_buttons[0].OnClick.Run();
        Press(DisplayKeyCode.KEY_CLEAR);
        Assert.Equal(["above no"], _said);

        above.Close();
        // No frame runs between Close and this check: the focus goes back within Close, while the
        // dialog is still on its way out.
        Assert.Equal(below.m_buttons[0].Node, EventCamera.Hovered);
        Press(DisplayKeyCode.KEY_CLEAR);
        Assert.Equal(["above no", "below no"], _said);
    }

    [Fact]
    public void A_dialog_that_goes_below_a_message_gives_no_keys_to_what_lies_under_both()
    {
        Ask("below");
        Frames(10);
        ResizableYesOrNoDialog question = Ask("question");
        Frames(10);
        // The message opens before the question is destroyed, in one frame. For that moment the
        // lowest dialog must not become the keys' target again, so the target ends as null.
        CommonMessageDialog.CreateWindow(addDepth: 200).SetMessage("refused"); // in the frame of the answer
        Scene.Destroy(question.Node);
        Frames(2);
        Assert.Null(EventCamera.NavTarget);
    }

    [Fact]
    public void The_focus_leaves_a_button_that_is_switched_off()
    {
        ResizableYesOrNoDialog dialog = Ask("it");
        Frames(1);
        dialog.ButtonDisable(0);
        Frames(2);
        Assert.Equal(dialog.m_buttons[1].Node, EventCamera.Hovered);
    }

    [Fact]
    public void A_closing_dialog_ends_once_and_is_not_found_by_who_opens_the_next()
    {
        ResizableYesOrNoDialog dialog = Ask("first");
        Frames(10);
        dialog.m_finishAction = () => _said.Add("gone");
        dialog.Close();
        dialog.Close();
        // Already closing, the dialog no longer counts as open, though its node lives until the
        // motion ends some frames later.
        Assert.False(ZQUITools.IsOpenedPrefab(null, Template.Find(ResizableYesOrNoDialog.Path)!));
        Assert.Empty(_said); // its way out is seen
        Frames(20);
        Assert.Equal(["gone"], _said);
        Assert.False(dialog.Live());
    }

    [Fact]
    public void Select_first_shows_the_whole_page_and_then_turns_it()
    {
        Dialog_confirm dialog = Dialog_confirm.CreateWindow()!;
        dialog.SetMessageText("one@p@cFF0000two@cdefault", delay: true);
        Frames(1);
        Assert.NotEqual("one", dialog.m_messageLabel.Text);
        Press(DisplayKeyCode.KEY_SELECT);
        Assert.Equal("one", dialog.m_messageLabel.Text);
        Press(DisplayKeyCode.KEY_SELECT);
        Assert.Equal("[FF0000]two[-]", dialog.GetNowText());
        Assert.False(dialog.PageChangeNext(1));
    }

    [Theory]
    [InlineData("a@nb", "a\nb")]
    [InlineData("a@n\r\nb\rc", "a\nbc")]
    [InlineData("@c00ff00x@cFFFFFFy@cdefaultz@cdefault", "[00ff00]x[FFFFFF]y[-][-]z")]
    [InlineData("@cdefauls @c12345", "@cdefauls @c12345")]
    [InlineData("@m[shake]hi@m[speak:1,2] @m[open", "hi @m[open")]
    [InlineData("a@@nb@p@", "a@nb@p@")]
    [InlineData(null, "")]
    public void Marks_in_texts_become_what_labels_know(string? text, string shown) => Assert.Equal(shown, FormatTextCodeToUICode.ConvertToUICode(text));

    private ResizableYesOrNoDialog Ask(string name)
    {
        ResizableYesOrNoDialog dialog = ResizableYesOrNoDialog.CreateWindow();
        dialog.InitWindow(0, name, 16, 22, () => _said.Add($"{name} yes"), () => _said.Add($"{name} no"));
        return dialog;
    }

    private static void Frames(int count)
    {
        for (int i = 0; i < count; i++)
        {
            FrameLoop.Run(1 / 30.0);
        }
    }

    private void Press(DisplayKeyCode key)
    {
        _keys.keyEvent(DisplayEventType.Pressed, key, 0);
        _keys.proceed();
        Frames(1);
        _keys.cleanup();
    }
}
