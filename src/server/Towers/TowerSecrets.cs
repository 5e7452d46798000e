namespace Server;

/// <summary>The towers whose chances a character has paid for.</summary>
public sealed class TowerSecrets
{
    public HashSet<int> Known { get; } = [];
}
