using ContentBuilder.Models.Files;

namespace ContentBuilder.Models.Creatures;

internal static class Limbs
{
    public static Shape Hang(this Shape shape, Rig rig, string bone)
    {
        Influence[] one = [new(rig.Prefix + bone, 1)];
        return shape.On(_ => one);
    }

    /// <summary>A dark eye with a light in it, looking toward -z.</summary>
    public static Shape Eye(double x, double y, double z, double size) =>
        Solids.Disc(x, y, z, size * 0.85, size, Paint.EyeDark)
            + Solids.Disc(x - size * 0.3, y + size * 0.38, z - 0.005, size * 0.32, size * 0.34, Paint.White, 6);

    /// <summary>A slanted eye that shines in the dark.</summary>
    /// <param name="side">-1 or 1; the place is that of side 1.</param>
    public static Shape GlowingEye(int side, Vector3 place, double size, string colour) =>
        Solids.Blob(size, size * 0.62, size * 0.5, colour, fine: 0).As(Finish.Glow).TurnedZ(side * 0.45).Moved(place with { X = place.X * side });
}
