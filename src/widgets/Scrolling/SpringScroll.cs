namespace Widgets;

/// <summary>Draws the panel of a scroll view to a place; the clip offset goes the other way.</summary>
public sealed class SpringScroll : SpringMove
{
    /// <param name="panel">The node of the panel.</param>
    public static new SpringScroll Begin(Node panel, Vector3 target, float strength) => Begin<SpringScroll>(panel, target, strength);

    private protected override void MoveBy(Vector3 by)
    {
        base.MoveBy(by);
        if (Node.Get<Panel>() is { } panel)
        {
            panel.ClipOffset -= new Vector2(by.X, by.Y);
        }
    }
}
