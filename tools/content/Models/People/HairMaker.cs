using ContentBuilder.Models.Files;

namespace ContentBuilder.Models.People;

/// <summary>A package for each hair of the game's list, men's from 800, women's from 900. Its words tell the cut.</summary>
public sealed class HairMaker : IContentMaker
{
    private const string Material = "pc01_hair_cv00"; // the end tells the slot of its picture

    private static readonly string[] s_men = ["hair00_short_a", "hair01_middle_a", "hair02_long_a", "hair03_middle_b", "hair04_middle_c", "hair05_middle_d", "hair06_middle_e",
        "hair07_short_b", "hair08_short_c", "hair09_samurai_a", "pay_hair00003", "pay_hair00004", "hair14_short_e", "hair15_middle_g", "hair16_middle_h", "hair10_ponny_a",
        "hair11_dread_a", "hair12_middle_f", "hair13_short_d", "hair17_long_b", "hair18_middle_f", "hair19_middle_g", "hair20_middle_h"];

    private static readonly string[] s_women = ["hair00_short_a", "hair01_middle_a", "hair02_long_a", "hair03_long_b", "hair04_short_b", "hair05_china_a", "hair06_middle_b",
        "hair07_long_c", "hair08_twin_a", "hair09_twin_b", "pay_hair00001", "pay_hair00002", "hair15_short_c", "hair16_short_d", "hair17_middle_d", "hair10_twin_c",
        "hair11_middle_c", "hair13_long_e", "hair14_twin_d", "hair18_long_f", "hair19_short_e", "hair20_middle_e", "hair21_twin_d"];

    public void Make(ContentOutput output)
    {
        (int, string)[] all = [.. Numbered(800, "pc01_m_", s_men), .. Numbered(900, "pc01_f_", s_women)];
        byte[][] colours = [.. Wardrobe.HairColours.Select(static c => FigurePictures.Colours(new() { Hair = c }))];
        foreach ((int model, string name) in all)
        {
            Shape hair = Hair.Make(CutOf(name), model % 2 == 0 ? 1 : -1).Made(Material), far = Hair.Make(CutOf(name), far: true).Made(Material);
            ContentPackage package = ModelPackage.Open(output, model, name, new($"{name}_prefab") { From = $"{name}.glb#hair" }, [$"{name}_000"]);
            package.Add($"{name}.glb", GlbFile.Write([Skeleton.Rig.Nodes(), new("hair") { Shape = Skeleton.Rig.Stand(hair), Far = Skeleton.Rig.Stand(far) }]));
            package.Add($"{Material}.mat", Materials.Text("PORV/PORV_Char_LTN_NoCutoff", new { _MainTex = $"{name}_000.png" }));
            for (int i = 0; i < colours.Length; i++)
            {
                package.Add($"{name}_{i:000}.png", colours[i], options: FigurePictures.Options);
            }
        }

        static IEnumerable<(int, string)> Numbered(int first, string body, string[] names) =>
            names.Select((n, i) => (first + i, n.StartsWith("pay_", StringComparison.Ordinal) ? n : body + n));
    }

    /// <param name="number">In the game's list.</param>
    public static HairCut CutOf(bool woman, int number) => CutOf((woman ? s_women : s_men)[number]);

    private static HairCut CutOf(string name) =>
        name.Contains("short", StringComparison.Ordinal) ? HairCut.Short
        : name.Contains("long", StringComparison.Ordinal) || name.Contains("dread", StringComparison.Ordinal) ? HairCut.Long
        : name.Contains("middle", StringComparison.Ordinal) ? HairCut.Bob : HairCut.Tail;
}
