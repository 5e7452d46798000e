/*
 * Makes single boulders and a ramp with a stony border. Both sink partly below y = 0, so that no
 * lower edge shows on the ground.
 */
namespace ContentBuilder.Models.Props;

public static class Rocks
{
    public static Shape Make(int seed, double size) =>
        Solids.Blob(size, size * 0.72, size * 0.86, Paint.Rock, rough: 0.34, seed: seed).TurnedY(seed).Moved(0, size * 0.22, 0).Varied(seed, 0.05);

    /// <summary>A grassy ramp that rises toward +z to a shelf 2.3 high, held by boulders on the other sides.</summary>
    public static Shape Ledge()
    {
        (float Z, float Y, float Half)[] ribs = [(-5.5f, 0, 1.7f), (-3, 0.85f, 2.1f), (-0.5f, 1.8f, 2.3f), (1.5f, 2.3f, 2.6f), (3.8f, 2.35f, 1.9f)];
        Vector3[] left = [.. ribs.Select(static rib => new Vector3(-rib.Half, rib.Y, rib.Z))], right = [.. left.Select(static p => p with { X = -p.X })];
        // Runs back along the left edge and forward along the right, so neighbours in the list
        // share a side. The loop below does not join last to first: the front edge lies at y = 0
        // and needs no wall.
        Vector3[] rim = [.. left, .. right.Reverse()];
        Shape top = Solids.Of(Enumerable.Range(0, ribs.Length - 1).SelectMany(i =>
            (Vector3[][])[[left[i], left[i + 1], right[i]], [right[i], left[i + 1], right[i + 1]]]), Paint.Grass);
        Shape sides = Solids.Of(Enumerable.Range(0, rim.Length - 1).SelectMany(i =>
            (Vector3[][])[[rim[i], rim[i + 1], Foot(rim[i])], [rim[i + 1], Foot(rim[i + 1]), Foot(rim[i])]]), Paint.Rock);
        // Outwards settles which way the faces look, so the triangles above may be listed in
        // either order. A boulder's centre is at 0.25 of Top and its half height is 0.75 of it, so
        // before roughness it ends at Top: 0.4 + 1.2 = 1.6.
        return (top + sides).Outwards(new(0, -0.6f, 0)).Varied(4, 0.05) + Shape.Of((((double X, double Z, double Top)[])
        [
            (-2.05, -3.1, 0.95), (-2.2, -1.6, 1.6), (-2.35, -0.1, 2.1), (-2.5, 1.5, 2.5), (-2.2, 3.1, 2.45), (-1.2, 3.9, 2.4), (0, 4, 2.55),
            (1.2, 3.9, 2.45), (2.2, 3.1, 2.6), (2.5, 1.5, 2.4), (2.35, -0.1, 2.15), (2.2, -1.6, 1.5), (2.05, -3.1, 1),
        ]).Select(static (stone, i) => Solids.Blob(0.75 + i % 3 * 0.1, stone.Top * 0.75, 1, i % 2 == 0 ? Paint.Rock : Paint.RockDark, rough: 0.2, seed: i + 3)
            .Moved(stone.X, stone.Top * 0.25, stone.Z).Varied(i, 0.05)));

        static Vector3 Foot(Vector3 corner) => new(corner.X * 1.18f, -0.6f, corner.Z * 1.1f);
    }
}
