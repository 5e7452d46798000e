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
        Solids.Disc(x, y, z, size * 0.85, size, Paint.EyeDark) + Solids.Disc(x - size * 0.3, y + size * 0.38, z - 0.005, size * 0.32, size * 0.34, Paint.White, 6);
}
