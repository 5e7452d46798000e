/*
 * Keeps the palette as six-digit hex strings and turns them into red, green and blue vectors,
 * which both forms of mixing work on.
 */
using System.Globalization;

namespace ContentBuilder.Models.Geometry;

/// <summary>The colours of the world, before any light falls on them. Channels run from 0 to 1.</summary>
public static class Paint
{
    public const string Grass = "9AD466", GrassDeep = "6FC274", Meadow = "D6E272", Path = "F1D9A4", Sand = "FBE6B8",
        Rock = "B9ABCB", RockDark = "9D93BD", Cliff = "CDB4B0",
        Leaf = "5FC28C", LeafTop = "8ED174", Pine = "47AD90", Gold = "F8BF59", GoldTop = "FFE08A", Blossom = "FF9F93", BlossomTop = "FFD0B8", Trunk = "8D6257",
        RoofCoral = "F27A5E", RoofTeal = "3FA7A8", Wall = "FFF1DA", Beam = "A8745C",
        Water = "3FC3CB", WaterDeep = "2B92C4", WaterShore = "9BE6D8", Mountain = "A5A9E2", Cloud = "FFFAF2",
        Light = "FFD978", EyeDark = "2A2D55", Skin = "FFD9BA", Horn = "6470B8", HornOld = "AAB2E4", Hem = "FFD67A", Leather = "8A5A4C", White = "FFFFFF";

    public static Vector3 Hex(string rrggbb)
    {
        uint v = uint.Parse(rrggbb, NumberStyles.HexNumber, CultureInfo.InvariantCulture);
        // Red sits in the highest byte: "FF9F93" gives 255, 159, 147, and so about (1, 0.62,
        // 0.58). A leading # makes the parse throw.
        return new Vector3((v >> 16) & 255, (v >> 8) & 255, v & 255) / 255;
    }

    public static Vector3 Mix(string a, string b, double t) => Mix(Hex(a), Hex(b), t);
    /// <summary>
    /// Nothing clamps t: 0 gives a, 1 gives b, and values beyond run past them.
    /// </summary>
    public static Vector3 Mix(Vector3 a, Vector3 b, double t) => a + (b - a) * (float)t;
}
