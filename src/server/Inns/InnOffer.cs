namespace Server;

/// <summary>The bed that an innkeeper holds for a character until it is paid for.</summary>
[NotKept]
public sealed class InnOffer
{
    public const int Room = 0;
    public const long Price = 30;

    /// <summary>0 while there is none.</summary>
    public long Id { get; private set; }

    public long Renew() => Id = Random.Shared.NextInt64(1, long.MaxValue);

    public void Clear() => Id = 0;
}
