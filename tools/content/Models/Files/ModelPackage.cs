using ContentBuilder.Models.Motions;

namespace ContentBuilder.Models.Files;

/// <summary>The package of one model, with the names by which the game finds its parts.</summary>
public static class ModelPackage
{
    /// <summary>The resource id of a model's number.</summary>
    public static string IdOf(int model) => $"MI{model % 100000:00000}0";

    /// <param name="name">The model's name in the game's tables.</param>
    /// <param name="textures">The name of the first texture of each slot; the zeros at its end count up.</param>
    /// <param name="motions">The name of the motion for each number.</param>
    /// <param name="bones">Those that something may be hung on.</param>
    public static ContentPackage Open(ContentOutput output, int model, string name, Template template, IEnumerable<string>? textures = null,
        IEnumerable<(int Number, string Motion)>? motions = null, IEnumerable<string>? bones = null)
    {
        (int Number, string Motion)[] acts = [.. (motions ?? []).OrderBy(static m => m.Number)];
        ContentPackage package = output.Package(IdOf(model)).Add($"{name}_mtxt.bytes", DataFile.Write(
            ("texture", Numbered(textures ?? [])), ("motion", acts.Select(m => (Text(m.Number), (object)$"{name}_{m.Motion}"))),
            ("bone", (bones ?? []).Select(static (b, i) => (b, (object)i)))));
        package.Add($"{name}_prefab.prefab", template.ToText());
        foreach (string motion in acts.Select(static m => m.Motion).Distinct())
        {
            package.Add($"{name}_{motion}.prefab", new Template($"{name}_{motion}").With("ClipPlayer", new { Default = $"{name}.glb#{motion}" }).ToText());
        }
        return package;

        static IEnumerable<(string, object)> Numbered(IEnumerable<string> texts) => texts.Select(static (t, i) => (Text(i), (object)t));
        static string Text(int number) => number.ToString(System.Globalization.CultureInfo.InvariantCulture);
    }

    /// <summary>Options for a model file with motions. Steps call for dust and sound.</summary>
    public static object Options(IReadOnlyCollection<MotionSketch> motions) => new
    {
        frameRate = MotionSketch.FrameRate,
        loops = motions.Where(static m => m.Loops).Select(static m => m.Name).ToArray(),
        events = motions.SelectMany(static m =>
            m.Steps.Select(s => new { clip = m.Name, time = Math.Round(s * m.Seconds, 3), operation = "FuncStomp", number = 0 })).ToArray(),
    };
}
