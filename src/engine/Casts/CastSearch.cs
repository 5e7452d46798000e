namespace Engine;

/// <summary>Looks for the nearest hit, or writes all into a buffer. A collider gives one hit at most.</summary>
internal struct CastSearch(BallPath path, float max, uint mask, bool triggers, Hit[]? into) : IColliderSearch
{
    public Hit Nearest;
    public int Found;

    public float Max { get; private set; } = max;

    public void Look(Collider collider)
    {
        if ((mask >> collider.Node.Layer & 1) == 0 || collider.Trigger && !triggers || into is not null && Found == into.Length)
        {
            return;
        }
        bool met = path.Radius > 0 ? collider.Ball(path, Max, out Hit hit) : collider.Ray(path.Origin, path.Direction, Max, out hit);
        if (!met)
        {
            return;
        }
        if (into is not null)
        {
            into[Found++] = hit;
        }
        else if (Found == 0 || hit.Distance < Nearest.Distance)
        {
            (Nearest, Found, Max) = (hit, 1, hit.Distance);
        }
    }
}
