using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The open window: the boxes and the page of the chosen one; then the draw, its prizes, and the place where they wait.</summary>
public sealed partial class Gacha2WindowController : WindowBase_1
{
    public const string Path = "Gacha2/Gacha2Window";

    /// <summary>From row to row.</summary>
    public const int BANNER_HEIGHT = 122;

    private const int ListWidth = 420, CornerMargin = 40;

    private readonly FadingView m_topMenuWidget;
    private readonly ItemList<Gacha2Info> m_bannerList;
    private readonly List<Gacha2VrBannerSelect> m_itemList = [];
    private readonly Flow m_loadingInfo, m_skipCorner, m_objTouchScreen;
    private readonly MessageDialogController m_networking;
    private readonly Node m_popupRoot, _overScene;
    private FadingView? m_currentOpenWidget;
    private int _preloaded;

    private Gacha2WindowController(Node root)
    {
        root.GetOrAdd<Panel>();
        WindowFrame frame = root.Add("List").Window(Texts.GACHA2_TITLE, WindowSize.Large, "sign_gem");
        m_topMenuWidget = new(frame);
        frame.HasBack = true;
        frame.OnBack.Add(TapTopMenuBackPadButton);
        frame.OnClose.Add(TapExit);
        Flow purse = frame.Header.Row("Funds", Sizes.Small).On(Ground.Well).Padded(Sizes.Wide, Sizes.Small).Aligned(Pivot.Centre);
        m_myFundCurrencyIcon = purse.Icon("Currency", size: Sizes.LargeCoin).Node.Add<CurrencyIcon>();
        m_myFund = purse.Text("Amount", "0", TextStyle.Strong with { Weight = 900 });

        (Flow left, Flow detail) = frame.Body.ListAndDetail(listWidth: ListWidth);
        Flow pile = left.Pile("Boxes").Grow();
        m_bannerList = pile.List<Gacha2Info>("Banners", BuildRow, BANNER_HEIGHT - Sizes.RowGap);
        m_bannerList.Picked += _ => OnPickedRow();
        m_loadingInfo = pile.Column("Loading").Holding(Pivot.Centre).Aligned(Pivot.Centre);
        m_loadingInfo.Icon("Flame", "emblem", Sizes.Slot).Node.Add<WaitingFlame>();
        m_detailInfo = Gacha2Detail.Create(detail, this);

        frame.Footer.Hints((DisplayKeyCode.KEY_SELECT, Texts.HINT_CONFIRM), (DisplayKeyCode.KEY_CLEAR, Texts.HINT_BACK));
        m_importFTButton = frame.Footer.Button("Import", "");
        m_importFTButton.OnClick.Add(TapFTImport);
        m_buyFTButton = frame.Footer.Button("Buy", "");
        m_buyFTButton.OnClick.Add(TapBuyFT);

        m_storageWindow = new Gacha2StorageWindowController(root, this);
        _overScene = root.Add("OverScene");
        _overScene.Add<Panel>();
        _overScene.Add<FocusScope>();
        m_skipCorner = _overScene.Corner(Pivot.BottomRight, CornerMargin);
        m_skipCorner.Button("Skip", Texts.GACHA2_SKIP, icon: "glyph_chevron-right").OnClick.Add(TapSkip);
        m_objTouchScreen = _overScene.Corner(Pivot.Bottom, CornerMargin);
        m_objTouchScreen.Button("Continue", Texts.GACHA2_CONTINUE, ButtonKind.Yes).OnClick.Add(TapAnimeEnd);
        _overScene.Active = false;

        m_popupRoot = root.Add("Popups").Add<Panel>().Node;
        m_popupRoot.Add(new DepthStep { By = 0 });
        m_networking = new(root, "Networking");
    }

    public Gacha2Detail m_detailInfo { get; }

    public Gacha2StorageWindowController m_storageWindow { get; }

    public bool IsOpen { get; private set; }

    /// <summary>Dialogs of the window open below it.</summary>
    public Node PopupRoot => m_popupRoot;

    /// <summary>A draw fills the screen.</summary>
    public bool HidesField => m_state is State.Play or State.Result;

