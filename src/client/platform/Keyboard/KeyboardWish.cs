namespace wrap;

/// <summary>What a text entry is for.</summary>
/// <param name="Hint">Shown while there is no text.</param>
/// <param name="Corrects">The keyboard may correct words.</param>
/// <param name="Secure">Nobody may read along.</param>
/// <param name="Limit">Characters; 0 for no limit.</param>
public sealed record KeyboardWish(string Text, string Hint, KeyboardKind Kind, bool Corrects, bool Multiline, bool Secure, int Limit);
