using ContentBuilder.Models.Files;
using ContentBuilder.Models.Motions;
using ContentBuilder.Vectors;
using static ContentBuilder.Models.Motions.Timing;

namespace ContentBuilder.Models.Effects;

/// <summary>
/// The models that skills show, by their number in the game's list. Eight kinds in several colours: neighbours differ, and each number always
/// looks the same.
/// </summary>
public sealed class SkillMaker : IContentMaker
{
    /// <summary>How the grains of one kind behave; sizes are in units.</summary>
    /// <param name="Up">How fast they rise; below 0 they fall.</param>
    /// <param name="Circle">Whether a circle turns on the ground.</param>
    private sealed record Kind(string Picture, int Burst, int Rate, double Size, double Speed, double Life, double Spread, double Radius, double Up, bool Circle);

    private static readonly Kind[] s_kinds = [
        new("", 0, 46, 3.5, 14, 1.2, 40, 18, 2, true), // gathering
        new("star", 20, 0, 8, 110, 0.5, 180, 3, 0, false), // striking
        new("leaf", 10, 26, 5, 30, 1.1, 30, 14, 1.4, true), // healing
        new("", 12, 60, 9, 40, 0.7, 35, 8, 3, false), // burning
        new("star", 16, 20, 6, 60, 0.9, 60, 12, -5, false), // freezing
        new("ring", 3, 5, 16, 12, 0.8, 20, 4, 0.6, false), // blowing
        new("star", 8, 40, 5, 70, 1, 8, 14, 1, true), // shining
        new("", 30, 0, 7, -46, 0.8, 180, 34, 0, true)]; // drawing in

    private static readonly string[] s_colours = ["5FB4FF", "FFC23C", "5FE07A", "FF7A3C", "8FD8FF", "3FDCC0", "FFE28A", "B07CFF", "FF6FA8", "FF6A5A"];

    private static readonly MotionSketch s_play = new("play", 2, static (p, t) =>
    {
        double size = Keys(t, (0, 0.05), (0.12, 1.06), (0.18, 1), (0.8, 1), (1, 0.01)) - 1;
        p.Turn("circle", 0, 300 * t).Swell("circle", size, 0);
    });

    public void Make(ContentOutput output)
    {
        byte[][] pictures = [.. ((string[])["star", "leaf", "ring"]).Select(p => new SvgPicture($"effects/{p}.svg", output.ReadText($"effects/{p}.svg")).Draw(0.5f).ToPng())];
        foreach (int number in Enumerable.Range(1, 95).Concat(Enumerable.Range(301, 30)))
        {
            string name = $"eff_{number:000}", colour = s_colours[number * 3 % s_colours.Length];
            Kind kind = s_kinds[number % s_kinds.Length];
            ModelNode circle = new("circle") { Shape = Circle(colour).Made("circle") };
            var template = new Template($"{name}_prefab")
            {
                Children = [new("circle") { Active = kind.Circle, From = $"{name}.glb#circle" }, Grains(kind, colour)],
            };
            template.With("ModelBehaviour", new { typeFlag = 512 }).With("ClipPlayer", new { Default = $"{name}.glb#{s_play.Name}" });
            ContentPackage package = ModelPackage.Open(output, 10000 + number, name, template, motions: [(0, s_play.Name)]);
            package.Add($"{name}.glb", GlbFile.Write([circle], [s_play.Make([circle])]), options: ModelPackage.Options([s_play]));
            package.Add("circle.mat", Materials.Text("EffectAlpha"));
            package.Add("grain.mat", Materials.Text("ORV/Particles/Alpha Blended", kind.Picture.Length == 0 ? null : new { _MainTex = "grain.png" }));
            if (kind.Picture.Length > 0)
            {
                package.Add("grain.png", pictures[kind.Picture switch { "star" => 0, "leaf" => 1, _ => 2 }]);
            }
        }
    }

    private static Template Grains(Kind kind, string colour) => new Template("grains") { Position = new(0, kind.Circle ? 0.1f : 0.9f, 0), Euler = new(-90, 0, 0) }.With("Particles", new
    {
        Shared = (string[])["grain.mat"],
        StartColour = $"{colour}FF",
        EndColour = "FFFFFF40",
        kind.Burst,
        kind.Rate,
        Loop = false,
        Duration = 1.4,
        StartSize = kind.Size,
        EndSize = 0.35,
        StartSpeed = kind.Speed,
        Lifetime = kind.Life,
        Variation = 0.4,
        kind.Spread,
        kind.Radius,
        Gravity = -kind.Up,
        Spin = 120,
        WorldSpace = true,
    });

    /// <summary>Two rings with a star of leaves between them, flat on the ground.</summary>
    private static Shape Circle(string colour)
    {
        Shape circle = Ring(0.92, 1) + Ring(0.5, 0.54);
        for (int i = 0; i < 8; i++)
        {
            circle += Solids.Of([[new(0, 0, 0.56f), new(0.1f, 0, 0.73f), new(0, 0, 0.9f), new(-0.1f, 0, 0.73f)]], colour).TurnedY(i * Math.Tau / 8);
        }
        return circle.Moved(0, 0.06, 0).Outwards(new(0, -5, 0)).Each(static f => f with { Colour = f.Colour * 0.97f });

        Shape Ring(double inner, double outer) => Solids.Lathe([(inner, 0), (outer, 0.001)], 24, colour, even: true, cap: false);
    }
}
