namespace Server;

/// <summary>What a quest can ask for.</summary>
public enum AimKind
{
    Hunt, Bring, Talk, Visit
}
