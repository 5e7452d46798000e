namespace Engine;

internal interface IColliderSearch
{
    /// <summary>Nothing farther away is of interest; shrinks while the search goes on.</summary>
    float Max { get; }

    void Look(Collider collider);
}
