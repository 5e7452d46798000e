/*
 * Copies the source's world X and Z to the dot's X and Y in LateFrame, and colours it by whether
 * the source plays.
 */
namespace Scenes.Devices;

/// <summary>Shows where a source is.</summary>
internal sealed class SoundDot : Behaviour
{
    public SoundSource Source { get; init; } = null!;
    public Sprite Dot { get; init; } = null!;

    protected override void LateFrame()
    {
        Vector3 place = Source.Node.Position;
        Node.LocalPosition = new(place.X, place.Z, 0);
        Dot.Colour = Source.Playing ? Colour.Hex("62DCC3") : Colour.Hex("8890B8");
    }
}
