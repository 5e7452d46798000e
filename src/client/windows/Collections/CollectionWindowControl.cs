/*
 * Runs the collection window as three pages in one pile, of which SwitchActiveView shows the one
 * for the current Mode. Init fills the sets and starts in kSelect; choosing a set goes to
 * kItemListRequest, which asks the server for its pictures, and SetRandomCollectionItemDataList
 * brings them in and goes on to kList. The chosen set, the number of owned pictures and the
 * remembered row indexes are shared by these steps, so they must be set before the mode is
 * switched. Pictures and rewards open in windows of their own, and focus returns to the list when
 * those close.
 */
using System.Runtime.CompilerServices;
using static yxMobile.CCollectionWindow;

namespace yxMobile;

/// <summary>First the sets, then the pictures of the chosen one. A set's pictures are asked for when it is opened.</summary>
public sealed class CollectionWindowControl : BaseFrameBehaviour
{
    public const string Path = "Collection/CollectionWindow";

    internal const int RowHeight = 70;

    private readonly WindowFrame _window;
    private readonly Flow m_selectView, m_listView, m_loadingIndicator;
    private readonly ItemList<CollectionDataSet> _sets;
    private readonly ItemList<CollectionItemDataSet> _pictures;
    private readonly Label m_listProgressLabel;
    private readonly Button m_listRewardButton;
    /// <summary>
    /// Parent of the reward window and of the message about a missing answer. An active child of it
    /// counts as an open popup.
    /// </summary>
    private readonly Node m_popupRoot;

    /// <summary>For the pictures of a set.</summary>
    private readonly AnswerWait _answer = new();

    private Action? m_backButtonCallback, m_closeButtonCallback;
    private CollectionDataSet? m_selectedCollectionData;
    /// <summary>
    /// Comes with the pictures; it serves the progress text and the test for completeness.
    /// </summary>
    private int m_collectionItemOwnNum;
    private CollectionRewardWindow? m_collectionRewardWindow;

    /// <summary>Items that get the keys when their list comes back.</summary>
    private int m_lastIndex, m_lastListIndex;

    /// <summary>The picture that is looked at. It lies beside this window, not below it.</summary>
    private CollectionItemWindow? _picture;

    private CollectionWindowControl(Node root)
    {
        _window = root.Window(Texts.MES_INDEX_MAIN_MENU_ICON_COLLECTION, WindowSize.Medium, "sign_collection");
        m_popupRoot = DepthStep.Layer(root, "Popups", 2);
        Flow pages = _window.Body.Pile("Pages").Grow();
        m_selectView = Page(pages, "SelectView");
        _sets = m_selectView.List<CollectionDataSet>("Sets", VrCollectionSelectItem.Build, RowHeight - Sizes.RowGap);
        _sets.EmptyText = Texts.COLLECTION_NONE;
        // The handler reads the index from the list, so Chosen must still be set when Picked
        // fires.
        _sets.Picked += _ => OnClickSelectItem(_sets.Chosen);
        m_listView = Page(pages, "ListView");
        Flow head = m_listView.Row("Head");
        m_listProgressLabel = head.Text("Progress", style: TextStyle.Title).Grow();
        m_listRewardButton = head.Button("Reward", Texts.MES_INDEX_COLLECTION_COMPLETE_REWARD, ButtonKind.Reward, "glyph_gift", Sizes.SmallButton);
        m_listRewardButton.OnClick.Add(OnClickRewardButton);
        _pictures = m_listView.List<CollectionItemDataSet>("Pictures", VrCollectionListItem.Build, RowHeight - Sizes.RowGap);
        _pictures.Picked += _ => OnClickListItem(_pictures.Chosen);
        m_loadingIndicator = Page(pages, "Loading").Holding(Pivot.Centre);
        m_loadingIndicator.Put(m_loadingIndicator.Node.Waiting());
        _window.HasBack = true;
        _window.OnBack.Add(OnClickBack);
        // The field is read at the click and not here, because the owner sets the callback after
        // the window is built.
        _window.OnClose.Add(() => m_closeButtonCallback?.Invoke());
    }

    public enum Mode
    {
        /// <summary>The sets.</summary>
        kSelect,

        /// <summary>A set was chosen; its pictures are on their way.</summary>
        kItemListRequest,

        /// <summary>The pictures.</summary>
        kList
    }

    public Mode m_mode { get; private set; }

    /// <summary>
    /// The picture is asked for separately, since it is opened without a parent and so is not among
    /// the children of m_popupRoot.
    /// </summary>
    public bool isPopupWindowOpen => _picture.Live() || m_popupRoot.Children.Any(static popup => popup.Active);

    /// <returns>Null when there is no interface to open it in.</returns>
    public static CollectionWindowControl? CreateWindow() =>
        ZQUITools.OpenPrefab(null, Template.Find(Path), once: true, addDepth: Sizes.WindowDepth)?.Get<CollectionWindowControl>();

    public void Init(IReadOnlyList<CollectionDataSet> list)
    {
        _sets.Show(list);
        SwitchActiveView(Mode.kSelect);
    }

    public void SetBackButtonCallback(Action callback) => m_backButtonCallback = callback;

    public void SetCloseButtonCallback(Action callback) => m_closeButtonCallback = callback;

