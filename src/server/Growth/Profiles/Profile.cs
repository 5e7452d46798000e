namespace Server;

/// <summary>What a player says about their character.</summary>
public sealed class Profile
{
    public string Comment { get; set; } = "";
}
