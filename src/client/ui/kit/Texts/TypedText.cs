namespace Kit;

/// <summary>Texts that appear letter by letter. Those to come keep their room, so that no line moves.</summary>
public static class TypedText
{

    /// <param name="letters">How many characters of the text are shown, colour codes included.</param>
    public static string Show(string text, int letters)
    {
        if (letters >= text.Length)
        {
            return text;
        }
        letters = Math.Max(letters, 0);
        int code = text.LastIndexOf('[', Math.Max(letters - 1, 0));
        if (code >= 0 && code < letters && letters - code < TextCodes.Unseen.Length && text.IndexOf(']', code) is var end && end >= letters && end - code < TextCodes.Unseen.Length)
        {
            letters = code; // never half a colour code
        }
        return string.Concat(text.AsSpan(0, letters), TextCodes.Unseen, Label.Strip(text[letters..]));
    }
}
