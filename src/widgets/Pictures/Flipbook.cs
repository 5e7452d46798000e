namespace Widgets;

/// <summary>Plays the sprites whose names begin with a prefix, in the order of their names, on the sprite of its node.</summary>
public sealed class Flipbook : Behaviour
{
    public string Prefix { get; set; } = "";

    /// <summary>Pictures a second.</summary>
    public int Rate { get; set; } = 30;

    public bool Loop { get; set; } = true;

    public bool IsPlaying { get; set; } = true;

    public void Restart() => NotBuilt.Yet();
}
