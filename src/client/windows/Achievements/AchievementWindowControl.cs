/*
 * Runs the achievement window with three pages in one place: the list, the details and the reward
 * just taken. makeItem copies the entries of the active category from the layer into
 * m_achievementDataList, and row clicks, details and rewards all look entries up in that copy. A
 * click opens the details, whose button sends the request; the accepted answer shows the reward
 * page and sets m_reLoadFlag. Going back then rebuilds the list if that flag is set. initialize
 * only empties the list, so makeItem has to follow before rows appear.
 */
using System.Runtime.CompilerServices;
using static yxMobile.CAchievementWindow;

namespace yxMobile;

/// <summary>The achievements of one category. What can be rewarded stands first. A row opens its details, and there the reward is taken.</summary>
public sealed partial class AchievementWindowControl : BaseFrameBehaviour
{
    public const string Path = "Achievement/AchievementWindow";

    private const int RowHeight = 90;

    private readonly WindowFrame _window;
    private readonly Flow m_itemListObj;
    private readonly ItemList<AchievementData> _list;
    private readonly AchievementHeader m_achievementHeader;
    private readonly AchievementInfo m_achievementInfo;
    private readonly AchievementReward m_achievementReward;
    private readonly Node m_popupRoot, m_commonHelpRoot;

    /// <summary>What is shown, in this order.</summary>
    private readonly List<AchievementData> m_achievementDataList = [];

    /// <summary>
    /// Made at the first click on help, then kept and opened again.
    /// </summary>
    private CommonHelpWindowControl? m_commonHelpWindow;

    private AchievementHeader.Category m_activeCategory = AchievementHeader.Category.Daily;

    /// <summary>Of the row that was clicked last; -1 for none.</summary>
    private int m_lastAchievementId = -1;

    private AchievementWindowControl(Node root)
    {
        _window = root.Window(Texts.MES_INDEX_ACHIEVEMENT_WINDOW_TITLE, WindowSize.Medium, "sign_achievements");
        (m_popupRoot, m_commonHelpRoot) = (DepthStep.Layer(root, "Popups", 2), DepthStep.Layer(root, "Help", 2));
        _window.Header.IconButton("Help", "glyph_help").OnClick.Add(OnClickHelp);
        m_achievementHeader = AchievementHeader.Create(_window.Body, this);
        // The pages lie on one another, and ShowPage leaves one of them visible.
        Flow pages = _window.Body.Pile("Pages").Grow();
        m_itemListObj = pages.Column("ListPage").Grow();
        m_itemListObj.Grows = Vector2.One;
        // The gap is taken off, so a row and its gap fill RowHeight together.
        _list = m_itemListObj.List<AchievementData>("Achievements", MakeRow, RowHeight - Sizes.RowGap);
        // The handler reads the index from Chosen and not the entry it is given, since OnClickItem
        // works by position.
        _list.Picked += _ => OnClickItem(_list.Chosen);
        m_achievementInfo = AchievementInfo.Create(pages, this);
        m_achievementReward = AchievementReward.Create(pages, this);
        _window.HasBack = true;
        _window.OnBack.Add(OnClickBack);
        _window.OnClose.Add(OnClickClose);
    }

    /// <summary>Rewards that were taken since the window opened.</summary>
    public int acceptRewardNum { get; private set; }

    private static CAchievementWindow Layer => Game.m_achievementWindow;

    public void initialize(bool isTutorial)
    {
        setActiveCategory((int)(isTutorial ? AchievementHeader.Category.None : AchievementHeader.Category.Daily));
        reset();
        acceptRewardNum = 0;
    }

    /// <summary>Shows the active category as the server has told it last.</summary>
    public void makeItem()
    {
        // Empties the list first, or the entries would be added a second time.
        reset();
        IReadOnlyList<AchievementData> all = Layer.m_achievementDataList;
        AchievementData[] active = [.. all.Where(one => one.m_category == (int)m_activeCategory)];
        // Two passes put the reached entries before those under way and keep the layer's order
        // within each group. Entries 1 ACTIVE, 2 ACHIEVE, 3 FINISH and 4 ACTIVE become 2, 1, 4;
        // NONE and FINISH are left out.
        m_achievementDataList.AddRange(active.Where(static one => one.m_status == AchievementStatus.ACHIEVE));
        m_achievementDataList.AddRange(active.Where(static one => one.m_status == AchievementStatus.ACTIVE));
        _list.EmptyText = m_activeCategory == AchievementHeader.Category.Daily
            ? Texts.MES_INDEX_ACHIEVEMENT_INFO_DAILY : Texts.MES_INDEX_ACHIEVEMENT_INFO_ACCUMULATE;
        for (int category = 0; category < AchievementHeader.ACHIEVEMENT_CATEGORY_MAX; category++)
        {
            // Counts over all entries and not just the active category, so the other tabs show
            // their waiting rewards too.
            m_achievementHeader.setBadge(category, all.Count(one => one.m_category == category && one.m_status == AchievementStatus.ACHIEVE));
        }
        _list.Show(m_achievementDataList);
        SetFocusKeyNavigation(0);
    }

