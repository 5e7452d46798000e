using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>News to read before the game, or why there are none. It is made hidden and shown again and again.</summary>
public sealed class DialogNewsWindow : Behaviour
{
    public const string Path = "prefabs/orvLUMO/Dialog/NewsWindow";
    private const string Banner = "map2D/map_7006";
    private const int Width = 640, Height = 560, BannerHeight = 190, TextWidth = Width - 2 * Sizes.WindowInside - 20, TextHeight = 180;
    private const int LongestHeading = 24;
    private const float TextDelay = 0.5f;

    private string? _text;
    private string _heading = "";
    private float _waits;

    public required Label Text { get; init; }
    public required ScrollView View { get; init; }
    public required Label Title { get; init; }

    public bool IsOpen => Node.Active;

    /// <param name="isError">Something went wrong: the heading says so.</param>
    public void initialize(bool isError)
    {
        Title.Text = _heading = Util.getGameMessageFromLabel(isError ? "MES_INDEX_COMMON_ERROR_STR" : "NEWS_TITLE");
        Node.Active = false;
    }

    /// <summary>The text comes a moment after the window.</summary>
    /// <param name="text">Null when the caller sets it later.</param>
    public void open(string? text)
    {
        Text.Text = "";
        (_text, _waits) = (text, TextDelay);
        Node.Active = true;
    }

    /// <summary>A short first line with an empty one below it becomes the heading.</summary>
    public void SetString(string text)
    {
        _text = null;
        text = FormatTextCodeToUICode.ConvertToUICode(text);
        int end = text.IndexOf('\n');
        bool headed = end is > 0 and <= LongestHeading && text.AsSpan(end).StartsWith("\n\n");
        (Title.Text, Text.Text) = headed ? (text[..end], text[(end + 2)..]) : (_heading, text);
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
        Picture banner = window.Add("Banner").Picture(BuiltIn.Load<Texture>(Banner), 1)
            .At(0, (Height - BannerHeight) / 2 - Sizes.Base, Width - 2 * Sizes.Base, BannerHeight);
        banner.UvRect = new(0, 0.42f, 1, BannerHeight * 16f / 9 / banner.Width); // a strip of the wide picture
        Label title = window.Text("Title", "", TextStyle.Title, Tones.OnPaper.Main, Sizes.WindowInside - Width / 2, Height / 2 - BannerHeight - 44, Pivot.Left);
        (Label text, ScrollView view, _) = window.LongText("Text", -10, -78, TextWidth, TextHeight, onPaper: true, depth: 4);
        DialogNewsWindow news = root.Add(new DialogNewsWindow { Text = text, View = view, Title = title });
        root.Get<FocusScope>()!.First = window.Answer("CloseButton", Util.getGameMessageFromLabel("MES_INDEX_COMMON_CLOSE_STR"),
            ButtonKind.Plain, 0, 1, news.exit).Node;
    });
}
