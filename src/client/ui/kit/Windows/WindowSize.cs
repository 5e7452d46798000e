namespace Kit;

/// <summary>The size of a window, in units. 0 follows the content.</summary>
public readonly record struct WindowSize(int Width, int Height)
{
    /// <summary>A few lines or a form.</summary>
    public static readonly WindowSize Small = new(560, 0);

    /// <summary>One list, or pages.</summary>
    public static readonly WindowSize Medium = new(932, 648);

    /// <summary>A list beside its details.</summary>
    public static readonly WindowSize Large = new(1160, 648);
}
