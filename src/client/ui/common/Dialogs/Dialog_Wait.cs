using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Asks for patience. It has no buttons and no end of its own: whoever opened it closes it.</summary>
public class Dialog_Wait : Dialog_Base
{
    public const string Path = "prefabs/orvLUMO/Dialog/WaitDialog";
    private const float StepTime = 0.3f;

    private float _time;
    private int _step, _steps;

    public required WaitingPaper Paper { get; init; }

    public static Dialog_Wait CreateWindow(Node? parent = null) => Open<Dialog_Wait>(Path, parent);

    public override void SetMessageText(string text, bool delay = false)
    {
        base.SetMessageText(text);
        Paper.Run(_steps, _step);
        Paper.Say(GetNowText());
    }

    /// <param name="suffix">Runs below the text: one dot more with each step, and then none again.</param>
    public void SetLoopText(string text, string suffix = "....")
    {
        (_steps, _step, _time) = (suffix.Length, 0, 0);
        SetMessageText(text);
    }

    protected override void Frame()
    {
        base.Frame();
        _time += FrameTime.RealDelta;
        if (_steps > 0 && _time >= StepTime)
        {
            (_time, _step) = (0, (_step + 1) % (_steps + 1));
            Paper.Run(_steps, _step);
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        WaitingPaper paper = root.Waiting(dims: true);
        root.Add(new WaitDialog { Paper = paper, m_messageLabel = paper.Message });
    });
}
