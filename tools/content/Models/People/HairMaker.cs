/*
 * Writes one package per hair: a model with near, far and hat-hidden shapes, its material, and a
 * picture for each hair colour. Make numbers the names of both lists, asks StyleOf for a style,
 * and has Hair build the shapes. StyleOf works from the name lists alone, so the same number gives
 * the same style wherever it is asked.
 */
using ContentBuilder.Models.Files;

namespace ContentBuilder.Models.People;

/// <summary>A package for each hair of the game's list, men's from 800, women's from 900. Its words tell the cut. The client hides the node "hair_top" under hats.</summary>
public sealed class HairMaker : IContentMaker
{
    private const int FirstOfMen = 800, FirstOfWomen = 900;
    private const string Material = $"pc01_hair{Materials.Solid}_cv00"; // the end tells the slot of its picture

    /// <summary>
    /// The place in the list makes the number, not the digits in the name: "hair14_short_e" stands
    /// at 12 and becomes 812. Inserting a name renumbers those after it and can change their
    /// styles.
    /// </summary>
    private static readonly string[] s_men = ["hair00_short_a", "hair01_middle_a", "hair02_long_a", "hair03_middle_b", "hair04_middle_c",
        "hair05_middle_d", "hair06_middle_e",
        "hair07_short_b", "hair08_short_c", "hair09_samurai_a", "pay_hair00003", "pay_hair00004", "hair14_short_e", "hair15_middle_g",
        "hair16_middle_h", "hair10_ponny_a",
        "hair11_dread_a", "hair12_middle_f", "hair13_short_d", "hair17_long_b", "hair18_middle_f", "hair19_middle_g", "hair20_middle_h"];

    private static readonly string[] s_women = ["hair00_short_a", "hair01_middle_a", "hair02_long_a", "hair03_long_b", "hair04_short_b",
        "hair05_china_a", "hair06_middle_b",
        "hair07_long_c", "hair08_twin_a", "hair09_twin_b", "pay_hair00001", "pay_hair00002", "hair15_short_c", "hair16_short_d",
        "hair17_middle_d", "hair10_twin_c",
        "hair11_middle_c", "hair13_long_e", "hair14_twin_d", "hair18_long_f", "hair19_short_e", "hair20_middle_e", "hair21_twin_d"];

    public void Make(ContentOutput output)
    {
        (int, string)[] all = [.. Numbered(FirstOfMen, "pc01_m_", s_men), .. Numbered(FirstOfWomen, "pc01_f_", s_women)];
        // Painted once and shared, since the palettes depend on the hair colour and not on the
        // model.
        byte[][] colours = [.. Wardrobe.HairColours.Select(static c => FigurePictures.Colours(new() { Hair = c }))];
        foreach ((int model, string name) in all)
        {
            // The last two digits lead back to the place in the list, which holds as long as a
            // list has no more than 100 names.
            HairStyle style = StyleOf(model >= FirstOfWomen, model % 100);
            ContentPackage package = ModelPackage.Open(output, model, name, new($"{name}_prefab") { From = $"{name}.glb#hair" }, [$"{name}_000"]);
            package.Add($"{name}.glb", GlbFile.Write([Skeleton.Rig.Nodes(), new("hair")
            {
                Shape = Stand(Hair.UnderHats(style)),
                Far = Stand(Hair.UnderHats(style, far: true)),
                Children = [new("hair_top") { Shape = Stand(Hair.Top(style)) }], // a few facets, also from far away
            }]));
            package.Add($"{Material}.mat", Materials.Text("PORV/PORV_Char_LTN_NoCutoff", new { _MainTex = $"{name}_000.png" }));
            // The picture's number is the colour's index; the material above names 000, the first.
            for (int i = 0; i < colours.Length; i++)
            {
                package.Add($"{name}_{i:000}.png", colours[i], options: FigurePictures.Options);
            }
        }

        static Shape Stand(Shape hair) => Skeleton.Rig.Stand(hair.Made(Material));

        // Names that begin with "pay_" are already whole and get no body prefix.
        static IEnumerable<(int, string)> Numbered(int first, string body, string[] names) =>
            names.Select((n, i) => (first + i, n.StartsWith("pay_", StringComparison.Ordinal) ? n : body + n));
    }

    /// <summary>Those of one cut differ by their fringe, and when the fringes run out, by something more.</summary>
    /// <param name="number">In the game's list.</param>
    public static HairStyle StyleOf(bool woman, int number)
    {
        string[] names = woman ? s_women : s_men;
        HairCut cut = CutOf(names[number]);
        // Counts earlier names of the same cut. Women have three fringes, as Spiky is left out,
        // and men four. Woman 18 has three twin cuts before her: 3 % 3 gives Swept and 3 / 3 gives
        // Cowlick. Three extras allow nine women's or twelve men's hairs per cut before the number
        // leaves the enum.
        int before = names[..number].Count(n => CutOf(n) == cut), fringes = woman ? (int)HairFringe.Spiky : Enum.GetValues<HairFringe>().Length;
        return new(cut, (HairFringe)(before % fringes), (HairExtra)(before / fringes));
    }

    /// <summary>
    /// Expects the bare name from the lists, in three words; a body prefix would add words and
    /// match no pattern. "hair10_ponny_a" and the two-word "pay_" names end up as Tail through the
    /// last arm.
    /// </summary>
    private static HairCut CutOf(string name) => name.Split('_') switch
    {
        [_, "short", _] => HairCut.Short,
        [_, "middle", _] => HairCut.Bob,
        [_, "long" or "dread", _] => HairCut.Long,
        [_, "twin", _] => HairCut.TwinTails,
        [_, "china", _] => HairCut.Buns,
        [_, "samurai", _] => HairCut.Knot,
        _ => HairCut.Tail,
    };
}
