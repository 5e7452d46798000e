namespace yxMobile;

/// <summary>A strip of news pictures, one at a time. It can be dragged, and turns to the next by itself.</summary>
public sealed class CharacterSelectBannerControl : BaseFrameBehaviour
{
    public const int Width = 318;

    private const int BANNER_SPACE = 272, BANNER_ORDER_SPACE = 30;
    private const int Height = 196, CellWidth = 264, CellHeight = 148, CellY = 10, DotsY = -78, DotSize = 12, ArrowSize = 24, Depth = 3;

    /// <summary>Seconds that each stays.</summary>
    private const float Stays = 5;

    /// <summary>The system's browser opens what stands behind it.</summary>
    private const string kBrowserScheme = "browser:";

    private const int BrowserJumpId = 1000030;

    private readonly List<BannerContentItem> m_bannerList = [];
    private readonly List<Sprite> m_orderList = [];
    private readonly ScrollView m_scrollView;
    private readonly CentreSnap _pages;
    private readonly Node m_cursorRoot, m_jumpPadBtnParent;
    private float m_elapsedTime;
    private bool m_isMoving;
    private int _centred;

    private CharacterSelectBannerControl(Flow frame, BaseFrameBehaviour screen)
    {
        Panel window = frame.Node.Add("Scroll").Panel(1).At(0, CellY, CellWidth, CellHeight);
        window.Clips = true;
        m_scrollView = window.Node.Add(new ScrollView { Moves = Axes.Horizontal });
        _pages = window.Node.Add("Contents").Add(new CentreSnap { OnCentre = OnCenter });
        _pages.OnFinished.Add(OnFinished);
        m_scrollView.OnDragStart.Add(OnDragStarted);

        m_cursorRoot = frame.Node.Add("Cursors");
        Arrow("glyph_chevron-left", -1).Touch().Node.Add(new Listener { OnClick = LeftCursor });
        Arrow("glyph_chevron-right", 1).Touch().Node.Add(new Listener { OnClick = RightCursor });
        m_cursorRoot.OnKey(screen, LeftCursor, DisplayKeyCode.KEY_Q, DisplayKeyCode.PAD_L1);
        m_cursorRoot.OnKey(screen, RightCursor, DisplayKeyCode.KEY_E, DisplayKeyCode.PAD_R1);
        frame.Node.OnKey(screen, ClickBunner, DisplayKeyCode.PAD_WEST);
        m_jumpPadBtnParent = frame.Node.Add("PadKey", CellWidth / 2 - ArrowSize, DotsY);
        m_jumpPadBtnParent.Add("Sign").Sprite("", Depth).At(0, 0, ArrowSize, ArrowSize).Node
            .Add(new GPadBtnBadge { m_iconKeyCode = DisplayKeyCode.PAD_WEST });
        frame.Clickable().OnClick.Add(ClickBunner);
    }

    public static CharacterSelectBannerControl AddTo(Flow parent, BaseFrameBehaviour screen)
    {
        Flow frame = parent.Column("Banners").On(Ground.Ink).Wide(Width).High(Height);
        return frame.Node.Add(new CharacterSelectBannerControl(frame, screen));
    }

    /// <returns>Where the first of so many dots stands.</returns>
    public static float getOrderOffsetPosition(int count) => -BANNER_ORDER_SPACE * (count - 1) / 2f;

    public override bool CheckFocus() => true;

    public void makeBannerContents()
    {
        CharacterSelectBannerInfo info = Game.m_chrSelBannerInfo;
        int count = info.getBannerList().Count;
        foreach ((int i, CharacterSelectBannerInfo.BannerData banner) in info.getBannerList().Index())
        {
            Node cell = _pages.Node.Add($"Banner{i}");
            cell.Picture(info.getBannerImage(banner.m_bannerId), Depth).At(BANNER_SPACE * i, 0, CellWidth, CellHeight).Touch();
            cell.Add(new Listener { OnClick = () => OnClickBanner(banner.m_bannerId) });
            cell.Add(new DragForward { ScrollView = m_scrollView });
            m_bannerList.Add(cell.Add(new BannerContentItem { bannerId = banner.m_bannerId }));
            Sprite dot = Node.Add("Dot").Sprite(i == 0 ? PageDots.On : PageDots.Off, Depth);
            m_orderList.Add(dot.At(getOrderOffsetPosition(count) + BANNER_ORDER_SPACE * i, DotsY, DotSize, DotSize));
            dot.Node.Active = count > 1;
        }
        m_cursorRoot.Active = m_scrollView.Enabled = count > 1;
    }

    public void OnClickBanner(int bannerId)
    {
        if (m_isMoving || !Game.m_chrSelBannerInfo.getBanner(bannerId, out CharacterSelectBannerInfo.BannerData banner) || banner.m_linkUrl.Length == 0)
        {
            return;
        }
        if (banner.m_linkUrl.StartsWith(kBrowserScheme, StringComparison.Ordinal))
        {
            OpenWebUtil.OpenNewTab(banner.m_linkUrl.Replace(kBrowserScheme, ""));
            return;
        }
        string address = Util.addUrlParam(banner.m_linkUrl, $"banner_id={bannerId}&connect_app_id={AppInfo.appId}");
        JavaNativeInterface.closePopup();
        JavaNativeInterface.startBrowserURL(address, BrowserJumpId, Game.getMyMaxCharacterLevel());
        Game.setResumePhase(GameDataSet.ResumePhase.OPEN_WEB, force: false);
    }

    /// <summary>Opens the banner in the middle.</summary>
    public void ClickBunner()
    {
        if (m_bannerList.Count > 0)
        {
            OnClickBanner(m_bannerList[_centred].bannerId);
        }
    }

    public void LeftCursor() => ScrollBanner(-1);

    public void RightCursor() => ScrollBanner(1);

    /// <summary>After the last comes the first.</summary>
    public void ScrollBanner(int dir)
    {
        if (m_bannerList.Count < 2)
        {
            return;
        }
        m_isMoving = true;
        _pages.CentreOn(m_bannerList[(_centred + (dir >= 1 ? 1 : m_bannerList.Count - 1)) % m_bannerList.Count].Node);
    }

    protected override void Frame()
    {
        m_jumpPadBtnParent.Active = RawInput.UsesPad;
        if (!m_isMoving && m_bannerList.Count > 1 && (m_elapsedTime += FrameTime.RealDelta) >= Stays)
        {
            ScrollBanner(1);
        }
    }

    private void OnDragStarted() => m_isMoving = true;

    private void OnCenter(Node target)
    {
        _centred = target.Index;
        for (int i = 0; i < m_orderList.Count; i++)
        {
            m_orderList[i].SpriteName = i == _centred ? PageDots.On : PageDots.Off;
        }
    }

    /// <summary>The pad's key pulses, to say that it opens the new picture.</summary>
    private void OnFinished()
    {
        const float Shrunk = 0.85f, Seconds = 0.2f;
        (m_isMoving, m_elapsedTime) = (false, 0);
        m_jumpPadBtnParent.LocalScale = new(Shrunk, Shrunk, 1);
        ScaleTween.Begin(m_jumpPadBtnParent, Seconds, Vector3.One);
    }

    private Sprite Arrow(string sprite, int side) =>
        m_cursorRoot.Add("Arrow").Sprite(sprite, Depth).At(side * (CellWidth + ArrowSize - 4) / 2, CellY, ArrowSize, ArrowSize);
}
