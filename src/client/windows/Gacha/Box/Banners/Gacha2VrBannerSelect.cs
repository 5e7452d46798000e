namespace yxMobile;

/// <summary>A row of the list of boxes. The list's rows are clicked and steered by the kit.</summary>
public sealed class Gacha2VrBannerSelect
{
    private const int Width = 392, Height = 108;

    private readonly Flow _row;
    private readonly Gacha2Banner m_banner;

    public Gacha2VrBannerSelect(Flow row)
    {
        _row = row.Padded(Sizes.Hair, Sizes.Hair);
        m_banner = new(row, Width, Height);
        m_banner.FillRow();
    }

    public bool IsLive => _row.Live();

    /// <summary>Null before it was filled.</summary>
    public Gacha2Info? gachaInfo { get; private set; }

    public void Init(Gacha2Info info)
    {
        bool isOther = gachaInfo?.gachaId != info.gachaId;
        gachaInfo = info;
        if (isOther)
        {
            m_banner.SetGachaBannerInfo(Gacha2Banner.BannerType.List, info);
        }
    }

    /// <summary>More is known of the same box.</summary>
    public void UpdateGachaInfo(Gacha2Info info) => gachaInfo = info;
}
