namespace yxMobile;

/// <summary>One slot of the shortcut dialog, with its number below it.</summary>
public sealed class ShortcutRegistIcon2
{
    private readonly Label m_num;
    private readonly DownloadEmoteIcon m_emoteIcon;

    public ShortcutRegistIcon2(Flow row, int index)
    {
        Flow column = row.Column($"Place{index}", Sizes.Hair);
        Index = index;
        Slot = column.Slot($"Slot{index}");
        m_num = column.Text("Number", style: TextStyle.Small, tone: Tone.Second).Aligned(Pivot.Centre);
        m_emoteIcon = DownloadEmoteIcon.Create(Slot.Node, Slot.Icon.Width, Slot.Icon.Depth);
    }

    public int Index { get; }

    public ItemSlot Slot { get; }

    /// <param name="page">From 1.</param>
    public void setIcon(string spriteName, int page)
    {
        m_emoteIcon.Node.Active = false;
        Slot.Show(spriteName);
        m_num.Text = $"{page}-{Index}"; // as on the bar: the digit that fires it
    }

    public void setEmoteIcon(int emoteId, int page)
    {
        setIcon("", page);
        m_emoteIcon.Node.Active = true;
        m_emoteIcon.SetEmoteId(emoteId, force: false);
    }
}
