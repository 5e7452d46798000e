namespace Engine;

/// <summary>On a camera's node: only what is about as far away as the focus is sharp.</summary>
public sealed class DepthOfField : Component
{
    /// <summary>How many are on: the screen then keeps its depth where it can be read.</summary>
    internal static int CountOn { get; private set; }

    public Node? Focus { get; set; }

    protected override void TurnedOn() => CountOn++;

    protected override void TurnedOff() => CountOn--;
}
