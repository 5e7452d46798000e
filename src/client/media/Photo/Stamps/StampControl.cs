/*
 * Runs the choosing, placing and deleting of stamps between StampView, which shows them, and
 * StampModel, which holds the server's list and the pictures. A click in the list reaches
 * OnClickItem, which creates a stamp or takes up a shown one and opens the edit panel; apply,
 * cancel and delete all end in EndEdit. Once a frame a stamp calls back UpdateItemImageLoader,
 * which asks the model until the picture is there. Init must have been given both a view and a
 * model before a click handler runs.
 */
namespace ScreenShot;

/// <summary>Puts stamps on the picture. At most one of them is edited.</summary>
public sealed class StampControl
{
    /// <summary>Stamps on one picture.</summary>
    public const int DISPLAY_MAX = 3;

    private const int LowestDepth = 5;

    /// <summary>
    /// Holds at most one stamp per ID, because OnClickItem takes up the shown stamp of a kind
    /// instead of adding a second.
    /// </summary>
    private readonly List<StampItem> m_displayItems = [];
    private StampItem? m_focusItem;

    /// <summary>Where the edited stamp was before.</summary>
    private Vector3 m_firstPosFocusItem;
    private StampModel? m_model;
    private StampView? m_view;

    public bool isARMode { get; set; }

    public bool IsActiveEdit => m_view?.IsActiveEdit == true;

    public void Init(StampView? view, StampModel? model)
    {
        m_view = view;
        if (view is not null)
        {
            view.Init();
            view.OnClickOpen(OnClickOpen);
            view.OnClickOpenAR(OnClickOpen);
            view.OnClickClose(OnClickClose);
            view.OnClickCloseAR(OnClickClose);
            view.OnClickDelete(OnClickAllDelete);
            view.OnClickApply(OnClickApply);
            view.OnClickState(OnClickSlate);
        }
        m_model = model;
        if (model is not null)
        {
            StampModel.Init();
        }
        m_firstPosFocusItem = Vector3.Zero;
    }

    public void EnableAR(bool isAR) => isARMode = isAR;

    public void AddOpenCallback(Action handler)
    {
        m_view?.OnClickOpen(handler);
        m_view?.OnClickOpenAR(handler);
    }

    public void CloseList() => m_view?.ChangeActiveViewWindow(false, isARMode);

    public void AllDelete()
    {
        // Delete calls back DeleteItem, which takes the stamp out of the list; so the first entry
        // is the next one each time, and the loop ends.
        while (m_displayItems.Count > 0)
        {
            m_displayItems[0].Delete();
        }
    }

    public void UpdateHorizontalPosition() => m_view?.m_edit.UpdateHorizontalPosition();

    public void UpdateVerticalPosition() => m_view?.m_edit.UpdateVerticalPosition();

    private void OnClickOpen()
    {
        m_view!.ChangeActiveViewWindow(true, isARMode);
        // Built again at each opening, so that the rows match the list the server sent last.
        m_view.CreateList(m_model!.CountData(), OnClickItem, OnUpdateItem, isARMode);
    }

    private void OnClickClose() => CloseList();

    private void OnClickAllDelete()
    {
        AllDelete();
        CloseList();
    }

    private void OnClickApply()
    {
        if (m_focusItem is { } stamp)
        {
            stamp.EvenOnceConfirmed = true;
            stamp.ChangeFocus(false);
            EndEdit();
        }
    }

    /// <summary>Cancel: a stamp that was there before goes back to its place, a new one goes away.</summary>
    private void OnClickSlate()
    {
        if (m_focusItem is not { } stamp)
        {
            return;
        }
        if (stamp.EvenOnceConfirmed)
        {
            stamp.ChangeFocus(true); // or it would not move
            stamp.MoveLocalPosition(m_firstPosFocusItem);
            stamp.ChangeFocus(false);
        }
        else
        {
            stamp.Delete();
        }
        m_firstPosFocusItem = Vector3.Zero;
        EndEdit();
    }

    private void OnUpdateItem(Node row)
    {
        SSVrItem item = row.Get<SSVrItem>()!;
        if (m_model!.GetData(item.ItemIndex) is { } stamp)
        {
            item.SetColor(m_displayItems.Exists(shown => shown.ID == stamp.Id) ? Tones.Yes : Tones.AsDrawn);
            item.SetLabel(stamp.Name);
        }
    }

