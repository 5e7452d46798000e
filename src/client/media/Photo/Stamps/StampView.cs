/*
 * Gives StampControl one surface over the widgets for stamps, which exist twice where the normal
 * and the AR mode differ. The isAR argument picks the list and the nodes to hide, while the edit
 * panel, its two buttons and the message label serve both modes. Click handlers are passed in by
 * StampControl.Init; the view itself decides nothing about stamps. ScreenShotControl's constructor
 * fills the required members.
 */
namespace ScreenShot;

/// <summary>The stamps on the picture, the lists to choose them from, and the panel that ends the moving of one.</summary>
public sealed class StampView : Behaviour
{
    public const int ITEM_SIZE = ScreenShotListButton.ITEM_SIZE;

    public required ScreenShotListButton m_list { get; init; }

    public required ScreenShotListButton m_listAR { get; init; }

    public required SSWidget m_edit { get; init; }

    public required Button m_apply { get; init; }

    /// <summary>Undoes what was done to the stamp.</summary>
    public required Button m_state { get; init; }

    /// <summary>They hide while a stamp is edited.</summary>
    public required Node[] m_hideDispObj { get; init; }

    public required Node m_hideDispObjAR { get; init; }

    public required Label m_logLabel { get; init; }

    public required Node m_parent { get; init; }

    public bool IsActiveEdit => m_edit.Node.Active;

    public void Init()
    {
        // The panel is set up first and then hidden, as no stamp is being edited yet.
        m_edit.Init();
        m_edit.Node.Active = false;
    }

    public void CreateList(int count, ScreenShotListButton.ItemCallback? onClick, ScreenShotListButton.ItemCallback? onUpdate, bool isAR) =>
        ListOf(isAR).CreateList(count, onClick, onUpdate, "stamp_");

    public StampItem CreateStamp(int id, int depth)
    {
        // Stamps hang under m_parent in the picture's layer, not among the controls.
        StampItem stamp = StampItem.Create(m_parent.Add($"Stamp{id}"));
        stamp.Init(id);
        stamp.SetDepth(depth);
        return stamp;
    }

    public void ChangeActiveViewWindow(bool active, bool isAR)
    {
        if (active)
        {
            ListOf(isAR).Open();
        }
        else
        {
            ListOf(isAR).Close();
        }
    }

    public void ChangeActiveEdit(bool active, bool isAR)
    {
        // Whole containers are switched here, while ScreenShotControl.UpdatePage switches the
        // pages within them; so the page that was open is there again after the edit.
        foreach (Node hidden in isAR ? [m_hideDispObjAR] : m_hideDispObj)
        {
            hidden.Active = !active;
        }
        // Starts each edit with the apply button shown. If the picture is still loading,
        // StampControl's frame callback takes the button away again.
        ChangeActiveEditApply(true);
        m_edit.Node.Active = active;
    }

    public void ChangeActiveEditApply(bool active) => m_apply.SetShown(active);

    [Spare]
    public void SwitchButton(bool toOn, bool isAR) => ListOf(isAR).SwitchButton(toOn);

    public void DrawLog(string text) => PhotoButtons.ShowAndFade(m_logLabel, text);

    public void OnClickOpen(Action handler) => m_list.OnClickOpen.Add(handler);

    public void OnClickOpenAR(Action handler) => m_listAR.OnClickOpen.Add(handler);

    public void OnClickClose(Action handler) => m_list.OnClickClose.Add(handler);

    public void OnClickCloseAR(Action handler) => m_listAR.OnClickClose.Add(handler);

    public void OnClickDelete(Action handler)
    {
        // Deleting has one handler for both modes, so it is added to both lists here.
        m_list.OnClickDelete.Add(handler);
        m_listAR.OnClickDelete.Add(handler);
    }

    public void OnClickApply(Action handler) => m_apply.OnClick.Add(handler);

    public void OnClickState(Action handler) => m_state.OnClick.Add(handler);

    private ScreenShotListButton ListOf(bool isAR) => isAR ? m_listAR : m_list;
}
