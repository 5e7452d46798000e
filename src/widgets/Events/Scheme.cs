namespace Widgets;

/// <summary>What the player pointed with last.</summary>
public enum Scheme
{
    Mouse, Touch,

    /// <summary>Keys and game pads.</summary>
    Controller
}
