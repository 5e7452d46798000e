namespace Server;

/// <summary>What a player has decided to be lucky with. It is nobody else's luck.</summary>
[NotKept]
public sealed class OwnLuck
{
    /// <summary>As <see cref="Luck.Always"/>.</summary>
    public bool? Always { get; set; }
}
