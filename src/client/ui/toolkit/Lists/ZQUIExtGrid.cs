namespace yxMobile;

/// <summary>A grid that grows the other way: each new row stands above the last one, each new column left of it.</summary>
[Spare]
public class ZQUIExtGrid : Grid
{
    protected override void Place(List<Node> children)
    {
        if (Order == GridOrder.SnapToCells)
        {
            base.Place(children);
            return;
        }
        int perLine = PerLine > 0 ? PerLine : int.MaxValue, longest = Math.Min(children.Count, perLine) - 1;
        Vector2 pivot = Pivot.Offset();
        for (int i = 0; i < children.Count; i++)
        {
            int line = i / perLine, cell = i % perLine;
            float z = children[i].LocalPosition.Z;
            MoveTo(children[i], Order == GridOrder.Across
                ? new((cell - longest * pivot.X) * CellWidth, line * CellHeight, z)
                : new(-line * CellWidth, (longest * (1 - pivot.Y) - cell) * CellHeight, z));
        }
    }
}
