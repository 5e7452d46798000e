namespace wrap;

/// <summary>What a text entry is for.</summary>
/// <param name="Hint">Shown while there is no text.</param>
/// <param name="Corrects">The keyboard may correct words.</param>
/// <param name="Secure">Nobody may read along.</param>
/// <param name="Limit">Characters; 0 for no limit.</param>
public sealed record KeyboardWish(string Text, string Hint, KeyboardKind Kind, bool Corrects, bool Multiline, bool Secure, int Limit)
{
    /// <summary>Return ends the entry, also one of several lines: what is said in the chat.</summary>
    public bool ForceSubmit { get; init; }

    /// <summary>Null for none.</summary>
    public TextRule? Rule { get; init; }

    /// <summary>The field is a bar at the foot of the screen, which leaves the world in sight.</summary>
    public bool IsBar => Multiline && ForceSubmit;
}
