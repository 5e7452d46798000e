namespace Server;

/// <summary>How far a character is with its guidance.</summary>
public sealed class Newcomer
{
    public NewcomerStage Stage { get; set; }

    /// <summary>Its player has the zone before their eyes.</summary>
    [NotKept]
    public bool SeesZone { get; set; }

    /// <summary>The level with which its menus open; null until it is first asked for.</summary>
    [NotKept]
    public int? MenuLevel { get; set; }

    /// <summary>For which the player has seen a zone.</summary>
    public float Seconds { get; set; }

    /// <summary>Notices that were not acknowledged yet.</summary>
    public List<FirstNotice> Unseen { get; } = [];

    /// <summary>Those of them that the client has in this zone.</summary>
    [NotKept]
    public HashSet<FirstNotice> Sent { get; } = [];

    /// <summary>The acknowledgements that have come.</summary>
    public HashSet<int> Seen { get; } = [];
}
