using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>A long notice with one button.</summary>
public sealed class DialogWideWindow : MessageWindow
{
    public const string Path = "prefabs/orvLUMO/Dialog/DialogWideWindow";
    private const int Width = 760;

    private Action<Status>? _answered;

    public void open(Action<Status>? callback, string msg)
    {
        _answered = callback;
        Show(msg, Centre, null, null, Util.getGameMessageFromLabel("MES_INDEX_COMMON_CLOSE_STR"));
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        DialogFrame paper = Build(root);
        paper.Width = Width;
        DialogWideWindow window = root.Add(new DialogWideWindow { Paper = paper });
        paper.Answers[Centre].OnClick.Set(() => window.Finish(ref window._answered, Status.ClickButtonCenter));
    });

    public enum Status
    {
        None = -1, ClickButtonLeft, ClickButtonCenter, ClickButtonRight, Timeout, Close, Abnormal
    }
}
