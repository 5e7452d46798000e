namespace Widgets;

/// <summary>Moves a node with the finger.</summary>
public class DragMove : Behaviour, ITouched, IDraggable
{
    /// <summary>Null for the own node.</summary>
    public Node? Target { get; set; }

    bool IDraggable.TakesDrags => IsOn;

    void ITouched.OnDrag(Vector2 move)
    {
        if (IsOn)
        {
            Node target = Target.Live() ? Target : Node;
            target.Position += new Vector3(move, 0);
        }
    }
}
