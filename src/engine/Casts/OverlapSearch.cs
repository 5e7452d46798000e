/*
 * Gathers the colliders that touch a ball into the caller's array until it is full; Found counts
 * the filled places.
 */
namespace Engine;

internal struct OverlapSearch(Vector3 centre, float radius, uint mask, bool triggers, Collider[] into) : IColliderSearch
{
    public int Found;

    public readonly float Max => 0;

    public void Look(Collider collider)
    {
        if (Found < into.Length && (mask >> collider.Node.Layer & 1) != 0 && (triggers || !collider.Trigger) && collider.Touches(centre, radius))
        {
            into[Found++] = collider;
        }
    }
}
