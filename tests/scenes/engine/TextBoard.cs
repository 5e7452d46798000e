/*
 * Collects typed text in _text each frame and shows it with the unfinished composition behind it.
 * Text input is started and stopped together with the behaviour, so it does not stay on after the
 * board is turned off.
 */
namespace Scenes.Devices;

/// <summary>A bare text field: what was typed, and behind it what the input method is working on.</summary>
internal sealed class TextBoard : Behaviour
{
    private Label _label = null!;
    private string _text = "";

    protected override void Created()
    {
        Node.Add("field").Sprite("well").At(430, 0, 860, 56);
        _label = Node.Add("text", 24, 0).Label(20, 1, "", Pivot.Left);
    }

    protected override void TurnedOn() => RawInput.StartText(new(30, 80, 860, 56));

    protected override void TurnedOff() => RawInput.StopText();

    protected override void Frame()
    {
        foreach (Typing typing in RawInput.Typed)
        {
            _text = typing.Key == KeyCode.Backspace && _text.Length > 0 ? _text[..^1] : _text + typing.Text;
        }
        string composing = RawInput.Composing;
        // Keeps the cursor within the composition, since slicing past its end would throw.
        int cursor = Math.Min(RawInput.ComposingCursor, composing.Length);
        _label.Text = $"{_text}[FFC65C]{composing[..cursor]}|{composing[cursor..]}[-]";
    }
}
