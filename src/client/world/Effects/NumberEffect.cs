namespace gameMainParts;

/// <summary>The view of one floating number.</summary>
public sealed partial class NumberEffect
{
    public enum FontColor
    {
        BLUE, GRAY, GREEN, RED, WHITE, YELLOW, MAX
    }
}
