namespace yxMobile;

/// <summary>A strip of pictures that show prizes, and the one that was chosen in large.</summary>
[Spare]
public sealed class GachaPopupBannerList : Behaviour
{
    private const int CurrentWidth = 420, CurrentHeight = 184;

    /// <summary>Fills the strip.</summary>
    public required DressUpGachaControl m_owner { get; init; }

    public required Picture m_gachaCurrentBannerTex { get; init; }

    public required Flow Strip { get; init; }

    public static GachaPopupBannerList Create(Flow flow, DressUpGachaControl window)
    {
        Flow column = flow.Column("PopupBannerList", Sizes.Small);
        Picture current = column.Picture("Current", null, CurrentWidth, CurrentHeight);
        Flow strip = column.Row("Strip", Sizes.Small);
        current.Clickable().OnClick.Add(() => strip.SetShown(!strip.Node.Active));
        return column.Node.Add(new GachaPopupBannerList { m_gachaCurrentBannerTex = current, Strip = strip, m_owner = window });
    }

    public void OnListClick(GachaBannerElement element) => m_gachaCurrentBannerTex.Texture = element.Banner.Shown;

    /// <summary>A picture of the strip has come; the first is shown in large.</summary>
    public void OnUpdateTexture(GachaBannerControl banner)
    {
        if (banner.Node.Get<GachaBannerElement>()?.m_index == 1)
        {
            m_gachaCurrentBannerTex.Texture = banner.Shown;
        }
    }

    protected override void TurnedOn() => m_owner.OnEnablePopupBannerList(this);
}
