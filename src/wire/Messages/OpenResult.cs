namespace Wire;

public enum OpenResult
{
    Opened,

    /// <summary>Too short, changed on the way, or of another key. It says nothing about the sender.</summary>
    Refused,

    /// <summary>The sender made it, and made it wrong.</summary>
    Damaged,

    /// <summary>Longer than the receiver takes.</summary>
    TooLong,
}
