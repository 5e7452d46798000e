/*
 * Runs the choice of a frame as a small state machine between FrameView and FrameModel. Init ties
 * the view's buttons to the handlers here and lets the model ask for the server's list. A click on
 * a row stores the frame's id, starts its load and sets the state to loading. The view calls
 * UpdateItemImageLoader once a frame, which polls the model until the pictures are there or too
 * many loads have failed. Turning the screen sends the chosen frame down the same path again.
 */
namespace ScreenShot;

/// <summary>Lets the player choose a frame, and shows it when its pictures have come.</summary>
public sealed class FrameControl
{
    /// <summary>Failed loads that are tried again, in the whole time that the photo mode is open.</summary>
    public const int ERROR_MAX = 3;

    private const int NoFrame = -1;

    private FrameView? m_view;
    private FrameModel? m_model;
    private ZQResolutionSettings? m_resolution;
    private State m_state;
    /// <summary>
    /// The error count is not set back between frames: three failures on one frame leave no retry
    /// for the next.
    /// </summary>
    private int m_errorCount, m_id = NoFrame;
    private bool m_beforeIsPortrait;

    public enum State
    {
        /// <summary>
        /// From loading the way leads to end, either directly or through error; end hides the
        /// loading widget and falls back to none, where nothing is done.
        /// </summary>
        none, loading, end, error
    }

    public bool isARMode { get; set; }

    private bool IsPortrait => m_resolution.Live() && m_resolution.IsPortrait;

    public void Init(FrameView? view, FrameModel? model)
    {
        m_resolution = ZQUITools.FindResolutionSettings();
        m_view = view;
        if (view is not null)
        {
            view.Init();
            view.Loading = UpdateItemImageLoader;
            view.AddOpenButtonCallBack(OnClickOpen);
            view.AddOpenARButtonCallBack(OnClickOpenAR);
            view.AddCloseButtonCallBack(OnClickClose);
            view.AddDeleteButtonCallBack(OnClickDelete);
            view.IsActiveViewWindow(false, isARMode);
            view.IsActiveViewWindowAR(false);
        }
        m_model = model;
        model?.Init(m_resolution);
        m_beforeIsPortrait = IsPortrait;
    }

    public void EnableAR(bool set) => isARMode = set;

    /// <summary>
    /// Call it after Init: until then there is no view, and the handler is dropped.
    /// </summary>
    public void AddOpenCallback(Action handler)
    {
        m_view?.AddOpenButtonCallBack(handler);
        m_view?.AddOpenARButtonCallBack(handler);
    }

    public void CloseList() => m_view?.IsActiveViewWindow(false, isARMode);

    public void UpdateHorizontalPosition() => m_view?.m_loadingWidget.UpdateHorizontalPosition();

    public void UpdateVerticalPosition() => m_view?.m_loadingWidget.UpdateVerticalPosition();

    private void OnClickOpen()
    {
        m_view!.IsActiveViewWindow(true, isARMode);
        // Filled anew at each opening, since the server's answer may have changed the count.
        m_view.CreateList(m_model!.CountData(), OnClickItem, UpdateItem);
    }

    private void OnClickOpenAR()
    {
        m_view!.IsActiveViewWindowAR(true);
        m_view.CreateListAR(m_model!.CountData(), OnClickItem, UpdateItem);
    }

    private void OnClickClose() => CloseList();

    /// <summary>The pictures stay in memory: the same frame comes back at once.</summary>
    private void OnClickDelete()
    {
        m_view!.Cleanup();
        CloseList();
        // If a load is still running, the next Load sees this and ends it, which also hides the
        // loading widget.
        m_id = NoFrame;
    }

    private void OnClickItem(Node row)
    {
        // The server's list may have become shorter since the rows were made. Such a click is
        // ignored, and the window stays open.
        if (m_model!.GetDataFromIndex(row.Get<SSVrItem>()!.ItemIndex) is not { } frame)
        {
            return;
        }
        (m_id, m_state, m_beforeIsPortrait) = (frame.Id, State.loading, IsPortrait);
        m_model.StartLoad(m_id);
        m_view!.ChangeActiveLoading(true, isARMode);
        CloseList();
        m_view.IsActiveViewWindowAR(false);
    }

    private void UpdateItem(Node row) =>
        FrameView.UpdateItem(m_model!.GetDataFromIndex(row.Get<SSVrItem>()!.ItemIndex)?.Name ?? "", row);

    private void UpdateItemImageLoader()
    {
        if (m_view is null || m_model is null)
        {
            return;
        }
        if (m_beforeIsPortrait != IsPortrait && m_id != NoFrame)
        {
            // The pictures held are for the other orientation. StartLoad skips a frame whose
            // places are all filled, so these must go first.
            m_model.Release(m_id);
            m_model.StartLoad(m_id);
            (m_state, m_beforeIsPortrait) = (State.loading, IsPortrait);
        }
        switch (m_state)
        {
            case State.loading:
                Load(m_view, m_model);
                break;
            case State.end:
                m_view.ChangeActiveLoading(false, isARMode);
                m_state = State.none;
                break;
            case State.error:
                m_view.DrawLog(Texts.MES_INDEX_SCREENSHOT_LOAD_ERROR);
                m_state = State.end;
                break;
        }
    }

    /// <summary>
    /// One look at the model, repeated each frame while loading. If the pictures are still on their
    /// way, no branch applies and the state stays as it is.
    /// </summary>
    private void Load(FrameView view, FrameModel model)
    {
        view.Cleanup();
        if (m_id == NoFrame || !model.GetFrameData(m_id, out FrameData? frame))
        {
            m_state = State.end; // it was taken off, or the server's list has changed
        }
        else if (model.IsError(m_id))
        {
            // Failures 1 to 3 load again; the fourth gives up and leads to the message.
            if (++m_errorCount > ERROR_MAX)
            {
                m_state = State.error;
            }
            else
            {
                model.Reload(m_id);
            }
        }
        else if (!frame.ContainsCache())
        {
            model.StartLoad(m_id); // a new list from the server has come without pictures
        }
        else if (model.IsLoaded(m_id))
        {
            // A frame with no names for this orientation counts as loaded too: it gets eight
            // nulls, shows nothing, and the load ends.
            view.SetTexture(Of(FrameData.ImagePosition.TopRight), Of(FrameData.ImagePosition.BottomRight), Of(FrameData.ImagePosition.TopLeft),
                Of(FrameData.ImagePosition.BottomLeft), Of(FrameData.ImagePosition.Top), Of(FrameData.ImagePosition.Bottom),
                Of(FrameData.ImagePosition.Left), Of(FrameData.ImagePosition.Right));
            m_state = State.end;
        }

        Texture? Of(FrameData.ImagePosition place) => frame.GetTexture(place);
    }
}
