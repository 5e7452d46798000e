namespace Server;

/// <summary>To which party somebody belongs, and who wants that one in another.</summary>
[NotKept]
public sealed class Membership
{
    public Party? Party { get; set; }

    /// <summary>An invitation that has no answer yet.</summary>
    public Being? InvitedBy { get; set; }

    /// <summary>Who has asked for any party takes other players who do, until this time of the world.</summary>
    public double SeeksUntil { get; set; }

    /// <summary>Seconds for which the character's player has been away.</summary>
    public float Away { get; set; }
}
