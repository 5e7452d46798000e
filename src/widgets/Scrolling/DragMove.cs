namespace Widgets;

/// <summary>Moves a node with the finger.</summary>
public class DragMove : Behaviour
{
    /// <summary>Null for the own node.</summary>
    public Node? Target { get; set; }
}
