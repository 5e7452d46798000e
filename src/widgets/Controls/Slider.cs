namespace Widgets;

/// <summary>A bar that the player can set.</summary>
public class Slider : Bar
{
    /// <summary>The knob at the end of the foreground.</summary>
    public Node? Thumb { get; set; }

    /// <summary>How many values there are, both ends included; 0 for any.</summary>
    public int Steps { get; set; }

    public bool IsPressed { get; private set; }

    /// <summary>The player let go.</summary>
    public Callbacks OnReleased { get; } = new();
}
