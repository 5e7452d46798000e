namespace yxMobile;

/// <summary>A strip of pictures that show prizes, and the one that was chosen in large.</summary>
[Spare]
public sealed class GachaPopupBannerList : Behaviour
{
    private const int CurrentWidth = 420, CurrentHeight = 184;

    /// <summary>Hears "OnEnablePopupBannerList" and "OnPopupBannerClick".</summary>
    public Node? m_owner;

    public required Picture m_gachaCurrentBannerTex { get; init; }

    public required Flow Strip { get; init; }

    public static GachaPopupBannerList Create(Flow flow, Node? owner)
    {
        Flow column = flow.Column("PopupBannerList", Sizes.Small);
        Picture current = column.Picture("Current", null, CurrentWidth, CurrentHeight);
        Flow strip = column.Row("Strip", Sizes.Small);
        current.Clickable().OnClick.Add(() => strip.SetShown(!strip.Node.Active));
        return column.Node.Add(new GachaPopupBannerList { m_gachaCurrentBannerTex = current, Strip = strip, m_owner = owner });
    }

    public void OnListClick(GachaBannerElement element)
    {
        m_gachaCurrentBannerTex.Texture = element.Banner.Shown;
        m_owner?.Tell("OnPopupBannerClick", element.m_id);
    }

    /// <summary>A picture of the strip has come; the first is shown in large.</summary>
    public void OnUpdateTexture(GachaBannerControl banner)
    {
        if (banner.Node.Get<GachaBannerElement>()?.m_index == 1)
        {
            m_gachaCurrentBannerTex.Texture = banner.Shown;
        }
    }

    protected override void TurnedOn() => m_owner?.Tell("OnEnablePopupBannerList", this);
}
