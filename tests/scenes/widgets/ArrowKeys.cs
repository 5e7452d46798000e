namespace Scenes.Widgets;

/// <summary>Hands the focus to the neighbour in a direction, so that the scenes can be walked by keys.</summary>
internal sealed class ArrowKeys : Behaviour
{
    public Node? Up { get; set; }
    public Node? Down { get; set; }
    public Node? Left { get; set; }
    public Node? Right { get; set; }

    /// <summary>Joins widgets from top to bottom.</summary>
    public static void Column(params Node[] nodes)
    {
        for (int i = 1; i < nodes.Length; i++)
        {
            nodes[i - 1].GetOrAdd<ArrowKeys>().Down = nodes[i];
            nodes[i].GetOrAdd<ArrowKeys>().Up = nodes[i - 1];
        }
    }

    internal void OnNavigate(KeyCode key)
    {
        Node? to = key switch { KeyCode.Up => Up, KeyCode.Down => Down, KeyCode.Left => Left, _ => Right };
        if (TouchArea.IsOpen(to))
        {
            EventCamera.Hovered = to;
        }
    }
}
