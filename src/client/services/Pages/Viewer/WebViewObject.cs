using System.Diagnostics.CodeAnalysis;

namespace yxMobile;

/// <summary>
/// Shows web pages inside the game as far as texts, pictures and links go. It runs no scripts: a page speaks to the game by its links. Pages
/// that were seen stay in memory for the way back. Main thread.
/// </summary>
[SuppressMessage("Design", "CA1001", Justification = "The request ends with the component.")]
public sealed class WebViewObject : Behaviour
{
    private const int MostBytes = 1 << 20, MostVisits = 50, LongestMessage = 2048, PictureInset = 40;

    /// <summary>Seconds that a page may take.</summary>
    private const double Patience = 30;

    private readonly List<Visit> _visits = [];
    private int _visit = -1;
    private WebRequest? _request;
    private double _since;
    private Flow _page = null!;
    private ScrollColumn _content = null!;

    /// <summary>Hears what a page says to the game.</summary>
    public required Action<string> CallFromJS { get; init; }

    public required Action<string> CallOnError { get; init; }

    /// <summary>Gets the address of a page that is asked for. It may hold a token.</summary>
    public required Action<string> CallOnStarted { get; init; }

    public required Action<string> CallOnLoaded { get; init; }

    /// <summary>The next page comes from its server, not from a cache on the way.</summary>
    public bool SkipsCache { get; set; }

    /// <summary>What the window's title says. Empty for the page's own title; a first heading that says the same is left out.</summary>
    public string WindowTitle { get; set; } = "";

    public static string UserAgent => $"{App.Name.Replace(' ', '-')}/{(App.Version.Length > 0 ? App.Version : "0")} (texts, pictures, links)";

    /// <summary>Of the page that shows; empty before the first.</summary>
    public string Address => _visit < 0 ? "" : _visits[_visit].Address.AbsoluteUri;

    public string Title => _visit < 0 ? "" : _visits[_visit].Page.Title;

    public bool CanGoBack => _visit > 0;

    public bool CanGoForward => _visit + 1 < _visits.Count;

    public void GoBack() => Go(-1);

    public void GoForward() => Go(1);

    public void SetVisibility(bool visible) => Node.Active = visible;

    /// <summary>Pixels of the screen that the page leaves free at each side.</summary>
    public void SetMargins(int left, int top, int right, int bottom)
    {
        float unit = UiRoot.Current?.PixelSize ?? 1;
        var size = new Vector2(Screen.Width - left - right, Screen.Height - top - bottom) * unit;
        var middle = new Vector2(left - right, bottom - top) * unit / 2;
        Node.Position = (UiRoot.Current?.Node.Position ?? Vector3.Zero) + new Vector3(middle, 0);
        _page.Wide(Math.Max(1, (int)size.X)).High(Math.Max(1, (int)size.Y));
    }

    /// <param name="url">A web page, or a file of the game's own data folder.</param>
    public void LoadURL(string url)
    {
        _request?.Dispose();
        _request = null;
        CallOnStarted(url);
        if (Uri.TryCreate(url, UriKind.Absolute, out Uri? address) && address.Scheme is "http" or "https")
        {
            _request = new WebRequest(url) { MostBytes = MostBytes };
            _request.Headers["User-Agent"] = UserAgent;
            if (SkipsCache)
            {
                _request.Headers["Cache-Control"] = "no-cache";
            }
            (SkipsCache, _since) = (false, FrameTime.RealNow);
            _request.Send();
        }
        else if (address is { IsFile: true } && IsOwnFile(address.LocalPath))
        {
            OpenFile(address);
        }
        else
        {
            Fail(address ?? new Uri("about:blank"), "This is no address of the web.");
        }
    }

    protected override void Created()
    {
        _page = Flow.ColumnOn(Node, "Page").On(Ground.Paper);
        _content = _page.ScrollColumn("Content");
    }

    protected override void Destroyed() => _request?.Dispose();

