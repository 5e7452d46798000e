namespace yxMobile;

/// <summary>Who comes next in a direction.</summary>
public partial class ZQUIKeyNavigation
{
    /// <summary>The cosine of an eighth of a turn: what lies further aside is another direction.</summary>
    private const float Aside = 0.707f;

    public Node? GetLeft() => Neighbour(onLeft, Constraint.Vertical, -Vector3.UnitX, 1, 2);

    public Node? GetRight() => Neighbour(onRight, Constraint.Vertical, Vector3.UnitX, 1, 2);

    public Node? GetUp() => Neighbour(onUp, Constraint.Horizontal, Vector3.UnitY, 2, 1);

    public Node? GetDown() => Neighbour(onDown, Constraint.Horizontal, -Vector3.UnitY, 2, 1);

    /// <summary>The nearest one in a direction; of equals the one that was turned on last.</summary>
    /// <param name="myDir">In the node's own space.</param>
    /// <param name="x">How much a step to the side counts.</param>
    /// <param name="y">How much a step up or down counts.</param>
    public Node? Get(Vector3 myDir, float x, float y) => Nearest(myDir, x, y, _ => true);

    private Node? Nearest(Vector3 myDir, float x, float y, Func<Node, bool> suits)
    {
        Vector3 way = Vector3.Transform(myDir, Node.Rotation), from = GetPointOnRectEdge(Node, myDir);
        Quaternion toLocal = Quaternion.Inverse(Node.Rotation);
        Node? result = null;
        float best = float.MaxValue;
        foreach (ZQUIKeyNavigation other in s_on)
        {
            if (!IsCandidate(other) || !suits(other.Node))
            {
                continue;
            }
            Vector3 step = GetPointOnRectEdge(other.Node, myDir) - from;
            float length = step.Length();
            if (Vector3.Dot(way, length <= 0.00001f ? Vector3.Zero : step / length) < Aside)
            {
                continue;
            }
            Vector3 own = Vector3.Transform(step, toLocal) * new Vector3(x, y, 1);
            if (own.LengthSquared() <= best)
            {
                (result, best) = (other.Node, own.LengthSquared());
            }
        }
        return result;
    }

    /// <returns>The middle of the node's widget: on the screen, or in the world when no camera shows it to the player's hand.</returns>
    public static Vector3 GetPointOnRectEdge(Node go, Vector3 dir)
    {
        _ = dir;
        Vector3 centre = go.Get<Widget>() is { } widget ? (widget.Corners[0] + widget.Corners[2]) / 2 : go.Position;
        return EventCamera.Find(go.Layer)?.Node.Get<Camera>() is { } camera ? camera.WorldToScreen(centre) with { Z = 0 } : centre;
    }

    private Node? Neighbour(Node? chosen, Constraint forbids, Vector3 way, float x, float y) =>
        IsActive(chosen) ? chosen
        : constraint == forbids || constraint == Constraint.Explicit ? null
        : !m_facesFirst ? Get(way, x, y)
        : way.Y != 0 ? Facing(way) ?? Get(way, x, y) ?? Facing(way, aside: true) // the last: from a list's end to a button at the other side
        : Facing(way) ?? Nearest(way, x, y, other => IsBeside(other, way.X)) ?? Nearest(way, x, y, other => !IsInOtherRow(other));

    /// <summary>
    /// The nearest one of those that stand straight before an edge of the own widget; of equals the one whose middle is nearest.
    /// A row's own buttons come first, and lead back to the row.
    /// </summary>
    /// <param name="aside">Also takes what stands beyond the edge, but not straight before it.</param>
    private Node? Facing(Vector3 way, bool aside = false)
    {
        const float Overlap = 4, Inside = -10000;
        if (Node.Get<Widget>() is not { } widget)
        {
            return null;
        }
        Bounds from = widget.BoundsIn(Node);
        bool across = way.X != 0, forward = way.X + way.Y > 0;
        Node? result = null;
        (float Gap, float Offset) best = (float.MaxValue, 0);
        foreach (ZQUIKeyNavigation other in s_on)
        {
            if (!IsCandidate(other) || other.Node.Get<Widget>() is not { } there)
            {
                continue;
            }
            Bounds to = there.BoundsIn(Node);
            Vector3 low = Vector3.Max(from.Min, to.Min), high = Vector3.Min(from.Max, to.Max), step = to.Centre - from.Centre;
            float gap = forward == (across ? step.X > 0 : step.Y > 0) ? across ? low.X - high.X : low.Y - high.Y : float.MinValue;
            float shared = across ? high.Y - low.Y : high.X - low.X, offset = Math.Abs(across ? step.Y : step.X);
            if (other.Node.IsBelow(Node) && Vector3.Dot(step, way) is > Overlap and var ahead)
            {
                gap = Inside + ahead;
            }
            else if (Node.IsBelow(other.Node) && Vector3.Dot(step, way) > Overlap)
            {
                gap = Vector3.Dot(forward ? to.Max - from.Max : to.Min - from.Min, way); // after its other buttons, before what lies beyond it
            }
            else if (gap <= -Overlap)
            {
                continue;
            }
            if ((aside || shared > Overlap) && (gap < best.Gap - Overlap || (gap < best.Gap + Overlap && offset < best.Offset)))
            {
                (result, best) = (other.Node, (gap, offset));
            }
        }
        return result;
    }

    private bool IsCandidate(ZQUIKeyNavigation other) =>
        other != this && other.constraint != Constraint.Explicit && IsActive(other.Node) && other.Node.Get<Widget>() is not { Alpha: 0 }
            && (!m_constraintRoot.Live() || other.Node.IsBelow(m_constraintRoot)) && !IsScrolledAway(other.Node);

    /// <summary>From a wide row, what lies above or below it is no step aside unless there is nothing else.</summary>
    private bool IsBeside(Node other, float way)
    {
        if (IsInOtherRow(other) || Node.Get<Widget>() is not { } own || other.Get<Widget>() is not { } its)
        {
            return false;
        }
        Bounds from = own.BoundsIn(Node);
        float x = its.BoundsIn(Node).Centre.X;
        return way > 0 ? x > from.Max.X : x < from.Min.X;
    }

    private bool IsInOtherRow(Node other) =>
        Node.GetAbove<ZQUIVrItem>() is { } row && other.GetAbove<ZQUIVrItem>() is { } its && its != row && its.Node.Parent == row.Node.Parent;

    /// <summary>Rows that lie beyond the ends of a list are neighbours only inside that list.</summary>
    private bool IsScrolledAway(Node other) =>
        other.GetAbove<ScrollView>() is { } view && !Node.IsBelow(view.Node) && other.Get<Widget>() is { Panel: { } panel } widget
            && !panel.Shows((widget.Corners[0] + widget.Corners[2]) / 2);
}
