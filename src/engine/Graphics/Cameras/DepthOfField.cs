namespace Engine;

/// <summary>On a camera's node: only what is near the focus is to be sharp. Its value is kept; nothing is blurred yet.</summary>
public sealed class DepthOfField : Component
{
    public Node? Focus { get; set; }
}
