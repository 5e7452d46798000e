using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Packs of points for real money, and ads that pay points. One page for each kind of points, and one for the ads.</summary>
public sealed partial class PurchaseWindow : WindowView
{
    public const string Path = "prefabs/orvLUMO/Purchase/PurchaseWindow";

    private const int PacksInRow = 3, MoneyIcon = 28, AbovePages = 20;

    private readonly Flow m_miniKxGrid, m_korbGrid;
    private readonly Component m_screenMask, m_terms01Obj, m_terms02Obj;
    private readonly PurchaseTabWindow m_tabWindow;
    private readonly Label m_miniKxPointLabel, m_miniKorbPointLabel;

    /// <summary>By the id of the product, in the server's order.</summary>
    private readonly Dictionary<string, ProductData> m_productList = [];

    /// <summary>Gets the focus back when the keys are given to the window again.</summary>
    private ZQUIKeyNavigation? m_lastKeyNavigation;

    private PurchaseWindow(Node root) : base(root.Window(Texts.POINTS_TITLE, WindowSize.Large, "sign_shop"))
    {
        m_miniKxPointLabel = AddBalance(UIUtility.CurrencyType.MKX_POINT_PAID);
        m_miniKorbPointLabel = AddBalance(UIUtility.CurrencyType.MKORB_POINT_TOTAL);

        Flow tabs = Window.Body.Row("TabRow"), pages = Window.Body.Pile("Pages").Grow().Holding(Pivot.Centre);
        ScrollColumn kx = pages.ScrollColumn("KxPage"), korb = pages.ScrollColumn("KorbPage");
        m_adTop = pages.ScrollColumn("AdPage");
        m_miniKxGrid = kx.Content.Grid(PacksInRow, "Packs", Sizes.Base);
        m_korbGrid = korb.Content.Grid(PacksInRow, "Packs", Sizes.Base);
        m_adGrid = m_adTop.Content;
        string[] names = [Texts.POINTS_KX, Texts.POINTS_KORB, Texts.POINTS_ADS];
        ArrowTabButton[] buttons = tabs.ArrowTabs("Tabs", names, [kx.Node, korb.Node, m_adTop.Node]);
        m_adButton = buttons[^1];
        m_tabWindow = tabs.Node.Add(new PurchaseTabWindow { m_tabButtons = buttons });
        m_screenMask = pages.Put(pages.Node.Waiting(depth: pages.Depth));

        Window.Footer.Hints([.. TabKeys.Hints(Texts.HINT_TABS), (DisplayKeyCode.KEY_SELECT, Texts.HINT_CONFIRM),
            (DisplayKeyCode.KEY_CLEAR, Texts.MES_INDEX_COMMON_CLOSE_STR)]);
        m_terms01Obj = AddTerms("Terms01", Texts.POINTS_TERMS_1, OnClickTerms01);
        m_terms02Obj = AddTerms("Terms02", Texts.POINTS_TERMS_2, OnClickTerms02);

        (m_dialogWindow, WindowFrame dialog) = Popups.Standing(root, "Dialog", AbovePages, "glyph_cart", ButtonKind.Plain);
        BuildDialog(dialog);
        m_popupRoot = DepthStep.Layer(root, "Popups", AbovePages);
        m_touchMask = m_popupRoot.Add("TouchMask");
        m_touchMask.Dimmer();
        m_communicationIcon = m_popupRoot.Waiting().Node;
        m_touchMask.Active = m_communicationIcon.Active = false;
    }

    /// <summary>The player leaves; true for the menu.</summary>
    public event Action<bool>? Closed;

    /// <summary>Asks for what is sold. Until it has come there is nothing to do here.</summary>
    public void initialize()
    {
        Window.OnBack.Set(OnClickBack);
        Window.OnClose.Set(OnClickClose);
        m_productList.Clear();
        bool hasTerms = BootOption.m_appliLanguage == "ja";
        m_terms01Obj.SetShown(hasTerms);
        m_terms02Obj.SetShown(hasTerms);
        ShowPages(false);
        SetMyPoint();
        Requests.clientBillingShopItemListRequest();
        EnableFocus(false);
    }

    public void OnClickClose()
    {
        if (!m_touchMask.Active)
        {
            Close();
        }
    }

    public void Close() => Closed?.Invoke(false);

    public void OnClickBack()
    {
        if (!m_touchMask.Active)
        {
            Closed?.Invoke(true);
        }
    }

    public void OnClickTerms01() => OpenTerms(ORV_url.ACCESS_INDEX.PURCHASE_WEB_TERMS01);

    public void OnClickTerms02() => OpenTerms(ORV_url.ACCESS_INDEX.PURCHASE_WEB_TERMS02);

    /// <summary>Shows how many points the player has, free and paid ones together.</summary>
    public void SetMyPoint()
    {
        PlayerDataSet me = Game.m_myStatus;
        m_miniKxPointLabel.Text = UIUtility.GetNumberInsertCommma(me.m_miniKxPoint.total);
        m_miniKorbPointLabel.Text = UIUtility.GetNumberInsertCommma(me.miniKorbPoint.total);
    }

    /// <summary>Lets keys and pads into the window, or keeps them out. Its dialogs are always open to them.</summary>
    public void EnableFocus(bool enable)
    {
        List<ZQUIKeyNavigation> controls = [];
        Window.Body.Node.CollectBelow(controls, inactiveToo: true);
        Window.Footer.Node.CollectBelow(controls, inactiveToo: true);
        foreach (ZQUIKeyNavigation control in controls)
        {
            control.Enabled = enable;
        }
        if (enable)
        {
            PopCurrentKeyNavigation();
        }
    }

    public ZQUIKeyNavigation? PopCurrentKeyNavigation()
    {
        if (m_lastKeyNavigation.Live())
        {
            m_lastKeyNavigation.SetFocus();
        }
        return m_lastKeyNavigation;
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new PurchaseWindow(root)));

    private static void OpenTerms(ORV_url.ACCESS_INDEX page) =>
        Game.openWebString(ORV_url.getAccessWithLanguage(page, BootOption.m_appliLanguage));

    private Label AddBalance(UIUtility.CurrencyType currency)
    {
        Window.Header.Icon($"{currency}", size: MoneyIcon).Node.Add(new CurrencyIcon { currencyType = currency });
        return Window.Header.Text($"{currency}Points", tone: Tone.Title);
    }

    private Button AddTerms(string name, string text, Action click)
    {
        Button button = Window.Footer.Button(name, text, height: Sizes.SmallButton);
        button.OnClick.Add(click);
        return button;
    }

    /// <param name="show">False while the list is on its way.</param>
    private void ShowPages(bool show)
    {
        m_screenMask.SetShown(!show);
        m_tabWindow.SetShown(show);
        if (show)
        {
            m_tabWindow.ChangeTab(m_tabWindow.m_activeTabIdx);
            Window.Focus.First = m_tabWindow.m_tabButtons[m_tabWindow.m_activeTabIdx].Node; // meanwhile only the way out had the keys
        }
        else
        {
            Array.ForEach(m_tabWindow.m_tabButtons, static tab => tab.Close());
        }
    }
}
