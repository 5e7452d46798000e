namespace Engine;

/// <summary>On a camera's node: it shows lens flares.</summary>
public sealed class FlareLayer : Component
{
}
