/*
 * Shows a message with up to three buttons, a running wait or a box to tick. Each open goes
 * through Open, which keeps the callback, notes which buttons have a text and then starts or ends
 * the wait. SetWaiting hides the buttons during a wait, and resetLoadingWait brings them back. If
 * nobody ends the wait, Frame finishes with Timeout. The room in the middle is worked out anew
 * whenever the wait or the box changes.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The classic message window: a notice, a question, or a wait that ends in one of them.</summary>
public sealed class DialogWindow : MessageWindow
{
    public const string Path = "prefabs/orvLUMO/Dialog/DialogFlexWindow";

    /// <summary>Milliseconds for which it waits at most.</summary>
    public const int TIMEOUT = 30000;

    private const int LeastWidth = 360, LeastHeight = 200, FlameRoom = 72, TickRoom = 60, SwitchWidth = 72;

    /// <summary>Left, right and centre.</summary>
    private readonly bool[] _hasButton = new bool[3];

    /// <summary>
    /// Passed by reference to the base's Finish, so that it can change the field itself.
    /// </summary>
    private Action<Status>? _answered;
    /// <summary>
    /// The clock time in milliseconds at which the wait ends; 0 when there is none.
    /// </summary>
    private long _waitsUntil;

    public required Node Waiting { get; init; }

    public required Toggle Agreement { get; init; }

    public int fonstSize
    {
        set => Paper.FontSize = value;
    }

    /// <summary>A box to tick below the message, until the window hides.</summary>
    public bool enableAgreement
    {
        set => ShowAgreement(value);
    }

    /// <summary>
    /// Follows the box. Hiding the box leaves it as it is, so the answer can still be read after
    /// close; it goes back to false when the box is next shown.
    /// </summary>
    public bool checkAgreement { get; private set; }

    /// <param name="isLoading">A wait: nothing can be pressed until <see cref="resetLoadingWait"/>.</param>
    public void open(Action<Status>? callbackFunc, string msg, bool isLoading) => Open(callbackFunc, msg, Centre, isLoading);

    /// <summary>
    /// The nulls keep the places of left and right, so only the centre button is noted as present.
    /// </summary>
    public void open(Action<Status>? callbackFunc, string msg, string buttonCenter, bool isLoading) =>
        Open(callbackFunc, msg, Centre, isLoading, null, null, buttonCenter);

    /// <summary>Keys begin at the right button: the way back.</summary>
    public void open(Action<Status>? callbackFunc, string msg, string buttonLeft, string buttonRight, bool isLoading) =>
        Open(callbackFunc, msg, Right, isLoading, buttonLeft, buttonRight, null);

    public void open(Action<Status>? callbackFunc, string msg, string buttonLeft, string buttonRight, bool defaultLeftButton, bool isLoading) =>
        Open(callbackFunc, msg, defaultLeftButton ? Left : Right, isLoading, buttonLeft, buttonRight, null);

    /// <summary>The wait is over: message and buttons appear. A window that was closed meanwhile stays closed.</summary>
    /// <param name="msg">Empty for the same one.</param>
    public void resetLoadingWait(string msg = "")
    {
        SetWaiting(false);
        if (msg.Length > 0)
        {
            Paper.Say(FormatTextCodeToUICode.ConvertToUICode(msg));
        }
    }

    public override void close()
    {
        // The wait, the box and the alignment are cleared here because the same window is opened
        // again. Ending the wait also drops the deadline, so that it cannot run out later.
        base.close();
        SetWaiting(false);
        ShowAgreement(false);
        Paper.IsLeft = false;
    }

    /// <summary>The least size. It stays for the next messages.</summary>
    public void windowSize(int width, int height) => Paper.Least = new(Math.Max(width, LeastWidth), Math.Max(height, LeastHeight));

    /// <summary>Until the window hides.</summary>
    public void setMessageAlignmentLeft() => Paper.IsLeft = true;

    protected override void Frame()
    {
        // Without the test for 0, a window that does not wait would count as long overdue and time
        // out at once.
        if (_waitsUntil != 0 && JavaSystem.currentTimeMillisStatic() >= _waitsUntil)
        {
            Finish(Status.Timeout);
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        DialogFrame paper = Build(root);
        Node waiting = paper.Middle.Add("Waiting");
        waiting.Waiting();
        waiting.Active = false;
        Node tick = paper.Middle.Add("Agreement");
        Label text = tick.Text("Label", Util.getGameMessageFromLabel("DIALOG_NOT_AGAIN", "Do not show this again"), TextStyle.Strong,
            Tones.OnPaper.Second, 0, 0, Pivot.Left);
        // Switch, gap and text are centred as one group. If they are 300 wide, the switch has its
        // middle at -114 and reaches from -150 to -78; the text starts one gap further right.
        float wide = SwitchWidth + Sizes.Base + text.PrintedSize.X;
        text.Node.LocalPosition = new(SwitchWidth + Sizes.Base - wide / 2, 0, 0);
        Toggle box = tick.Switch("Switch", false, (SwitchWidth - wide) / 2, 0, static () => { });
        tick.Active = false;
        DialogWindow window = root.Add(new DialogWindow { Paper = paper, Waiting = waiting, Agreement = box });
        // Added only now, with an empty action given to the switch above, because the window needs
        // the finished box before it can be made.
        box.OnChange.Add(window, () => window.checkAgreement = box.Value);
        // Status puts the centre before the right, unlike the order of the buttons, so an index
        // must not be cast to it.
        paper.Answers[Left].OnClick.Set(() => window.Finish(Status.ClickButtonLeft));
        paper.Answers[Right].OnClick.Set(() => window.Finish(Status.ClickButtonRight));
        paper.Answers[Centre].OnClick.Set(() => window.Finish(Status.ClickButtonCenter));
    });

    private void Open(Action<Status>? answered, string message, int focus, bool isLoading, params ReadOnlySpan<string?> texts)
    {
        _answered = answered;
        for (int i = 0; i < _hasButton.Length; i++)
        {
            // With no texts at all, each entry becomes false, and no button appears even after the
            // wait.
            _hasButton[i] = i < texts.Length && texts[i] is not null;
        }
        Show(message, focus, texts.IsEmpty ? [null, null, null] : texts);
        // Comes last: it reads _hasButton and has the final word on which buttons are seen.
        SetWaiting(isLoading);
    }

    /// <summary>The buttons come back after the wait.</summary>
    private void SetWaiting(bool waiting)
    {
        // A wait that starts at 1,000,000 runs out at 1,030,000. Starting one again sets a new
        // deadline.
        _waitsUntil = waiting ? JavaSystem.currentTimeMillisStatic() + TIMEOUT : 0;
        Waiting.Active = waiting;
        for (int i = 0; i < _hasButton.Length; i++)
        {
            Paper.Answers[i].Node.Active = _hasButton[i] && !waiting;
        }
        FitMiddle();
    }

    private void ShowAgreement(bool show)
    {
        // The parent holds the switch and its label, so both come and go together.
        Agreement.Node.Parent!.Active = show;
        if (show)
        {
            // Each showing starts unticked, so a tick from an earlier message does not count for
            // this one.
            Agreement.Value = checkAgreement = false;
        }
        FitMiddle();
    }

    private void FitMiddle()
    {
        // The wait goes before the box: with both active the room is 72, with the box alone 60,
        // otherwise 0. Fit then follows, since the height has changed.
        Paper.MiddleHeight = Waiting.Active ? FlameRoom : Agreement.Node.Parent!.Active ? TickRoom : 0;
        Paper.Fit();
    }

    private void Finish(Status status) => Finish(ref _answered, status);

    public enum Status
    {
        None = -1, ClickButtonLeft, ClickButtonCenter, ClickButtonRight, Timeout, Close, Abnormal
    }
}