    public void SwitchActiveView(Mode mode)
    {
        m_mode = mode;
        m_selectView.SetShown(mode == Mode.kSelect);
        m_listView.SetShown(mode == Mode.kList);
        m_loadingIndicator.SetShown(mode == Mode.kItemListRequest);
        switch (mode)
        {
            case Mode.kSelect:
                _window.Title!.Text = Texts.MES_INDEX_MAIN_MENU_ICON_COLLECTION;
                _sets.GiveKeys(m_lastIndex);
                // The next set begins at its first picture. The index of the set itself is kept in
                // m_lastIndex, so coming back lands on the set that was open.
                m_lastListIndex = 0;
                break;
            case Mode.kItemListRequest:
                // m_selectedCollectionData must be set by now; OnClickSelectItem does so just
                // before it switches to this mode.
                Requests.clientCollectionItemDataListRequest(m_selectedCollectionData!.collectionId);
                _answer.Begin(late: () =>
                {
                    // Goes back to the sets before the message opens, so the loading page does not
                    // remain behind it.
                    SwitchActiveView(Mode.kSelect);
                    CommonMessageDialog.Tell(m_popupRoot, Texts.MES_INDEX_SP_02715);
                });
                break;
            case Mode.kList:
                _window.Title!.Text = m_selectedCollectionData!.collectionName;
                // With 3 owned pictures out of 12 this reads "3 / 12". Both numbers come from the
                // last answer, so they must be stored before the switch to kList.
                m_listProgressLabel.Text = $"{m_collectionItemOwnNum} / {_pictures.Items.Count}";
                m_listRewardButton.SetShown(m_selectedCollectionData.completeRewardList.Count > 0);
                FocusPicture();
                break;
        }
    }

    /// <summary>The pictures of the chosen set have come.</summary>
    public void SetRandomCollectionItemDataList(IReadOnlyList<CollectionItemDataSet> list, int ownNum)
    {
        if (!_answer.End())
        {
            return; // the window has given them up, or is another one than asked for them
        }
        m_collectionItemOwnNum = ownNum;
        // Must come before the switch, which counts the items of this list and gives one of them
        // the keys.
        _pictures.Show(list);
        SwitchActiveView(Mode.kList);
    }

    /// <summary>Whether the reward for the whole set was given.</summary>
    public void SetCollectionCompleteRewardResult(bool result)
    {
        if (m_collectionRewardWindow.Live())
        {
            m_collectionRewardWindow.SetCollectionCompleteRewardResult(result);
        }
        if (result)
        {
            // The set is the very object in the list of sets, so opening it again shows its reward
            // as taken without a new list from the server. This happens even when the reward
            // window has been closed in the meantime.
            m_selectedCollectionData?.isCanReceiveCompleteReward = false;
        }
    }

    public void OnClickRewardButton()
    {
        // A set without rewards opens nothing, and a second reward window is not opened over a
        // live one.
        if (m_selectedCollectionData is not { completeRewardList.Count: > 0 } set || m_collectionRewardWindow.Live())
        {
            return;
        }
        // Remembers the row under the pointer for the return of the keys. With nothing hovered, or
        // something outside a row, it is 0, and Math.Max turns a negative index into 0 too.
        m_lastListIndex = Math.Max(EventCamera.Hovered?.GetAbove<ZQUIVrItem>()?.ItemIndex ?? 0, 0);
        // Complete means that owned and listed pictures are equal in number, such as 12 of 12;
        // with 11 of 12 the window opens but its button stays disabled.
        m_collectionRewardWindow = CollectionRewardWindow.CreateWindow(m_popupRoot, set, isComplete: m_collectionItemOwnNum == _pictures.Items.Count);
        m_collectionRewardWindow?.SetOnClickCloseButton(() =>
        {
            ZQUITools.DestroyGameObject(m_collectionRewardWindow);
            m_collectionRewardWindow = null;
            FocusPicture();
        });
    }

    /// <summary>
    /// Gives up the focus while a picture, the reward window or a message is open, so the lists
    /// behind do not take the keys.
    /// </summary>
    public override bool CheckFocus() => IsOn && !isPopupWindowOpen;

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new CollectionWindowControl(root)));

    protected override void Destroyed()
    {
        _answer.End();
        // The picture has no parent in this window, so it would outlive it if it were not
        // destroyed here.
        ZQUITools.DestroyGameObject(_picture);
    }

    /// <summary>
    /// Each page grows in both directions to fill the pile, so the pages lie over one another in
    /// the same space.
    /// </summary>
    private static Flow Page(Flow pages, string name)
    {
        Flow page = pages.Column(name).Grow();
        page.Grows = Vector2.One;
        return page;
    }

    private void FocusPicture() => _pictures.GiveKeys(m_lastListIndex);

    private void OnClickBack()
    {
        // There is no case for kItemListRequest: while the pictures are awaited, the back button
        // does nothing, and the answer or the end of the wait leads on.
        switch (m_mode)
        {
            case Mode.kList:
                SwitchActiveView(Mode.kSelect);
                break;
            case Mode.kSelect:
                m_backButtonCallback?.Invoke();
                break;
        }
    }

    private void OnClickSelectItem(int index)
    {
        // Clears the choice in the list; the index was passed in by value and is not lost.
        _sets.Chosen = -1;
        (m_lastIndex, m_selectedCollectionData) = (index, _sets.Items[index]);
        SwitchActiveView(Mode.kItemListRequest);
    }

    private void OnClickListItem(int index)
    {
        _pictures.Chosen = -1;
        // Stored for unowned pictures too, although these open no window.
        m_lastListIndex = index;
        CollectionItemDataSet item = _pictures.Items[index];
        if (item.isOwn)
        {
            _picture = CollectionItemWindow.Create(null, item.itemId, item.itemTitle, DrawUtility.ConvertFormattedText(item.itemMessage),
                item.itemLinkTwitterId, () =>
                {
                    // Cleared before the keys are given back, so that isPopupWindowOpen no longer
                    // counts this picture.
                    _picture = null;
                    FocusPicture();
                });
        }
    }
}
