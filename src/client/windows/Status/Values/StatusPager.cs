namespace yxMobile;

/// <summary>The name of a page between two arrows that turn the pages round and round.</summary>
public sealed class StatusPager
{
    private const int TitleWidth = 260;

    private readonly string[] _titles;
    private readonly Label _title;

    public StatusPager(Flow parent, params string[] titles)
    {
        _titles = titles;
        Row = parent.Row("Pager");
        Row.IconButton("Previous", "glyph_chevron-left").OnClick.Add(() => Show(Page + titles.Length - 1));
        _title = Row.Text("PageTitle", tone: Tone.Title).Wide(TitleWidth).Aligned(Pivot.Centre);
        Row.IconButton("Next", "glyph_chevron-right").OnClick.Add(() => Show(Page + 1));
        Row.Space();
    }

    public event Action<int>? Turned;

    /// <summary>It has room for more at its right end.</summary>
    public Flow Row { get; }

    public int Page { get; private set; }

    public void Show(int page)
    {
        Page = page % _titles.Length;
        _title.Text = $"{_titles[Page]}  {Page + 1}/{_titles.Length}";
        Turned?.Invoke(Page);
    }
}