    private static Gacha2Window Layer => Game.m_gacha2Window;

    /// <summary>Keys are on the page of a box, not on the list.</summary>
    private bool IsPadActiveDetail => EventCamera.Scheme == Scheme.Controller && EventCamera.Hovered is { } focus && focus.IsBelow(m_detailInfo.Node);

    /// <summary>Null while it is scrolled out of sight.</summary>
    private Gacha2VrBannerSelect? m_selectedVrBanner => m_itemList.Find(row => row.IsLive && row.gachaInfo?.gachaId == m_selectedGachaInfo?.gachaId);

    private bool IsChoosing => m_state is State.LoadList or State.LoadDetail or State.Top;

    public void Init()
    {
        m_objTouchScreen.SetShown(false);
        m_skipCorner.SetShown(false);
        m_loadingInfo.SetShown(true);
        UpdateMyFundLabel();
        m_importFTButton.SetShown(false);
        m_buyFTButton.SetShown(false);
        OpenWidget(m_topMenuWidget);
        m_bannerList.Show([]);
        IsOpen = true;
        ChangeState(State.LoadList);
    }

    /// <summary>Ends the window's logic too.</summary>
    public override void Close()
    {
        if (IsOpen)
        {
            IsOpen = false;
            CloseAnimeEffect();
            base.Close();
            Layer.closeLayer();
        }
    }

    public void OpenWidget(FadingView widget)
    {
        if (m_currentOpenWidget != widget)
        {
            m_currentOpenWidget?.Hide();
            widget.Show();
            m_currentOpenWidget = widget;
        }
    }

    /// <summary>Call when the page of a box has been filled. While a dialog lies over it, it gets the focus afterwards.</summary>
    /// <param name="currentKey">Where keys go on; null for the first draw that the player can pay.</param>
    public void SetFocusDetail(Node? currentKey) => m_topMenuWidget.Window.Focus.First = currentKey ?? m_detailInfo.DefaultFocus;

    /// <param name="forServer">Ends with an error when the game's server does not answer; who waits for something else ends it.</param>
    public void OpenNetworking(bool forServer = true)
    {
        m_networking.OpenDialog(Texts.MES_INDEX_SP_30506, "", isCommunicate: true, callback: null);
        if (forServer)
        {
            AwaitServer();
        }
    }

    public void CloseNetworking()
    {
        m_networking.Close();
        _wait.End();
    }

    public void TapTopMenuBack()
    {
        if (IsChoosing && !m_detailInfo.IsOpenConfirmDialog)
        {
            Layer.SetReturnMenu(true);
            ChangeState(State.Exit);
        }
        else if (m_state == State.TempStorage && m_storageWindow.CanLeave)
        {
            CloseStorageWindow();
        }
    }

    /// <summary>Keys go from the page of a box to the list first, and only then out.</summary>
    public void TapTopMenuBackPadButton()
    {
        if (IsChoosing && !m_detailInfo.IsOpenConfirmDialog && m_bannerList.Chosen >= 0 && IsPadActiveDetail)
        {
            m_bannerList.GiveKeys(m_bannerList.Chosen);
        }
        else
        {
            TapTopMenuBack();
        }
    }

    public void TapExit() => ChangeState(State.Exit);

    public bool keyEventProceed(MultiKeyInput keys)
    {
        if (IsOpen && m_state == State.Play && keys.repeatCheckKey(DisplayKeyCode.KEY_MENU))
        {
            TapAnimeEnd();
        }
        else if (IsOpen && m_state == State.TempStorage)
        {
            m_storageWindow.keyEventProceed(keys);
        }

        return true;
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new Gacha2WindowController(root)));

    protected override void Frame()
    {
        m_storageWindow.Proceed();
        if (m_state == State.Top)
        {
            Gacha2AnimeController.Preload(ref _preloaded);
        }
    }

    /// <summary>Also when the interface is taken down under it, the field must be seen again.</summary>
    protected override void Destroyed()
    {
        _wait.End();
        m_storageWindow.EndWait();
        CloseAnimeEffect();
    }
}
