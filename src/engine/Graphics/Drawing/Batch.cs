namespace Engine;

/// <summary>Things next to each other in the order that go in one call.</summary>
internal struct Batch
{
    public int First, Count;

    /// <summary>The place of its first record among the instances.</summary>
    public int Record;
}
