/*
 * Covers three places where text is handled: the wrapping of lines, the scrolling list of
 * paragraphs and the text field with its trigger. The first two use a label of fixed size from
 * Text, because the expected breaks and line counts follow from its width and height. The field
 * test drives the raw input and notes the callbacks in Said, whose order Heard then shows.
 */
using Engine;
using Kit;
using Widgets;
using WidgetTests;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class TextTests : Ui
{
    public TextTests() => Skin.Wear("ja");

    [Fact]
    public void No_line_begins_with_a_closing_sign_and_breaking_again_changes_nothing()
    {
        Label label = Text(20, 100, 400);
        Assert.Equal("あいうえ", ZQUITools.ConvertWrapText(label, "あいうえ"));
        // Five signs of size 20 fill the width of 100. The full stop would then begin the second
        // line, so the sign before it moves down as well.
        Assert.Equal("あいうえ\nお。か", ZQUITools.ConvertWrapText(label, "あいうえお。か"));
        // Colour codes take no width, and the break falls at the same letter as without them.
        Assert.Equal("あいう[FF0000]え\nお[-]。か", ZQUITools.ConvertWrapText(label, "あいう[FF0000]えお[-]。か"));
        // A fixed seed, so a failure comes back with the same texts and widths.
        var random = new System.Random(7);
        for (int i = 0; i < 300; i++)
        {
            label.SetSize(random.Next(15, 160), 400);
            string text = string.Concat(Enumerable.Range(0, random.Next(1, 60)).Select(_ => "あ漢っ。」、ー aw\n😀"[random.Next(12)]));
            string wrapped = ZQUITools.ConvertWrapText(label, text);
            // Wrapping a wrapped text must give the same text, or breaks would pile up with each
            // pass.
            Assert.Equal(wrapped, ZQUITools.ConvertWrapText(label, wrapped));
            // Only line breaks may differ; no sign is lost, added or moved.
            Assert.Equal(text.Replace("\n", ""), wrapped.Replace("\n", ""));
        }
    }

    [Fact]
    public void A_text_list_follows_its_end_and_holds_still_for_a_reader_in_the_middle()
    {
        ZQUITextList list = Root.Add("log").Add(new ZQUITextList { textLabel = Text(20, 300, 200), style = ZQUITextList.Style.Chat });
        list.Clear();
        Frames();
        Add(0, 25);
        // A height of 200 shows ten lines of size 20, so the end of 25 paragraphs is 15 to 24.
        Assert.Equal(("15", "24"), Seen());
        list.scrollValue = 0.5f;
        Assert.Equal(("8", "17"), Seen());
        Add(25, 5);
        Assert.Equal(("8", "17"), Seen());
        // The place is kept and the value follows: 7.5 lines of the 20 that are now out of view.
        Assert.Equal(0.375f, list.scrollValue, 5);
        list.scrollValue = 1;
        Add(30, 71);
        Assert.Equal(("91", "100"), Seen());
        // 101 paragraphs were added but 100 are kept, so "0" is gone and "1" is first. An index
        // past the end gives an empty text.
        Assert.Equal((100, "1", ""), (list.paragraphCount, list.GetText(0), list.GetText(100)));
        list.scrollValue = 0.5f;
        (string, string) read = Seen();
        Add(101, 3); // each pushes the oldest out
        Assert.Equal(read, Seen());
        list.scrollValue = 1;
        list.textLabel!.SetSize(300, 60);
        Frames();
        // The smaller label has room for three lines, and the list stays at its end.
        Assert.Equal(("101", "103"), Seen());
        list.Clear();
        Assert.Equal("", list.textLabel.Text);

        void Add(int from, int count)
        {
            for (int i = 0; i < count; i++)
            {
                list.Add($"{from + i}");
            }
        }
        (string, string) Seen() => (list.textLabel!.Text.Split('\n')[0], list.textLabel.Text.Split('\n')[^1]);
    }

    [Fact]
    public void A_field_tells_whether_its_text_was_given_up()
    {
        TextInput field = Root.TextField("field", "hint", 0, 0, 200, 10);
        ZQUIInputTrigger trigger = field.Node.Add<ZQUIInputTrigger>();
        trigger.onCancel.Add(() => Said.Add("cancel"));
        trigger.onClose.Add(() => Said.Add("close"));
        Frames(2);
        Visit(static () => { });
        // Leaving the field unchanged only closes it. Leaving it after typing also cancels, and
        // the cancel comes before the close; with Return the text is accepted and there is no
        // cancel.
        Assert.Equal("close", Heard());
        Visit(static () => RawInput.InjectText("a"));
        Assert.Equal("cancel,close", Heard());
        Visit(static () =>
        {
            RawInput.InjectText("b");
            RawInput.InjectPress(KeyCode.Return);
        });
        Assert.Equal("close", Heard());

        // The frames after each step let the field and the trigger notice the change before the
        // next one comes.
        void Visit(Action act)
        {
            field.IsSelected = true;
            Frames(2);
            act();
            Frames(2);
            field.IsSelected = false;
            Frames(2);
        }
    }

    private Label Text(int size, int width, int height)
    {
        Label label = Root.Add("text").Label(size);
        label.Overflow = Overflow.Clamp;
        label.SetSize(width, height);
        return label;
    }
}
