/*
 * Fills one row of the filter list from a FilterData. The constructor builds the check mark,
 * indent, label and badge once, and Show is handed to the list to write a row's data into them, so
 * it must set every varying part again each time.
 */
namespace yxMobile;

/// <summary>One row of the filter. A partner's row is indented and written smaller.</summary>
public sealed class MainScreen_MessageFilterText
{
    private const int FONTSIZE_DEFAULT = 18, FONTSIZE_FRIEND = 14, SignSize = 20;

    private readonly MainScreen_MessageFilter _filter;
    private readonly Sprite m_selectedFrame;
    private readonly Label m_Count;
    private readonly Flow _indent;

    internal MainScreen_MessageFilterText(Flow row, MainScreen_MessageFilter filter)
    {
        _filter = filter;
        row.Padded(Sizes.Small, 0).Gap = new(Sizes.Hair);
        m_selectedFrame = row.Glyph("Selected", "glyph_check", Tone.Title, SignSize);
        _indent = row.Row("Indent").Wide(Sizes.Base);
        Label = row.Text("Text", style: TextStyle.Strong with { Line = TextStyle.Strong.Size + Sizes.Hair }).Grow();
        m_Count = row.Badge("Count", "", Tones.Danger);
    }

    public Label Label { get; }

    public void SetText(string text, Colour color) => (Label.Text, Label.Colour) = (text, color);

    public void SetSize(bool isChild)
    {
        _indent.SetShown(isChild);
        Label.FontSize = isChild ? FONTSIZE_FRIEND : FONTSIZE_DEFAULT;
    }

    public void SetCount(int count) => MainScreen_LeftLogChat.ShowCount(m_Count, count);

    /// <summary>
    /// Only the alpha changes: the check mark stays active, while the indent is shown or hidden.
    /// </summary>
    public void ShowSelectedFrame(bool show) => m_selectedFrame.Alpha = show ? 1 : 0;

    internal void Show(MainScreen_MessageFilter.FilterData row)
    {
        // The count of the channel row is looked up under KeyOf(0), whatever key the row has; the
        // selection below still compares the row's own key.
        string key = row.m_msgType == CMessageWindow.MESSAGETYPE_CHANNEL ? CMessageWindow.KeyOf(0) : row.m_key;
        SetText(row.m_text, row.m_color);
        SetSize(isChild: row is { m_msgType: CMessageWindow.MESSAGETYPE_TELL, m_key.Length: > 0 });
        SetCount(Game.m_MessageWindow.getUnreadMessageNum(row.m_msgType, key));
        ShowSelectedFrame(_filter.IsSelected(row));
    }
}
