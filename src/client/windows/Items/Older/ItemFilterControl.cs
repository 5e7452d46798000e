/*
 * Offers up to nine filters in a dialog and reports the decision through ClickCallbackFunc. The
 * entries are filled with setIcon, then dispCursor marks the current one, and dispEnable shows the
 * panel. A click on an entry stores its id and decides at once, while the confirm button reports
 * whatever selectFilterId holds; cancelling only hides the panel.
 */
namespace yxMobile;

/// <summary>The choice of a filter within a category. It is hidden until it is asked for.</summary>
public sealed class ItemFilterControl : WindowView
{
    private const int EntryCount = 9, Columns = 3, Width = 600;

    private readonly ItemFilterIcon[] _entries;

    private ItemFilterControl(Node root) : base(root.Dialog("glyph_filter-variant", ButtonKind.Plain, Width))
    {
        Window.Header.Text("Title", style: TextStyle.Button);
        Flow grid = Window.Body.Grid(Columns, "Entries", Sizes.Base);
        _entries = [.. Enumerable.Range(0, EntryCount).Select(index => new ItemFilterIcon(grid, $"Entry{index}"))];
        Window.Footer.Button("Cancel", Texts.MES_INDEX_UI_ITEM_LIST_CANCEL).Cancels().OnClick.Add(OnClickCancel);
        Window.Footer.Button("Decide", Texts.MES_INDEX_COMMON_CONFIRM_STR, ButtonKind.Yes).OnClick.Add(OnClickDecide);
    }

    public bool dispEnable
    {
        set
        {
            // The depth is worked out anew from the nearest panel above the parent, so the dialog
            // lies over its surroundings wherever they stand by then.
            Node.Get<Panel>()!.Depth = Node.Parent!.GetAbove<Panel>()!.Depth + Sizes.WindowDepth;
            Node.Active = value;
        }
    }

    public int selectFilterId { get; set; }

    public Action<int>? ClickCallbackFunc { get; set; }

    public static ItemFilterControl Create(Node popups)
    {
        Node root = popups.Add(nameof(ItemFilterControl));
        root.Active = false;
        return root.Add(new ItemFilterControl(root));
    }

    [Spare]
    public void setIcon(int index, int id, string label, int batchNum, bool disp)
    {
        // The index runs from 0 to 8. Setting the count clears the entry's mark, so dispCursor has
        // to follow.
        ItemFilterIcon entry = _entries[index];
        (entry.filterId, entry.Label, entry.batchNum, entry.IsShown, entry.ClickCallbackFunc) = (id, label, batchNum, disp, OnClickIcon);
    }

    /// <summary>The keys begin there too.</summary>
    [Spare]
    public void dispCursor(int filterId)
    {
        foreach (ItemFilterIcon entry in _entries)
        {
            // Entries with another id lose their mark in the same pass. If several hold the id,
            // the last of them gets the first focus.
            entry.dispCursor(entry.filterId == filterId);
            if (entry.m_dispCursor)
            {
                Window.Focus.First = entry.Button.Node;
            }
        }
    }

    [Spare]
    public void OnClickIcon(int filterId)
    {
        selectFilterId = filterId;
        dispCursor(filterId);
        OnClickDecide();
    }

    public void OnClickDecide()
    {
        // Hidden before the callback runs, so a callback that shows the panel again has the last
        // word.
        dispEnable = false;
        if (ClickCallbackFunc is null)
        {
            Log.Error("[error]ItemFilterControl:ClickCallbackFunc 未設定");
        }

        ClickCallbackFunc?.Invoke(selectFilterId);
    }

    public void OnClickCancel() => dispEnable = false;
}
