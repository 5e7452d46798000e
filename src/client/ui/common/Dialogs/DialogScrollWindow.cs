/*
 * Puts a scrolling text between the message and two answers. Register describes the window once,
 * as a template, and wires its buttons; open then fills it for each question and keeps the
 * callback. A click hands its status and that callback to the Finish of MessageWindow.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>A question with a long text to read before the answer.</summary>
public sealed class DialogScrollWindow : MessageWindow
{
    public const string Path = "prefabs/orvLUMO/Dialog/DialogScrollWindow";
    /// <summary>
    /// Room holds the text with its soft edges: 240 + 2 * 16 = 272 of 280.
    /// </summary>
    private const int Width = 620, TextWidth = 540, TextHeight = 240, Room = 280;

    private Action<Status>? _answered;

    public required Label Text { get; init; }
    public required ScrollView View { get; init; }

    public void open(Action<Status>? callback, string msg, string scrollText, string buttonLeft, string buttonRight, bool defaultButtonLeft)
    {
        _answered = callback;
        Show(msg, defaultButtonLeft ? Left : Right, buttonLeft, buttonRight, null);
        Text.Text = FormatTextCodeToUICode.ConvertToUICode(scrollText);
        // Must follow the new text, as the view has to be told of each change.
        View.Reset();
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        DialogFrame paper = Build(root);
        paper.Width = Width;
        paper.MiddleHeight = Room;
        (Label text, ScrollView view, _) = paper.Middle.LongText("Text", -8, 0, TextWidth, TextHeight, onPaper: true, depth: 4);
        DialogScrollWindow window = root.Add(new DialogScrollWindow { Paper = paper, Text = text, View = view });
        // Buttons are counted left, right, centre, but Status has the centre second, so each is
        // named instead of cast.
        paper.Answers[Left].OnClick.Set(() => window.Finish(Status.ClickButtonLeft));
        paper.Answers[Right].OnClick.Set(() => window.Finish(Status.ClickButtonRight));
    });

    private void Finish(Status status) => Finish(ref _answered, status);

    public enum Status
    {
        ClickButtonLeft, ClickButtonCenter, ClickButtonRight, Close, Abnormal
    }
}
