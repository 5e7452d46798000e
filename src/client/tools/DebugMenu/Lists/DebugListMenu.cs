/*
 * Draws its items one below the other and reports a click on a button row with its index.
 * drawContent places each row by the sizes that drawItem returned for the rows before, and gathers
 * them into viewRect. drawItem moves the row by scrollPosition, draws it and answers the click in
 * the same pass. onShown lets the items copy their styles from the skin; an item without one is
 * drawn with the skin's own.
 */
namespace debugTools;

/// <summary>A debug menu of rows: texts, and buttons with a value.</summary>
public class DebugListMenu : DebugMenu
{
    private const int Margin = 6;

    private readonly List<DebugListMenuItem> m_Items = [];

    /// <summary>Before scaling.</summary>
    public int lineHeight { get; set; } = 40;

    public Action<int, DebugListMenuItem>? onItemButtonClick { private get; set; }

    public Action<int, DebugListMenuItem>? onPreDrawItem { private get; set; }

    private float RowHeight => childScale * lineHeight;

    public void add(params DebugListMenuItem[] items) => m_Items.AddRange(items);

    [Spare]
    public void remove(DebugListMenuItem item) => m_Items.Remove(item);

    [Spare]
    public void removeAt(int index) => m_Items.RemoveAt(index);

    [Spare]
    public void clear() => m_Items.Clear();

    public override void onShown() => m_Items.ForEach(item => item.onShown(this));

    public override void drawContent(int win_id)
    {
        float rowWidth = width - Margin * childScale, top = contentOffset.Y;
        Vector2 all = default;
        // The count is read anew for each row, so a click handler may add or remove rows during
        // the pass; after a removal the next row can be passed over until the following frame.
        for (int i = 0; i < m_Items.Count; i++)
        {
            Vector2 size = default;
            int index = i;
            var row = new RectF(contentOffset.X, top, rowWidth, RowHeight);
            if (!DebugMenuSystem.Attempt(() => drawItem(row, m_Items[index], index, out size)))
            {
                // A row that failed still takes a full row, so those below it keep their places.
                size = new(rowWidth, RowHeight);
            }
            // The widest row gives the width and the sum of the rows the height: three rows of 40
            // make 120.
            all = new(Math.Max(all.X, size.X), all.Y + size.Y);
            top += size.Y;
        }
        viewRect = viewRect with { Width = all.X + contentOffset.X, Height = all.Y + contentOffset.Y };
    }

    /// <summary>A row that has moved above the content is neither drawn nor clicked, but takes its room.</summary>
    public virtual void drawItem(RectF rect, DebugListMenuItem item, int index, out Vector2 size)
    {
        onPreDrawItem?.Invoke(index, item);
        // Set before the early return below, because the caller needs the size of a row that is
        // not drawn as well.
        size = new(rect.Width, item is DebugListMenuItemButton ? rect.Height : RowHeight);
        rect = new(rect.X - scrollPosition.X, rect.Y - scrollPosition.Y, rect.Width, size.Y);
        // With rows of 40 and a scroll position of 50, rows 0 and 1 are left out and row 2 is
        // drawn 30 below the upper edge.
        if (rect.Y < contentOffset.Y)
        {
            return;
        }
        if (item is not DebugListMenuItemButton button)
        {
            Gui.Label(rect, item.text, item.style ?? Skin.label);
            return;
        }
        bool clicked = Gui.Button(rect, button.text, button.style ?? Skin.button);
        Gui.Label(rect, button.getValueText(), button.labelStyle ?? Skin.label); // after the button, whose ground would hide it
        if (clicked)
        {
            onItemButtonClick?.Invoke(index, button);
        }
    }
}
