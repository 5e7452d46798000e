namespace yxMobile;

/// <summary>A highlight that lies on one row of a list, and brings that row into the middle.</summary>
[Spare]
public sealed class UIRectOnChild : Behaviour
{
    private Node? _target;

    public void RectOn(Node target)
    {
        _target = target;
        Rerect();
        ScrollView.Above(target)?.Node.GetBelow<CentreSnap>()?.CentreOn(target);
    }

    /// <summary>The row has another place or size.</summary>
    public void Rerect()
    {
        if (_target.Live() && Node.Get<Widget>() is { } highlight && _target.Get<Widget>() is { } row)
        {
            Bounds bounds = row.BoundsIn(Node.Parent);
            highlight.At(bounds.Min.X + bounds.Size.X / 2, bounds.Min.Y + bounds.Size.Y / 2, row.Width, row.Height);
        }
    }
}
