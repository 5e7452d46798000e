namespace yxMobile;

/// <summary>One picture of the strip.</summary>
[Spare]
public sealed class GachaBannerElement : Behaviour
{
    private const int Width = 128, Height = 56;

    /// <summary>Counted from 1.</summary>
    public int m_index;

    /// <summary>The character that wears what the picture shows.</summary>
    public int m_id;

    public required GachaBannerControl Banner { get; init; }

    public required GachaPopupBannerList m_popupBannerList { get; init; }

    public static GachaBannerElement Create(GachaPopupBannerList list, int index, int id)
    {
        GachaBannerControl banner = GachaBannerControl.Create(list.Strip, "PopupBanner", Width, Height, loaded: list.OnUpdateTexture);
        banner.m_uiTexture.Clickable();
        return banner.Node.Add(new GachaBannerElement { m_index = index, m_id = id, Banner = banner, m_popupBannerList = list });
    }

    /// <summary>The touched picture calls it by name.</summary>
    public void OnClick() => m_popupBannerList.OnListClick(this);
}
