namespace Server;

/// <summary>A place outside the bag where all characters of an account keep things.</summary>
/// <param name="listType">The client's number for its list.</param>
public abstract class Storage(int listType, int slots)
{
    public Bag Bag { get; } = new(listType, slots);

    /// <summary>In Korb, for putting one of them in. Taking out is free.</summary>
    public abstract long FeeFor(ItemKind kind);

    /// <summary>The money that it takes for its fees.</summary>
    public virtual Goods Price(long korb) => new(Korb: korb);

    /// <returns>Why things of this kind cannot be put in; <see cref="StorageResult.Done"/> when they can.</returns>
    public abstract StorageResult Refusal(ItemKind kind);
}
