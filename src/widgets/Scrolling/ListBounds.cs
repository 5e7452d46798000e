namespace Widgets;

/// <summary>Sizes an unseen widget to all items of a list, so that the scroll view does not only know the few rows there are.</summary>
public class ListBounds : Behaviour
{
    public RecyclingList? List { get; set; }

    /// <summary>Also moves the node to half a row above the middle, where the list's rows are counted from.</summary>
    public void Reset()
    {
        Widget widget = Node.GetOrAdd<Widget>();
        if (!List.Live())
        {
            widget.SetSize(100, 100);
            return;
        }
        Vector2 size = Vector2.Max(List.CalcScrollBounds(), Vector2.Zero);
        if (List.IsHorizontal)
        {
            widget.Width = (int)size.X;
            widget.Pivot = widget.Pivot.Offset().X == 0 ? widget.Pivot : Pivot.Left;
            Node.LocalPosition = new(List.ItemSize * 0.5f, 0, 0);
        }
        else
        {
            widget.Height = (int)size.Y;
            widget.Pivot = widget.Pivot.Offset().Y == 1 ? widget.Pivot : Pivot.Top;
            Node.LocalPosition = new(0, List.ItemSize * 0.5f, 0);
        }
    }

    protected override void Created() => List ??= Node.Get<RecyclingList>();

    protected override void Started() => Reset();
}
