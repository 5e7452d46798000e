namespace Server;

/// <summary>What can be wrong with a message of the world.</summary>
public enum Damage
{
    /// <summary>Signed with another key.</summary>
    Signature,

    /// <summary>Well signed, but its frame was changed.</summary>
    Checksum,

    /// <summary>Well signed, but without any sense.</summary>
    Noise,

    /// <summary>Well signed, but only half of its frame.</summary>
    Half,
}
