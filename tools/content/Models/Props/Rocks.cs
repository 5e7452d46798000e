namespace ContentBuilder.Models.Props;

public static class Rocks
{
    public static Shape Make(int seed, double size) =>
        Solids.Blob(size, size * 0.72, size * 0.86, Paint.Rock, rough: 0.34, seed: seed).TurnedY(seed).Moved(0, size * 0.22, 0).Varied(seed, 0.05);

    /// <summary>A grassy ramp that rises toward +z to a shelf 2.3 high, with bare rock on the other sides.</summary>
    public static Shape Ledge()
    {
        (float Z, float Y, float Half)[] ribs = [(-5.5f, 0, 1.7f), (-3, 0.85f, 2.1f), (-0.5f, 1.8f, 2.3f), (1.5f, 2.3f, 2.6f), (3.8f, 2.35f, 1.9f)];
        Vector3[] left = [.. ribs.Select(static rib => new Vector3(-rib.Half, rib.Y, rib.Z))], right = [.. left.Select(static p => p with { X = -p.X })];
        Vector3[] rim = [.. left, .. right.Reverse()];
        Shape top = Solids.Of(Enumerable.Range(0, ribs.Length - 1).SelectMany(i =>
            (Vector3[][])[[left[i], left[i + 1], right[i]], [right[i], left[i + 1], right[i + 1]]]), Paint.Grass);
        Shape sides = Solids.Of(Enumerable.Range(0, rim.Length - 1).SelectMany(i =>
            (Vector3[][])[[rim[i], rim[i + 1], Foot(rim[i])], [rim[i + 1], Foot(rim[i + 1]), Foot(rim[i])]]), Paint.Cliff);
        return (top + sides).Outwards(new(0, -0.6f, 0)).Varied(4, 0.05);

        static Vector3 Foot(Vector3 corner) => new(corner.X * 1.18f, -0.6f, corner.Z * 1.1f);
    }
}
