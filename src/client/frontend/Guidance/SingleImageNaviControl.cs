/*
 * Shows a guidance window with one page per picture and loads the pictures one after another. Init
 * creates the pages, dots and load queue, and Frame then moves the loading state on by one step
 * per frame. The buttons and the player's drags move the scroll view, whose snap reports the
 * centred page to TurnTo; that updates the dots, caption and buttons. DestroyObject is the common
 * end for the close button and for leaving the main game mode. It resets the control mode and runs
 * the callback.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Shows the pictures of a guidance as pages. It can be closed from the last page on, or when a picture does not come.</summary>
public sealed class SingleImageNaviControl : BaseFrameBehaviour
{
    public const string Path = "prefabs/orvLUMO/SingleImageNavi/SingleImageNavi";

    private const int RETRY_COUNT_MAX = 3, IMAGE_SIZE = 415, DialogWidth = 600;

    // Pictures of "content/pictures/guidance"
    private const int OutfitIsWorn = 1000, OutfitIsLook = 1001;

    /// <summary>
    /// The index is the page number. It has to match the order of the page nodes, because OnCenter
    /// uses a node's index as the page.
    /// </summary>
    private readonly List<(int Id, Picture Page, Sprite Dot)> m_naviList = [];
    /// <summary>
    /// Ids still to be loaded; the one in progress has already left the queue and is in
    /// m_nowLoadId.
    /// </summary>
    private readonly Queue<int> m_ids = [];
    private readonly ScrollView m_scrollView;
    private readonly CentreSnap m_centerOnChild;
    private readonly Flow m_orderParent;
    private readonly Button m_next, m_back, m_close;
    private readonly Label m_error, _caption;
    private readonly WaitingFlame m_loadingIndicator;
    private Action? m_closeCallBack;
    private ImageLoadingMode m_loadingMode;
    private int m_pageNo, m_retryCount, m_nowLoadId;

    private SingleImageNaviControl(Node root)
    {
        WindowFrame window = root.Dialog("glyph_lightbulb-on", ButtonKind.Reward, DialogWidth);
        Flow row = window.Body.Row("Pages").Holding(Pivot.Centre);
        m_back = row.Row("BackRoom").Wide(Sizes.TouchLeast).High(Sizes.TouchLeast).IconButton("PageBack", "glyph_chevron-left");
        Flow area = row.Pile("Area").Holding(Pivot.Centre).Wide(IMAGE_SIZE).High(IMAGE_SIZE);
        m_next = row.Row("NextRoom").Wide(Sizes.TouchLeast).High(Sizes.TouchLeast).IconButton("PageNext", "glyph_chevron-right");
        m_loadingIndicator = area.Put(area.Node.Waiting(depth: area.Depth));
        m_error = area.Paragraph("Error", Texts.GUIDANCE_NOT_LOADED, tone: Tone.Bad).Aligned(Pivot.Centre);

        Panel panel = area.Node.Add("Scroll").Panel(1).At(0, 0, IMAGE_SIZE, IMAGE_SIZE);
        panel.Clips = true;
        panel.Node.Add(new DepthStep { By = 1 });
        m_scrollView = panel.Node.Add(new ScrollView { Moves = Axes.Horizontal });
        m_centerOnChild = panel.Node.Add("Contents").Add(new CentreSnap { OnCentre = OnCenter });
        _caption = window.Body.Paragraph("Caption", style: TextStyle.Strong).Aligned(Pivot.Centre);
        m_orderParent = window.Body.Row("Dots").Holding(Pivot.Centre);
        m_close = window.Footer.High(Sizes.Button).Button("GuidanceClose", Texts.MES_INDEX_COMMON_CLOSE_STR, ButtonKind.Yes).Cancels();
        m_back.OnClick.Add(OnClickBack);
        m_next.OnClick.Add(OnClickNext);
        m_close.OnClick.Add(DestroyObject);
        // Stays hidden until a picture has used up its retries.
        m_error.SetShown(false);
    }

    private enum ImageLoadingMode
    {
        None, Init, Loading, Complete, Error
    }

    public override bool CheckFocus() => true;

    /// <param name="closeCallBack">Runs once, however it ends.</param>
    public void Init(List<int> ids, Action? closeCallBack)
    {
        // DestroyObject sets the normal mode again, so a window that went away by another path
        // would leave this mode on.
        Game.changeControlMode(GameDataSet.CTRLMODE_SINGLE_IMAGE_NAVI);
        m_closeCallBack = closeCallBack;
        // Repeated ids are dropped, since Load finds a page by its id and would fill only the
        // first of two.
        foreach (int id in ids.Distinct())
        {
            // The list's count before the addition is the index of this page, so the first lies at
            // 0 and each next one a picture's width and a gap further.
            Picture page = m_centerOnChild.Node.Add($"Page{id}").Picture(null, 2).At(m_naviList.Count * (IMAGE_SIZE + Sizes.Wide), 0, IMAGE_SIZE, IMAGE_SIZE);
            // The picture takes the touch itself, so drags that begin on it are passed on to the
            // scroll view.
            page.Touch().Node.Add(new DragForward { ScrollView = m_scrollView });
            m_naviList.Add((id, page, m_orderParent.Icon("Dot", PageDots.Off, Sizes.Base)));
            m_ids.Enqueue(id);
        }
        // Hidden before TurnTo, which shows it again at once when there is a single page or none.
        m_close.SetShown(false);
        TurnTo(0);
        // An empty list must not enter Init, whose step takes an id from the queue.
        m_loadingMode = m_ids.Count > 0 ? ImageLoadingMode.Init : ImageLoadingMode.Complete;
    }

    /// <summary>
    /// Moves the scroll only; m_pageNo and the buttons follow when the snap reports the new page.
    /// </summary>
    public void OnClickNext() => Centre(m_pageNo + 1);

    public void OnClickBack() => Centre(m_pageNo - 1);

    public void DestroyObject()
    {
        Game.changeControlMode(GameDataSet.CTRLMODE_NORMAL);
        // Taken out of the field before it runs, so a callback that closes the window again does
        // not run twice.
        Action? closed = m_closeCallBack;
        m_closeCallBack = null;
        closed?.Invoke();
        Scene.Destroy(Node);
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new SingleImageNaviControl(root)));

    protected override void Frame()
    {
        // Nothing happens until Init has been called.
        if (m_loadingMode == ImageLoadingMode.None)
        {
            return;
        }
        // Leaving the main mode closes the window even before the last page, and the callback
        // still runs.
        if (Game.getGameMode() != GameDataSet.GAMEMODE.MAIN)
        {
            DestroyObject();
            return;
        }
        Load(Game.m_singleImageNaviImage);
        // Set after the step, so the flame goes out in the same frame in which a picture arrives
        // or fails for good.
        m_loadingIndicator.SetShown(m_loadingMode is ImageLoadingMode.Init or ImageLoadingMode.Loading);
    }

    /// <summary>The game's own pictures have no words in them. Empty for others.</summary>
    private static string CaptionOf(int id) => id switch
    {
        OutfitIsWorn => Texts.GUIDANCE_OUTFIT_WORN,
        OutfitIsLook => Texts.GUIDANCE_OUTFIT_LOOK,
        _ => "",
    };

    private void Load(SingleImageNaviImage images)
    {
        switch (m_loadingMode)
        {
            // Reached only with a filled queue. The retry count starts again for each picture.
            case ImageLoadingMode.Init:
                (m_nowLoadId, m_retryCount, m_loadingMode) = (m_ids.Dequeue(), 0, ImageLoadingMode.Loading);
                images.startLoad(m_nowLoadId);
                break;
            case ImageLoadingMode.Loading when images.isError(m_nowLoadId):
                // Failures 1 to 3 each start a reload; the fourth gives up.
                if (++m_retryCount <= RETRY_COUNT_MAX)
                {
                    images.reload(m_nowLoadId);
                }
                else
                {
                    // No state follows this one, so the pictures still queued are not loaded. The
                    // close button appears on whatever page is open, or the player could be held
                    // here.
                    m_loadingMode = ImageLoadingMode.Error;
                    m_error.SetShown(true);
                    m_close.SetShown(true);
                }
                break;
            case ImageLoadingMode.Loading when images.isLoaded(m_nowLoadId):
                images.getTexture(m_nowLoadId, out Texture? texture);
                // Find would give an empty entry for an unknown id, but the queue was filled with
                // the same ids as the list.
                m_naviList.Find(page => page.Id == m_nowLoadId).Page.Texture = texture;
                m_loadingMode = m_ids.Count > 0 ? ImageLoadingMode.Init : ImageLoadingMode.Complete;
                break;
        }
    }

    private void Centre(int no)
    {
        // As an unsigned number -1 becomes 4294967295, so one comparison rejects both ends, and an
        // empty list too.
        if ((uint)no < m_naviList.Count)
        {
            m_centerOnChild.CentreOn(m_naviList[no].Page.Node);
        }
    }

    private void OnCenter(Node target) => TurnTo(target.Index);

    /// <summary>The close button stays once it has shown.</summary>
    private void TurnTo(int no)
    {
        m_pageNo = no;
        // With no pages this is 0 >= -1, so an empty guidance can be closed as well.
        bool isLast = no >= m_naviList.Count - 1;
        _caption.Text = m_naviList.Count > 0 ? CaptionOf(m_naviList[no].Id) : "";
        _caption.SetShown(_caption.Text.Length > 0);
        m_back.SetShown(no > 0);
        m_next.SetShown(!isLast);
        // There is no branch that hides it, so turning back from the last page keeps the window
        // closable.
        if (isLast)
        {
            m_close.SetShown(true);
        }
        for (int i = 0; i < m_naviList.Count; i++)
        {
            m_naviList[i].Dot.SpriteName = i == no ? PageDots.On : PageDots.Off;
        }
    }
}
