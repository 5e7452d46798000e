/*
 * Builds the window and joins its parts: the header, the category tabs, a pile with the list and
 * the page of details, and a footer with the sale button. setActiveItemList and setActiveItemInfo
 * switch between the two pages. Popups lie under a root of their own, and while one is active the
 * window's CheckFocus gives false. Register makes the template known under Path, which
 * CreateWindow uses to open it.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>
/// The older view of the bag: tabs, a list with check boxes for selling many things at once, and a page of details. It does little by itself:
/// its owner fills it, and hears of every action through <see cref="listener"/>.
/// </summary>
public sealed partial class ItemWindowControl : WindowView
{
    public const string Path = "Item/ItemWindow";

    private const int ItemShortcut = 1;
    private const float PreviewScale = 0.85f;

    private readonly Flow m_itemListObj, m_itemInfoObj;
    private readonly Button m_sellButton;
    private readonly Node m_popupRoot, m_overlayRoot;
    private readonly WaitingFlame m_loadingObj;
    /// <summary>
    /// The row whose number is being asked for; OnClickCheckBox writes it and numSelectFinished
    /// reads it.
    /// </summary>
    private long m_selectItemId;

    private ItemWindowControl(Node root) : base(root.Window(Texts.BAG_TITLE, WindowSize.Large, "sign_bag"))
    {
        // Only popups belong under this root, since isPopupWindowOpen takes each active child for
        // an open one. The character's preview therefore lies under the other root.
        m_popupRoot = root.Add("Popups");
        m_overlayRoot = root.Add("Overlay");
        m_itemHeaderControl = new(Window.Header);
        m_itemFooterControl = new(Window.Body.Row("Categories", Sizes.Small).Holding(Pivot.Left));
        ItemFilterControl.Create(m_popupRoot);
        Flow pages = Window.Body.Pile("Pages").Grow();
        m_itemListObj = pages.Column("ListPage").Grow();
        m_vrItemListControl = new(m_itemListObj, this);
        m_itemInfoObj = pages.Column("InfoPage").On(Ground.Well).Padded(Sizes.Group, Sizes.Wide).Grow();
        m_itemInfoControl = m_itemInfoObj.Node.Add(new ItemInfoControl(m_itemInfoObj, this));
        m_loadingObj = Window.Footer.Put(Window.Footer.Node.Waiting(depth: Window.Footer.Depth));
        m_sellButton = Window.Footer.Button("Sell", Texts.ITEM_SELL, ButtonKind.Reward);
        m_sellButton.OnClick.Add(OnClickSell);
        Window.OnBack.Add(OnClickBack);
        Window.OnClose.Add(OnClickClose);

        m_charaRenderWindow = CharaRenderWindow.Create(m_overlayRoot, CharaRenderWindow.ZoomType.Default);
        setLoading = dispSellButton = false;
        setActiveItemList();
    }

    public VrItemListControl m_vrItemListControl { get; }

    public ItemHeaderControl m_itemHeaderControl { get; }

    public ItemFooterControl m_itemFooterControl { get; }

    public ItemInfoControl m_itemInfoControl { get; }

    /// <summary>
    /// Made at the first reading and kept, as are the other popups below. Started reads this one,
    /// so it exists from then on.
    /// </summary>
    public ShortcutRegistWindow m_shortcutRegistWindow => field ??= OpenPopup<ShortcutRegistWindow>(ShortcutRegistWindow.Path);

    public NumSelectWindow m_numSelectWindow => field ??= OpenPopup<NumSelectWindow>(NumSelectWindow.Path);

    public DialogWindow m_dialogWindow => field ??= OpenPopup<DialogWindow>(DialogWindow.Path);

    public DialogScrollWindow m_dialogScrollWindow => field ??= OpenPopup<DialogScrollWindow>(DialogScrollWindow.Path);

    public CharaRenderWindow m_charaRenderWindow { get; }

    public bool setLoading
    {
        set => m_loadingObj.SetShown(value);
    }

    public bool dispSellButton
    {
        set => m_sellButton.SetShown(value);
    }

    public bool isPopupWindowOpen => m_popupRoot.Children.Any(static popup => popup.Active);

    /// <summary>
    /// Reading this can create the dialogs. The second is touched only when the first isn't open.
    /// </summary>
    public bool isOpenMessageDialog => m_dialogWindow.IsOpen || m_dialogScrollWindow.IsOpen;

    [Spare]
    public static ItemWindowControl? CreateWindow() =>
        ZQUITools.OpenPrefab(null, Template.Find(Path), addDepth: Sizes.WindowDepth)?.Get<ItemWindowControl>();

    public override bool CheckFocus() => !isPopupWindowOpen;

    public void setActiveItemList()
    {
        // Read before the list is shown: only a return from the page of details resumes the key
        // navigation, and a call with the list already in view leaves it alone.
        bool returns = !m_itemListObj.Node.Active;
        m_itemListObj.SetShown(true);
        m_itemInfoObj.SetShown(false);
        m_charaRenderWindow.dispEnable = false;
        if (returns)
        {
            m_vrItemListControl.ResumeFocusKeyNavigation();
        }
    }

    [Spare]
    public void setActiveItemInfo()
    {
        m_itemListObj.SetShown(false);
        m_itemInfoObj.SetShown(true);
        // Follows the switch of pages, because the preview is laid over a node of the page that
        // has just been shown.
        charaRenderPosition();
    }

    /// <param name="switchNo">The palette to show; -1 for the one in use.</param>
    [Spare]
    public void openShortcutRegistWindow(int switchNo, int registId, string title) =>
        m_shortcutRegistWindow.init(ItemShortcut, switchNo, registId, Texts.ITEM_SHORTCUT_HELP, title);

    /// <summary>Lays the preview over its room on the page of details.</summary>
    [Spare]
    public void charaRenderPosition() =>
        m_charaRenderWindow.setPostion(m_itemInfoControl.PreviewRoom.Node, ItemInfoControl.PreviewWidth - Sizes.SmallButton, 0);

    public void release()
    {
        // Goes through a copy, as destroying a popup can change the children while the loop runs.
        foreach (Node popup in m_popupRoot.Children.ToArray())
        {
            Scene.Destroy(popup);
        }

        m_vrItemListControl.release();
        m_charaRenderWindow.release();
    }

    /// <summary>
    /// Runs when the module is initialised, before its other code needs the template, so nobody has
    /// to call it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new ItemWindowControl(root)));

    protected override void Started()
    {
        m_charaRenderWindow.initialize(defaultDistance: 0, onChangedZoom: null);
        m_charaRenderWindow.SetFocusCheckFrame(this);
        m_charaRenderWindow.Node.LocalScale = new(PreviewScale);
        // Goes to the window's own forwarding method, so an owner set later still hears of a
        // finished registration.
        m_shortcutRegistWindow.finishedFunc = OnClickRegistFinished;
        m_shortcutRegistWindow.onClosed = m_vrItemListControl.ResumeFocusKeyNavigation;
    }

    protected override void Destroyed() => m_charaRenderWindow.release();

    private T OpenPopup<T>(string path) where T : Component
    {
        // The path must be registered and its template must hold a T, for neither result is
        // tested.
        Node popup = ZQUITools.OpenPrefab(m_popupRoot, Template.Find(path), addDepth: Sizes.WindowDepth)!;
        // Switched off at once, so that merely creating a popup doesn't count as an open one.
        // Whoever uses it shows it.
        popup.Active = false;
        return popup.Get<T>()!;
    }
}
