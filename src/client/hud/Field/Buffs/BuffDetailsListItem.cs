/*
 * Fills a row with one buff, in a short form without effect and time or a long form with both.
 * Long effect texts are cut into pages by Paginate, and Frame turns them by the clock. Each
 * SetData call clears the paging state before new content is put in.
 */
namespace yxMobile;

/// <summary>One buff in a list: icon and name, and in the long form its effect and the time that is left.</summary>
public sealed class BuffDetailsListItem : BaseFrameBehaviour
{
    private const int m_iconWidth = 40, ShortIcon = 24, TimeWidth = 230;

    /// <summary>Milliseconds for each page of an effect text that is too long for the row.</summary>
    private const int m_labelSwitchInterval = 2000;

    private readonly Sprite _icon;
    private readonly NameLabel _name;
    /// <summary>
    /// Null in the short form; writes to them are then skipped.
    /// </summary>
    private readonly Label? _effect, _timeLeft;
    private string[] _pages = [];
    /// <summary>
    /// _imageNo is the picture last set, so that the sprite is renamed only when it changes.
    /// </summary>
    private int _imageNo, _pageIndex;
    /// <summary>
    /// The time at which the current page appeared, in milliseconds, not a countdown.
    /// </summary>
    private long _pageTimer;

    private BuffDetailsListItem(Sprite icon, Label name, Label? effect, Label? timeLeft) =>
        (_icon, _name, _effect, _timeLeft) = (icon, new(name), effect, timeLeft);

    /// <summary>The width that the effect text has.</summary>
    public int m_itemWidth { get; init; }

    public static BuffDetailsListItem Short(Flow row) =>
        row.Node.Add(new BuffDetailsListItem(row.Icon("Icon", size: ShortIcon), row.Text("Name", style: TextStyle.Small), null, null));

    public static BuffDetailsListItem Long(Flow row, int effectWidth)
    {
        Sprite icon = row.Icon("Icon", size: m_iconWidth);
        Flow lines = row.Column("Lines", gap: 0).Grow();
        Label name = lines.Text("Name"), effect = lines.Text("Effect", style: TextStyle.Small, tone: Tone.Second);
        Label timeLeft = row.Paragraph("TimeLeft", style: TextStyle.Small).Wide(TimeWidth).Aligned(Pivot.Right);
        // Paginate cuts without regard to codes, so the label must not read any.
        effect.UseCodes = false;
        return row.Node.Add(new BuffDetailsListItem(icon, name, effect, timeLeft) { m_itemWidth = effectWidth });
    }

    /// <summary>Cuts a text into pages that fit a width, at spaces where there are any. No other character is lost.</summary>
    public static string[] Paginate(string text, int width, int letterWidth)
    {
        List<string> pages = [];
        // start is the first character of the current page, space the last place to cut; space
        // counts only while it is greater than start.
        int start = 0, space = -1;
        for (int end = 0; end < text.Length; end++)
        {
            space = text[end] == ' ' && end > start ? end : space;
            // Asking for end > start gives each page at least one character, however narrow the
            // width. Low surrogates are passed over so that no pair is split.
            if (end > start && !char.IsLowSurrogate(text[end]) && drawLib.Font.getBBoxWidth(text[start..(end + 1)], letterWidth) > width)
            {
                // The space at a cut is dropped. With room for 5 equally wide letters, "abc def
                // ghi" overflows at "abc de" and is cut at the space, giving "abc", "def" and
                // "ghi".
                pages.Add(text[start..(space > start ? space : end)]);
                start = space > start ? space + 1 : end;
            }
        }
        // An empty text gives no pages, and a cut at a closing space adds no empty one.
        return start < text.Length ? [.. pages, text[start..]] : [.. pages];
    }

    /// <summary>
    /// Only the row's own node counts, not one of its children.
    /// </summary>
    public override bool CheckFocus() => EventCamera.Hovered == Node;

    public void SetData(int iconIndex, string name)
    {
        OnResetData();
        if (_imageNo != BuffController.ImageOf(iconIndex))
        {
            _imageNo = BuffController.ImageOf(iconIndex);
            _icon.SpriteName = GuiImage.getItemIconSpriteName(_imageNo);
        }
        _name.Text = name;
    }

    public void SetData(int iconIndex, string name, string effectInfo, string timeLeft)
    {
        // Has to come before the effect text, because it clears the pages.
        SetData(iconIndex, name);
        SetEffectInfo(effectInfo);
        _timeLeft?.Text = timeLeft.Trim();
    }

    public void OnResetData() => (_pages, _pageIndex, _pageTimer) = ([], 0, 0);

    protected override void Frame()
    {
        // A text of one page stays still; three pages run 0, 1, 2 and back to 0.
        if (_pages.Length > 1 && JavaSystem.currentTimeMillisStatic() - _pageTimer > m_labelSwitchInterval)
        {
            ShowPage((_pageIndex + 1) % _pages.Length);
        }
    }

    private void SetEffectInfo(string text)
    {
        // Line breaks become spaces, which makes them places to cut. Each call starts again at the
        // first page, so calls less than two seconds apart keep the later pages from showing.
        _pages = Paginate(text.ReplaceLineEndings(" "), m_itemWidth, TextStyle.Strong.Size);
        ShowPage(0);
    }

    private void ShowPage(int index)
    {
        (_pageIndex, _pageTimer) = (index, JavaSystem.currentTimeMillisStatic());
        _effect?.Text = _pages.Length > 0 ? _pages[index] : "";
    }
}
