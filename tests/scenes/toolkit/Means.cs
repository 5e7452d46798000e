namespace Scenes.Toolkit;

/// <summary>What a player has under the hands.</summary>
public enum Means
{
    Mouse, Touch, Keyboard, Pad
}