    private void OnClickItem(Node row)
    {
        if (m_model!.GetData(row.Get<SSVrItem>()!.ItemIndex) is not { } kind)
        {
            return;
        }
        // With no stamp shown this is 5 and a new stamp gets depth 6. A stamp that is chosen again
        // also goes above the highest.
        int top = m_displayItems.Aggregate(LowestDepth, static (depth, shown) => Math.Max(depth, ZQUITools.GetDepth(shown.Node)));
        StampItem? stamp = m_displayItems.Find(shown => shown.ID == kind.Id);
        if (stamp is not null)
        {
            // Read before the player can drag the stamp, as this is the place that cancel
            // restores.
            m_firstPosFocusItem = stamp.Node.LocalPosition;
            stamp.SetDepth(top + 1);
        }
        else if (m_displayItems.Count >= DISPLAY_MAX)
        {
            // Only a new kind meets the limit: with three stamps shown, each of these three can
            // still be chosen again.
            CloseList();
            m_view!.DrawLog(Texts.MES_INDEX_SCREENSHOT_STAMP_MAX_ERROR);
            return;
        }
        else
        {
            stamp = m_view!.CreateStamp(kind.Id, top + 1);
            stamp.UpdateCallback = UpdateItemImageLoader;
            stamp.DeleteCallback = DeleteItem;
            stamp.LoadState = StampItem.State.loading;
            // Marks the kind as shown, so that OldCacheData does not pick its picture when another
            // load needs room.
            StampModel.SetIsNowView(kind, true);
            // Does nothing if the picture is still held from an earlier use; Load then finds it at
            // once.
            m_model.StartLoad(kind);
            m_displayItems.Add(stamp);
        }
        stamp.ChangeFocus(true);
        m_focusItem = stamp;
        CloseList();
        m_view!.ChangeActiveEdit(true, isARMode);
    }

    private void UpdateItemImageLoader(StampItem stamp)
    {
        switch (stamp.LoadState)
        {
            case StampItem.State.loading:
                m_view!.ChangeActiveEditApply(false);
                Load(stamp);
                break;
            case StampItem.State.end:
                m_view!.ChangeActiveEditApply(true);
                break;
            case StampItem.State.error:
                m_firstPosFocusItem = Vector3.Zero;
                m_view!.DrawLog(Texts.MES_INDEX_SCREENSHOT_LOAD_ERROR);
                stamp.Delete();
                break;
        }
    }

    private void Load(StampItem stamp)
    {
        // Looked up by ID each time, since MakeData replaces the StampData objects when a new list
        // arrives.
        StampData? kind = m_model!.GetDataForID(stamp.ID);
        if (kind is { ImageCache: null })
        {
            m_model.StartLoad(kind); // a new list from the server has come without pictures
        }
        else if (StampModel.IsError(kind))
        {
            // With ERROR_MAX at 3, failures one to three ask again and the fourth sets the error
            // state, on which the next callback deletes the stamp. A kind that is gone from the
            // list counts as failed too, because IsError is true for null.
            if (++stamp.ErrorCount > StampItem.ERROR_MAX)
            {
                stamp.LoadState = StampItem.State.error;
            }
            else
            {
                StampModel.Reload(kind);
            }
        }
        else if (StampModel.GetTexture(kind, out Texture? picture) && picture is not null)
        {
            // GetTexture also returns true while the texture is still null; then nothing happens
            // here and the next frame asks again.
            stamp.SetTexture(picture);
            stamp.LoadState = StampItem.State.end;
        }
    }

    private void DeleteItem(StampItem stamp)
    {
        m_displayItems.Remove(stamp);
        if (m_focusItem == stamp)
        {
            m_firstPosFocusItem = Vector3.Zero;
        }
        EndEdit();
        // From here on the model may drop the picture to make room, but it stays held until then.
        StampModel.SetIsNowView(m_model!.GetDataForID(stamp.ID), false);
    }

    private void EndEdit()
    {
        m_focusItem = null;
        m_view!.ChangeActiveEdit(false, isARMode);
    }
}
