namespace Server;

/// <summary>What somebody wants to say.</summary>
/// <param name="Text">Of a fixed phrase: which wording, and the values of its open places.</param>
public sealed record Saying(ChatKind Kind, Words Text)
{
    /// <summary>The id of a fixed phrase; 0 for free text.</summary>
    public int Phrase { get; init; }

    /// <summary>The text is the world's: it says why nobody hears the speaker.</summary>
    public bool IsRefusal { get; init; }

    /// <summary>Who gets a whisper.</summary>
    public Being? To { get; init; }

    /// <summary>That its balloon shows.</summary>
    public int Seconds { get; init; } = 8;
}
