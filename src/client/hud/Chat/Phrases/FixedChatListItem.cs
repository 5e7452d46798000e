namespace yxMobile;

/// <summary>A row of the fixed-phrase window: a category, a phrase or a target.</summary>
public sealed class FixedChatListItem
{
    private readonly Flow _row;
    private readonly Label m_title;
    private readonly Sprite _leadsOn;

    internal FixedChatListItem(Flow row)
    {
        _row = row;
        m_title = row.Text("Title").Grow();
        m_title.UseCodes = false;
        _leadsOn = row.Glyph("LeadsOn", "glyph_chevron-right", Tone.Second);
    }

    internal void Show(Entry entry)
    {
        m_title.Text = entry.Title;
        m_title.Toned(entry.Choose is null ? Tone.Disabled : Tone.Main);
        _leadsOn.SetShown(entry is { LeadsOn: true, Choose: not null });
        _row.Node.Get<Button>()!.IsEnabled = entry.Choose is not null;
    }

    /// <param name="Choose">Null for a row that is greyed.</param>
    /// <param name="LeadsOn">Another list follows it.</param>
    internal sealed record Entry(string Title, Action? Choose, bool LeadsOn = false);
}
