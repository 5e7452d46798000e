using ContentBuilder.Models.Files;

namespace ContentBuilder.Models.Props;

/// <summary>What belongs to a town's square, streets and harbour.</summary>
public static partial class TownThings
{
    private const int LanternsOnGarland = 7;

    public static Shape Barrel() => Solids.Lathe([(0.36, 0), (0.45, 0.35), (0.45, 0.6), (0.36, 0.95)], 8, "C98F6B", even: true)
        + Solids.Lathe([(0.47, 0.42), (0.47, 0.54)], 8, Paint.Trunk, even: true, cap: false);

    /// <summary>Along x, 4 long.</summary>
    public static Shape LowWall() => Solids.Box(4, 1.5, 0.5, Paint.Rock).Moved(0, -0.8, 0) + Solids.Box(4, 0.14, 0.66, "E3D3DA").Moved(0, 0.7, 0)
        + Solids.Box(0.7, 1.9, 0.7, Paint.RockDark, top: 0.85).Moved(2, -0.8, 0);

    /// <summary>A basin for water of radius 2.4, and the three horns on its column, which hold a flame 3.5 above the ground.</summary>
    public static Shape Fountain() => Solids.Lathe([(2.8, -0.1), (2.75, 0.55), (2.35, 0.6), (2.3, 0.1)], 12, "E3D3DA", even: true, cap: false).Varied(3, 0.04)
        + Shape.Of(Enumerable.Range(0, 3).Select(static i =>
            Horns.One([(0.6, 1.9), (0.95, 2.8), (0.8, 3.7), (0.3, 4.5)], [0.2, 0.17, 0.11, 0.02], Paint.HornOld).TurnedY(i * Math.Tau / 3))).Made(Materials.Crown);

    /// <summary>Stops whoever wades; the horns on it do not, or they would hold who jumps between them.</summary>
    public static Shape FountainColumn() =>
        Solids.Lathe([(0.8, 0), (0.5, 0.6), (0.42, 1.4), (0.9, 1.8), (0.9, 1.95)], 8, Paint.Rock, even: true).Made(Materials.Trunk);

    /// <summary>Rings of slabs that lie on flat ground, so low that marks on the ground still show.</summary>
    public static Shape Paving(double radius, string light = "F7E8D2", string dark = "D9B7B4")
    {
        const double Slab = 1.15, Joint = 0.04;
        var slabs = new List<Shape>();
        for (int ring = 0; (ring + 1) * Slab <= radius; ring++)
        {
            double inner = ring * Slab + Joint, outer = (ring + 1) * Slab - Joint;
            int count = 6 + ring * 5;
            for (int i = 0; i < count; i++)
            {
                double from = Math.Tau * (i + ring * 0.5) / count + Joint / outer, to = from + Math.Tau / count - 2 * Joint / outer;
                slabs.Add(Solids.Of([[At(inner, from), At(outer, from), At(outer, to), At(inner, to)]], ring % 3 == 0 ? dark : light));
            }
        }
        return Shape.Of(slabs).Outwards(new(0, -1, 0)).Varied(7, 0.045).Marking();

        static Vector3 At(double distance, double angle) => new((float)(Math.Sin(angle) * distance), 0.006f, (float)(Math.Cos(angle) * distance));
    }

    /// <summary>A rope with pennants between two poles, along x.</summary>
    public static Shape Garland(double length)
    {
        string[] colours = [Paint.RoofCoral, Paint.Wall, Paint.RoofTeal, Paint.Gold];
        const int Pieces = 2 * (LanternsOnGarland + 1);
        return Shape.Of(Enumerable.Range(0, Pieces).Select(i =>
        {
            Vector3 from = OnRope(length, (double)i / Pieces), to = OnRope(length, (i + 1.0) / Pieces);
            Shape pennant = Solids.Of([[Vector3.Lerp(from, to, 0.2f), Vector3.Lerp(from, to, 0.8f), (from + to) / 2 - Vector3.UnitY * 0.4f]], colours[i % 4]);
            return Solids.Stick(from, to, 0.02, 0.02, 3, Paint.Trunk, cap: false) + pennant.TwoSided();
        })) + Shape.Of(((double[])[0, 1]).Select(end => Solids.Stick(OnRope(length, end) with { Y = 0 }, OnRope(length, end), 0.08, 0.05, 5, Paint.Trunk)));
    }

    public static Shape GarlandLanterns(double length) => Shape.Of(Enumerable.Range(1, LanternsOnGarland).Select(i =>
        Solids.Blob(0.11, 0.14, 0.11, "FFE9A8", fine: 0).As(Finish.Glow).Moved(OnRope(length, i / (LanternsOnGarland + 1.0)) - Vector3.UnitY * 0.14f)));

    public static Shape Boat(string sail) => Solids.Box(1.2, 1, 4, Paint.Beam, top: 1.6).Moved(0, -0.3, 0)
        + Solids.Box(0.16, 6, 0.16, Paint.Trunk)
        + Solids.Of([[new(0, 1.3f, -0.2f), new(0, 5.9f, -0.2f), new(0.4f, 1.3f, -3)]], Paint.Wall).TwoSided()
        + Solids.Of([[new(0, 1.3f, 0.2f), new(0, 5, 0.2f), new(0.3f, 1.1f, 2.6f)]], sail).TwoSided();

    /// <summary>The rope sags between its poles, above the usual height of the camera.</summary>
    private static Vector3 OnRope(double length, double share) => new((float)((share - 0.5) * length), (float)(6.2 - 2.6 * share * (1 - share)), 0);
}
