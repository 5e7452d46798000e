namespace debugTools;

/// <summary>Keeps the widgets of the debug menus from frame to frame, and hides those that were not drawn again.</summary>
public sealed class GuiCanvas : Behaviour
{
    private readonly List<GuiCell> _cells = [];
    private int _used;
    private long _frame = -1;

    public GuiCell Next(bool clickable)
    {
        if (_frame != FrameTime.Count)
        {
            (_frame, _used) = (FrameTime.Count, 0);
        }
        if (_used == _cells.Count)
        {
            _cells.Add(new(Node, _used));
        }
        GuiCell cell = _cells[_used++];
        cell.IsButton = clickable;
        return cell;
    }

    protected override void Frame()
    {
        // The frame before is complete now, whoever draws first in this one.
        int drawn = _frame >= FrameTime.Count - 1 ? _used : 0;
        for (int i = drawn; i < _cells.Count; i++)
        {
            _cells[i].Hide();
        }
    }
}
