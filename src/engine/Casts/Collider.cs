namespace Engine;

public sealed class Collider : Component
{
}
