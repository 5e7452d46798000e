using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>A long notice with one button.</summary>
public sealed class DialogWideWindow : MessageWindow
{
    public const string Path = "prefabs/orvLUMO/Dialog/DialogWideWindow";

    /// <summary>A text of more letters takes the whole width; a shorter one would stand lost on it.</summary>
    private const int Width = 760, LongText = 80;

    private Action<Status>? _answered;

    public void open(Action<Status>? callback, string msg)
    {
        _answered = callback;
        Paper.Width = msg.Length > LongText ? Width : 0;
        Show(msg, Centre, null, null, Util.getGameMessageFromLabel("MES_INDEX_COMMON_CLOSE_STR"));
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        DialogFrame paper = Build(root);
        DialogWideWindow window = root.Add(new DialogWideWindow { Paper = paper });
        paper.Answers[Centre].OnClick.Set(() => window.Finish(ref window._answered, Status.ClickButtonCenter));
    });

    public enum Status
    {
        None = -1, ClickButtonLeft, ClickButtonCenter, ClickButtonRight, Timeout, Close, Abnormal
    }
}
