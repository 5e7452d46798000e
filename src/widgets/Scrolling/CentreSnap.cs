namespace Widgets;

/// <summary>On the node whose children are the pages: after a drag the nearest child springs to the middle of the scroll view.</summary>
public class CentreSnap : Behaviour
{
    /// <summary>The child in the middle.</summary>
    public Node? Centred { get; private set; }

    /// <summary>A child was chosen and begins to move to the middle.</summary>
    public Action<Node>? OnCentre { get; set; }

    /// <summary>It has arrived.</summary>
    public Callbacks OnFinished { get; } = new();

    public void CentreOn(Node? child) => NotBuilt.Yet();

    /// <summary>Chooses the nearest child again.</summary>
    public void Recentre() => NotBuilt.Yet();
}