    /// <summary>Builds the list anew, and leaves the details or the reward for it.</summary>
    internal void ShowList()
    {
        ShowPage(m_itemListObj);
        // The list is about to be built anyway, so a rebuild still pending from a taken reward is
        // dropped.
        m_reLoadFlag = false;
        makeItem();
    }

    /// <summary>One beyond the header's tabs is ignored.</summary>
    public void setActiveCategory(int category)
    {
        if (category is >= 0 and < AchievementHeader.ACHIEVEMENT_CATEGORY_MAX)
        {
            m_activeCategory = (AchievementHeader.Category)category;
            m_achievementHeader.setActiveCategory(category);
        }
    }

    public AchievementHeader.Category getActiveCategory() => m_activeCategory;

    /// <returns>Null when it is not shown.</returns>
    public AchievementData? getAchievementData(int achievementId) =>
        achievementId == -1 ? null : m_achievementDataList.Find(one => one.m_achievementId == achievementId);

    /// <summary>Gives the keys to the row that shows the entry.</summary>
    public void SetFocusKeyNavigation(int index)
    {
        _list.GiveKeys(index);
    }

    /// <summary>
    /// The window has the keys only while no popup, details page or help lies over its list. A help
    /// window that was never made counts as closed.
    /// </summary>
    public override bool CheckFocus() => IsOn && !m_popupRoot.Children.Any(static popup => popup.Active) && !m_achievementInfo.Node.Active
        && m_commonHelpWindow?.IsOpen != true;

    /// <summary>Out of the details or the reward to the list, and from there to the menu.</summary>
    public void OnClickBack()
    {
        // Looks at the visible page: the list leads to the menu, the other two lead to the list.
        if (m_itemListObj.Node.Active)
        {
            Layer.BackToMenu();
            return;
        }
        // After a taken reward the rows are out of date, so they are built again and the keys
        // start at the top. Otherwise the rows stay as they are.
        if (m_reLoadFlag)
        {
            ShowList();
        }
        else
        {
            ShowPage(m_itemListObj);
            // The keys return to the row clicked last. FindIndex gives -1 when that entry is no
            // longer listed, and Max turns this into the first row.
            SetFocusKeyNavigation(Math.Max(m_achievementDataList.FindIndex(one => one.m_achievementId == m_lastAchievementId), 0));
        }
    }

    public void OnClickClose() => Layer.closeLayer();

    public void OnClickHelp()
    {
        m_commonHelpWindow ??= Popups.Open<CommonHelpWindowControl>(m_commonHelpRoot, CommonHelpWindowControl.Path, Sizes.WindowDepth);
        m_commonHelpWindow.Open(Texts.MES_INDEX_STATALLOCATION_HELP_TITLE_00, Texts.MES_INDEX_ACHIEVEMENT_WINDOW_TITLE, Texts.MES_INDEX_ACHIEVEMENT_HELP,
            CommonHelpWindowControl.Transition.Scale, isMask: true, onClosed: null);
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new AchievementWindowControl(root)));

    /// <summary>
    /// Forgets the rows and the reward on offer. m_lastAchievementId is kept, so it may name an
    /// entry that the next list lacks.
    /// </summary>
    private void reset()
    {
        m_achievementDataList.Clear();
        m_rewardAchievementId = -1;
        _list.Show([]);
    }

    /// <summary>
    /// Compares by reference, so the argument has to be one of the three page objects; another
    /// component would hide them all.
    /// </summary>
    private void ShowPage(Component page)
    {
        m_itemListObj.SetShown(page == m_itemListObj);
        m_achievementInfo.SetShown(page == m_achievementInfo);
        m_achievementReward.SetShown(page == m_achievementReward);
    }

    /// <summary>
    /// Each row gets one item component, and its setItem is what the list calls to fill the row
    /// with an entry.
    /// </summary>
    private Action<AchievementData> MakeRow(Flow row) => row.Node.Add(new VrAchievementItem(this, row)).setItem;

    private void OnClickItem(int index)
    {
        _list.Chosen = -1; // the next click on the same row opens it again
        // An index outside the list, such as -1 for no choice, gives null and ends here.
        if (m_achievementDataList.ElementAtOrDefault(index) is not { } entry)
        {
            Log.Debug($"[AchievementWindowControl::OnClickItem] length={m_achievementDataList.Count}::index={index}");
            return;
        }
        m_lastAchievementId = entry.m_achievementId;
        // Reached entries take the same way as the row's own button, which also checks that
        // nothing else is open and notes whose reward is asked for. Entries under way go straight
        // to the details, with no reward on offer.
        if (entry.m_status == AchievementStatus.ACHIEVE)
        {
            OnClickRewardButton(index);
        }
        else if (entry.m_status == AchievementStatus.ACTIVE)
        {
            ShowDetails(entry);
        }
    }

    private void ShowDetails(AchievementData entry)
    {
        // The page is made visible before it is filled, because initialize gives the keys to one
        // of its buttons.
        ShowPage(m_achievementInfo);
        m_achievementInfo.initialize(entry);
    }
}
