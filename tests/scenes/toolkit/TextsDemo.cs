/*
 * Tests two kinds of long text. First a chat log is filled by Say, scrolled back and added to, to
 * see that the reader's place is kept; then a Japanese paragraph is wrapped and the first sign of
 * each line is checked. The steps build on each other: the wheel must have moved the log before
 * more is said.
 */
using Kit;
using Scenes.Widgets;
using yxMobile;

namespace Scenes.Toolkit;

/// <summary>A chat log that grows while someone reads, and Japanese that never begins a line with a closing sign.</summary>
public sealed class TextsDemo : Demo
{
    private ZQUITextList _log = null!;

    public override void Build()
    {
        Node page = Sample.Open("ja");
        page.Add("Ground").Add(new Box { Colour = Tones.Plain, Depth = -20 }).Fill();
        Node window = page.Add("Log", -300, 0);
        window.InkPanel(560, 520);
        Label text = window.Text("Text", "", TextStyle.Body, Tones.OnInk.Main, -250, -230, Pivot.BottomLeft);
        text.Overflow = Overflow.Clamp;
        text.SetSize(476, 460);
        window.Get<Widget>()!.Touch();
        _log = window.Add(new ZQUITextList { textLabel = text, scrollBar = window.ScrollBar("Bar", 256, 0, 460), style = ZQUITextList.Style.Chat });
        _log.Clear();
        Step("forty lines", () => Say(40));
        Check("the newest can be seen", () => text.Text.Contains("40", StringComparison.Ordinal));
        string read = "";
        Step("scrolled back by the wheel", () =>
        {
            Hand.Point(Hand.On(window));
            RawInput.InjectWheel(6);
        });
        Step("others go on talking", () =>
        {
            // Taken just before the new lines, so the check compares the same view before and
            // after them.
            read = text.Text;
            Say(5);
        });
        // A value strictly between the ends shows that the log is still scrolled back and did not
        // jump to either end.
        Check("the reader is left alone", () => text.Text == read && _log.scrollValue is > 0 and < 1);
        Step("dragged to the newest", () => Hand.Drag(Hand.On(window, 0, -200), Hand.On(window, 0, 220), 30));
        Step("broken as Japanese wants it", () =>
        {
            Node paper = page.Add("Paper", 300, 0);
            paper.PaperPanel(480, 520);
            Label wrapped = paper.Paragraph("Text", "ちいさなかぜが、まっすぐなみちを、とおっていった。「さあ、いこう。」とリネアはいって、ランタンをひとつ、てにとった。", TextStyle.Body,
                Tones.OnPaper.Main, 0, 220, 260);
            wrapped.Node.Add<ZQUIWrapText>();
        });
        // The source string has no line breaks, so the lines come from wrapping. More than three
        // are asked for, or an unwrapped text would pass; l[0] needs each line to hold at least
        // one sign.
        Check("no line begins with a closing sign", () =>
            page.Child("Paper/Text")!.Get<Label>()!.Text.Split('\n') is { Length: > 3 } lines && lines.All(static l => !"、。」っゃゅょ".Contains(l[0])));
    }

    private void Say(int count)
    {
        for (int i = 0; i < count; i++)
        {
            // Numbers go on from the log's own count, so the first call on the cleared log writes
            // 1 to 40. Multiples of three get the long English line, the others the short Japanese
            // one.
            int number = _log.paragraphCount + 1;
            _log.Add(number % 3 == 0
                ? $"[FFE3A6]Beryl:[-] {number}  Is the bridge open yet? I left my lantern on the other side and it is getting dark."
                : $"[9AD4FF]リネア:[-] {number}  みずうみのむこうで、まっています。");
        }
    }
}
