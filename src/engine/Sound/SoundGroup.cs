/*
 * Holds a volume that SoundSource clamps to 0 to 1 and multiplies into its own, so a change
 * reaches playing sources at their next frame.
 */
namespace Engine;

/// <summary>Sources that share one volume.</summary>
public sealed class SoundGroup(string name)
{
    public static SoundGroup Music { get; } = new("bgm");
    public static SoundGroup Effects { get; } = new("se");
    public static SoundGroup Effects3D { get; } = new("se3d");
    public static SoundGroup Jingles { get; } = new("jingle");
    public static SoundGroup Films { get; } = new("film");

    public string Name { get; } = name;

    /// <summary>0 to 1.</summary>
    public float Volume { get; set; } = 1;
}
