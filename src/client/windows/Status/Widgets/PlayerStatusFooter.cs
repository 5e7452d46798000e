using static yxMobile.PlayerStatusFooterIcon;

namespace yxMobile;

/// <summary>A strip with an icon for each page of a status, of which one is selected.</summary>
[Spare]
public sealed class PlayerStatusFooter
{
    /// <summary>By <see cref="FooterIndex"/>.</summary>
    private static readonly string[] s_glyphs = ["glyph_heart", "glyph_format-list-bulleted", "glyph_sword", "glyph_star-four-points", "glyph_account"];

    private readonly Flow _row;
    private readonly PlayerStatusFooterIcon[] m_list;

    public PlayerStatusFooter(Flow parent)
    {
        _row = parent.Row("StatusFooter");
        m_list = [.. Enum.GetValues<FooterIndex>().Select(index => new PlayerStatusFooterIcon(_row.IconButton($"{index}", s_glyphs[(int)index]), index))];
    }

    public bool disp
    {
        set => _row.SetShown(value);
    }

    public void setFooter(int footerIndex, Status status) => m_list.ElementAtOrDefault(footerIndex)?.status = status;

    /// <summary>Selecting an icon gives up the selection before it.</summary>
    public void updateStatus(int footerIndex, Status status)
    {
        foreach (PlayerStatusFooterIcon icon in m_list.Where(icon => status == Status.Select && icon.status == Status.Select))
        {
            icon.status = Status.Enable;
        }
        setFooter(footerIndex, status);
    }

    /// <returns>The nearest enabled icon left of the selected one, else that one itself.</returns>
    public int LeftIndex() => LastBeforeSelected(m_list) ?? (int)FooterIndex.Profile;

    public int RightIndex() => LastBeforeSelected(Enumerable.Reverse(m_list)) ?? (int)FooterIndex.Potential;

    /// <returns>Null when none is selected.</returns>
    private static int? LastBeforeSelected(IEnumerable<PlayerStatusFooterIcon> icons)
    {
        int? enabled = null;
        foreach (PlayerStatusFooterIcon icon in icons)
        {
            if (icon.status == Status.Select)
            {
                return enabled ?? icon.footerIndex;
            }
            enabled = icon.status == Status.Enable ? icon.footerIndex : enabled;
        }
        return null;
    }
}
