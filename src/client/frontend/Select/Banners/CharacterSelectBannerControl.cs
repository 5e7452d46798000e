namespace yxMobile;

/// <summary>One of the news at a time; the next follows by itself. It shows only when all pictures are there.</summary>
public sealed class CharacterSelectBannerControl : BaseFrameBehaviour
{
    public const int Width = 318, Height = 189;

    private const int Inside = 12, DotsY = 24 - Height / 2;

    /// <summary>Seconds that each stays.</summary>
    private const float Stays = 5;

    /// <summary>The system's browser opens what stands behind it.</summary>
    private const string kBrowserScheme = "browser:";

    private readonly GameDataSet? m_iGDS = Services.Find<GameDataSet>(INSTANCEID.GAMEDATASET);
    private Picture? _picture;
    private float m_elapsedTime;
    private int _present;

    private CharacterSelectBannerInfo? Info => m_iGDS?.m_chrSelBannerInfo;

    public override bool CheckFocus() => true;

    public void ClickBunner()
    {
        if (Info?.getBannerList().ElementAtOrDefault(_present) is not { m_linkUrl: { Length: > 0 } link } banner)
        {
            return;
        }
        OpenWebUtil.OpenNewTab(link.StartsWith(kBrowserScheme, StringComparison.Ordinal) ? link.Replace(kBrowserScheme, "")
            : Util.addUrlParam(link, $"banner_id={banner.m_bannerId}&connect_app_id={AppInfo.appId}"));
    }

    protected override void Started()
    {
        foreach (CharacterSelectBannerInfo.BannerData banner in Info?.getBannerList() ?? [])
        {
            Info!.loadResource(banner);
        }
    }

    protected override void Frame()
    {
        if (Info is not { } info || info.getBannerList().Count == 0)
        {
            return;
        }
        if (_picture is null)
        {
            if (info.isLoadedAllResources())
            {
                makeBannerContents();
            }
            return;
        }
        m_elapsedTime += FrameTime.RealDelta;
        if (m_elapsedTime >= Stays && info.getBannerList().Count > 1)
        {
            Show((_present + 1) % info.getBannerList().Count);
        }
    }

    private void makeBannerContents()
    {
        Node.InkPanel(Width, Height).Click(ClickBunner);
        Node.Steered();
        _picture = Node.Add("Picture").Picture(null, 2);
        _picture.SetSize(Width - 2 * Inside, Height - 2 * Inside);
        Show(0);
    }

    private void Show(int index)
    {
        (_present, m_elapsedTime) = (index, 0);
        IReadOnlyList<CharacterSelectBannerInfo.BannerData> all = Info!.getBannerList();
        _picture!.Texture = Info.getBannerImage(all[index].m_bannerId);
        Scene.Destroy(Node.Child("Dots"));
        if (all.Count > 1)
        {
            Node.Dots("Dots", all.Count, index, -19 * (all.Count - 1) / 2f, DotsY, 3);
        }
    }
}