    /// <summary>Its owner calls it each frame: it goes on while the page is hidden.</summary>
    internal void Proceed()
    {
        if (_request is not { } request)
        {
            return;
        }
        if (!request.IsDone && FrameTime.RealNow - _since < Patience)
        {
            return;
        }
        _request = null;
        Uri address = request.Source ?? new Uri(request.Url);
        if (!request.IsDone || request.Error is not null)
        {
            Fail(address, request.Error ?? "The page takes too long.");
            request.Dispose();
            return;
        }
        Take(address, PageReader.Read(request.Text, address));
    }

    private static bool IsOwnFile(string path) =>
        Path.GetFullPath(path).StartsWith(Path.GetFullPath(App.DataFolder) + Path.DirectorySeparatorChar, StringComparison.Ordinal);

    private static bool IsMessage(string target) => target.StartsWith(PageReader.Bridge, StringComparison.OrdinalIgnoreCase);

    private void OpenFile(Uri address)
    {
        try
        {
            Take(address, PageReader.Read(File.ReadAllText(address.LocalPath), address));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Fail(address, e.Message);
        }
    }

    private void Fail(Uri address, string why)
    {
        CallOnError(why);
        Take(address, new("", [new(PagePartKind.Text, Texts.WEB_PAGE_FAILED), new(PagePartKind.Link, Texts.WEB_PAGE_AGAIN, address.AbsoluteUri)],
            NeedsBrowser: false));
    }

    /// <summary>A second try takes the place of the first.</summary>
    private void Take(Uri address, WebPage page)
    {
        bool isSame = _visit >= 0 && _visits[_visit].Address == address;
        int place = isSame ? _visit : _visit + 1;
        _visits.RemoveRange(place, _visits.Count - place);
        _visits.Add(new(address, page));
        if (_visits.Count > MostVisits)
        {
            _visits.RemoveAt(0);
        }
        _visit = _visits.Count - 1;
        Show(page);
    }

    private void Go(int steps)
    {
        if (_visit + steps is var to && to >= 0 && to < _visits.Count)
        {
            _request?.Dispose();
            _request = null;
            _visit = to;
            Show(_visits[to].Page);
        }
    }

    private void Show(WebPage page)
    {
        Flow content = _content.Content;
        content.Clear();
        string title = WindowTitle.Length > 0 ? WindowTitle : page.Title;
        var pictures = new PagePicture.Room();
        for (int i = 0; i < page.Parts.Count; i++)
        {
            if (i > 0 || page.Parts[i].Kind != PagePartKind.Heading || page.Parts[i].Text != title)
            {
                Add(content, page.Parts[i], pictures);
            }
        }
        if (page.NeedsBrowser)
        {
            content.Paragraph("More", Texts.WEB_PAGE_MORE, TextStyle.Small, Tone.Second);
        }
        _content.ToTop();
        CallOnLoaded(Address);
    }

    private void Add(Flow content, PagePart part, PagePicture.Room pictures)
    {
        switch (part.Kind)
        {
            case PagePartKind.Picture:
                PagePicture.AddTo(content.Row("PictureRow"), part.Target, Math.Max(1, _page.Widget.Width - 2 * Sizes.Group - PictureInset), pictures);
                break;
            case PagePartKind.Link:
                Flow line = content.Row("Link", Sizes.Small).Padded(0, Sizes.Base).Holding(Pivot.Left);
                line.Glyph("Sign", IsMessage(part.Target) ? "glyph_chevron-right" : "glyph_link", Tone.Link);
                line.Paragraph("Text", style: TextStyle.Strong, tone: Tone.Link).Plain(part.Text);
                line.Clickable().OnClick.Add(() => Follow(part.Target));
                break;
            case PagePartKind.Heading:
                content.Paragraph("Heading", style: TextStyle.Title, tone: Tone.Title).Plain(part.Text);
                break;
            default:
                content.Paragraph("Text").Plain(part.Text);
                break;
        }
    }

    private void Follow(string target)
    {
        if (!IsMessage(target))
        {
            LoadURL(target);
            return;
        }
        string message = Uri.UnescapeDataString(target[PageReader.Bridge.Length..]);
        if (message.Length is 0 or > LongestMessage || message.Any(char.IsControl))
        {
            Log.Warning("A page said something that is no message.");
            return;
        }
        CallFromJS(message);
    }

    private sealed record Visit(Uri Address, WebPage Page);
}
