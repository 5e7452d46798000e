namespace Wire;

public enum OpenResult
{
    Opened,

    /// <summary>Too short, changed on the way, or of another key. It says nothing about the sender.</summary>
    Refused,

    /// <summary>The signature is valid, but the content is malformed.</summary>
    Damaged,

    /// <summary>Longer than the receiver takes.</summary>
    TooLong,
}
