/*
 * Turns a table into particle prefabs and writes the pictures and materials that they share with
 * other effects. Make first writes the looks, then reads the table, groups its rows by effect, and
 * lets Part turn each row into one child of that effect's prefab. Row looks fields up by the name
 * of their column. Bad places, ways, numbers or missing columns stop the build with an error that
 * names the table and the line.
 */
using System.Globalization;
using ContentBuilder.Models.Files;
using ContentBuilder.Vectors;

namespace ContentBuilder.Models.Effects;

/// <summary>Dust, sparks and weather out of one table. Rows of one name become parts of one effect.</summary>
public sealed class ParticleMaker : IContentMaker
{
    /// <summary>Where the effects' shared pictures and materials lie.</summary>
    public const string Folder = "effect/look";

    private const string Table = "effects/particles.csv";

    /// <summary>Effects that loop in so wide a room are weather.</summary>
    private const int WeatherRadius = 200;

    /// <summary>For ways that a name tells: the turn of a node whose forward axis then points there.</summary>
    private static readonly Dictionary<string, Vector3> s_ways = new()
    {
        ["up"] = new(-90, 0, 0),
        ["down"] = new(90, 0, 0),
        ["side"] = new(0, 90, 0),
        ["ahead"] = Vector3.Zero,
        ["round"] = Vector3.Zero,
    };

    public void Make(ContentOutput output)
    {
        foreach (string picture in (string[])["star", "leaf", "ring"])
        {
            output.BuiltIn($"{Folder}/{picture}.png", new SvgPicture($"effects/{picture}.svg", output.ReadText($"effects/{picture}.svg")).Draw(1).ToPng());
        }
        // Each of the two shaders gives one material without a picture and three with one, such as
        // mix.mat and mix_star.mat. Part and BulletMaker build these names themselves, so the
        // pattern must stay.
        foreach ((string look, string shader) in ((string, string)[])[("mix", "ORV/Particles/Alpha Blended"), ("glow", "ORV/Particles/Additive")])
        {
            output.BuiltIn($"{Folder}/{look}.mat", Materials.Text(shader));
            foreach (string picture in (string[])["star", "leaf", "ring"])
            {
                output.BuiltIn($"{Folder}/{look}_{picture}.mat", Materials.Text(shader, new { _MainTex = $"{picture}.png" }));
            }
        }
        string text = output.ReadText(Table);
        // The first line names the columns. Fields are found through these names, so the order of
        // columns in the table is free.
        string[] columns = text[..text.IndexOf('\n', StringComparison.Ordinal)].Split(',');
        // Rows of one effect need not stand together. GroupBy keeps them in the table's order, and
        // that order gives each part its index.
        foreach (IGrouping<string, Row> effect in CsvSource.Rows(text).Select(r => new Row(r.Line, columns, r.Fields)).GroupBy(static r => r["effect"]))
        {
            string name = effect.Key[(effect.Key.LastIndexOf('/') + 1)..];
            output.BuiltIn($"{effect.Key}.prefab", new Template(name) { Children = [.. effect.Select(Part)] }.ToText());
        }
    }

    private static Template Part(Row row, int index)
    {
        // A duration of 0 stands for an effect that loops; Duration then becomes 5, as the
        // particles still need a cycle.
        double seconds = Number("seconds");
        // Three numbers with single spaces between them, given in units and divided into metres.
        float[] place = [.. row["place"].Split(' ').Select(static n => float.Parse(n, CultureInfo.InvariantCulture) / Units.PerMetre)];
        if (place.Length != 3 || !s_ways.TryGetValue(row["way"], out Vector3 way))
        {
            throw new ContentException(Table, row.Line, "A place has three numbers, and a way is one of " + string.Join(", ", s_ways.Keys) + ".");
        }
        // The index keeps the names of the parts apart. The underscore is added only for a row
        // with a picture: "mix" alone gives mix.mat, and with "star" it gives mix_star.mat.
        return new Template($"particles_{index}") { Position = new(place[0], place[1], place[2]), Euler = way }.With("Particles", new
        {
            Shared = (string[])[$"{Folder}/{row["look"]}{(row["picture"].Length > 0 ? "_" : "")}{row["picture"]}.mat"],
            StartColour = row["colour"],
            EndColour = row["end"],
            Burst = (int)Number("burst"),
            Rate = Number("rate"),
            Loop = seconds == 0,
            Duration = seconds == 0 ? 5 : seconds,
            StartSize = Number("size"),
            EndSize = Number("grow"),
            StartSpeed = Number("speed"),
            Lifetime = Number("life"),
            Variation = Number("vary"),
            Gravity = Number("fall"),
            Noise = Number("stray"),
            Spread = Number("spread"),
            Radius = Number("radius"),
            Stretch = Number("stretch"),
            Spin = Number("spin"),
            WorldSpace = true,
            FadeNear = seconds == 0 && Number("radius") >= WeatherRadius ? 200 : 0, // weather flies past the camera
        });

        // An empty or misspelt field throws here instead of counting as 0, since 0 has a meaning
        // of its own in some columns, such as seconds.
        double Number(string column) => double.TryParse(row[column], CultureInfo.InvariantCulture, out double number) ? number
            : throw new ContentException(Table, row.Line, $"{column} is no number.");
    }

    private sealed record Row(int Line, string[] Columns, string[] Fields)
    {
        /// <summary>
        /// An unknown column gives -1, and a row that is too short has no field at that index; both
        /// throw. A field that is there but empty is returned as it is, which lets "picture" be
        /// left blank.
        /// </summary>
        public string this[string column] => Array.IndexOf(Columns, column) is >= 0 and var i && i < Fields.Length ? Fields[i]
            : throw new ContentException(Table, Line, $"There is no {column}.");
    }
}
