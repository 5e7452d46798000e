namespace Kit;

/// <summary>A size of text with its distance of lines and its weight.</summary>
/// <param name="Line">From line to line, in units.</param>
/// <param name="Weight">500, 700 or 900.</param>
public readonly record struct TextStyle(int Size, int Line, int Weight)
{
    /// <summary>Counts and key names only, with an outline or on a tag.</summary>
    public static readonly TextStyle Tiny = new(13, 16, 700);

    /// <summary>Second lines, chat, hints.</summary>
    public static readonly TextStyle Small = new(15, 22, 700);

    /// <summary>For reading.</summary>
    public static readonly TextStyle Body = new(17, 27, 500);

    /// <summary>Rows, names, values.</summary>
    public static readonly TextStyle Strong = new(17, 24, 700);

    public static readonly TextStyle Button = new(20, 24, 700);

    public static readonly TextStyle Title = new(24, 30, 900);

    /// <summary>Large values, damage.</summary>
    public static readonly TextStyle Number = new(32, 36, 900);

    public static readonly TextStyle Critical = new(48, 52, 900);

    public static readonly TextStyle Logo = new(84, 92, 900);
}
