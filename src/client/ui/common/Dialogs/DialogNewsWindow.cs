using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>News to read before the game, or why there are none. It is made hidden and shown again and again.</summary>
public sealed class DialogNewsWindow : Behaviour
{
    public const string Path = "prefabs/orvLUMO/Dialog/NewsWindow";
    private const int Width = 760, Height = 560, TextWidth = 660, TextHeight = 380;
    private const float TextDelay = 0.5f;

    private string? _text;
    private float _waits;

    public required Label Text { get; init; }
    public required ScrollView View { get; init; }
    public required Label Title { get; init; }

    public bool IsOpen => Node.Active;

    /// <param name="isError">Something went wrong: the heading says so.</param>
    public void initialize(bool isError)
    {
        Title.Text = isError ? Util.getGameMessageFromLabel("MES_INDEX_COMMON_ERROR_STR") : "";
        Node.Active = false;
    }

    /// <summary>The text comes a moment after the window.</summary>
    public void open(string text)
    {
        Text.Text = "";
        (_text, _waits) = (text, TextDelay);
        Node.Active = true;
    }

    public void SetString(string text)
    {
        _text = null;
        Text.Text = FormatTextCodeToUICode.ConvertToUICode(text);
        View.Reset();
    }

    public void KeyInput(MultiKeyInput keys)
    {
        if (IsOpen && keys.oneCheckBack())
        {
            exit();
        }
    }

    public void release() => Scene.Destroy(Node);

    public void exit() => Node.Active = false;

    protected override void Frame()
    {
        if (_text is not null && (_waits -= FrameTime.RealDelta) <= 0)
        {
            SetString(_text);
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        Node window = root.Dialog("glyph_bullhorn", ButtonKind.Reward, Width, Height);
        (Label text, ScrollView view, _) = window.LongText("Text", -8, 26, TextWidth, TextHeight, onPaper: true, depth: 4);
        DialogNewsWindow news = root.Add(new DialogNewsWindow { Text = text, View = view, Title = window.Text("Title", "", TextStyle.Title, Tones.OnPaper.Title, 0, Height / 2 - 52) });
        root.Get<Focusing>()!.First = window.Answer("CloseButton", Util.getGameMessageFromLabel("MES_INDEX_COMMON_CLOSE_STR"), ButtonKind.Plain, 0, 1, news.exit).Node;
    });
}
