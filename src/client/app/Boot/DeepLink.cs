namespace yxMobile;

/// <summary>A link that opens the game: what stands behind its question mark are names and values.</summary>
public static class DeepLink
{
    /// <summary>
    /// Throws a <see cref="FormatException"/> at a part without a value and at a name that stands there twice. Values may be secret, so it
    /// names none.
    /// </summary>
    public static Dictionary<string, string> Read(string url)
    {
        Dictionary<string, string> pairs = [];
        int question = url.IndexOf('?');
        if (question < 0)
        {
            return pairs;
        }
        foreach (string part in url[(question + 1)..].Split('&'))
        {
            int equals = part.IndexOf('=');
            if (equals < 0 || !pairs.TryAdd(part[..equals], part[(equals + 1)..]))
            {
                throw new FormatException("The link is broken.");
            }
        }
        return pairs;
    }

    /// <returns>What may be logged.</returns>
    public static string WithoutQuery(string url) => url.Split('?')[0];
}
