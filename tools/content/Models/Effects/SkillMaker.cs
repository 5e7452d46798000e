/*
 * Builds one content package for each skill effect number, holding a prefab, a mesh with one
 * motion, and the materials and pictures of its particles. Make gets the look of a number from Of,
 * then passes it to Play for the motion, ShapeOf for the mesh and Emitter for each kind of grain.
 * The name in Figure ties the results together, since mesh node, motion, prefab child and material
 * all bear it.
 */
using ContentBuilder.Models.Files;
using ContentBuilder.Models.Motions;
using ContentBuilder.Vectors;
using static ContentBuilder.Models.Effects.SkillLooks;
using static ContentBuilder.Models.Motions.Timing;

namespace ContentBuilder.Models.Effects;

/// <summary>The models that skills show, by their number in the game's list.</summary>
public sealed class SkillMaker : IContentMaker
{
    private const string Figure = "figure";
    private const int Rays = 6;

    /// <summary>How wide a circle's lines are, in metres: the same for small and large ones.</summary>
    private const double Line = 0.07;

    /// <summary>
    /// A grain's Picture must be one of these or empty, because Make looks up any other name in the
    /// dictionary and throws.
    /// </summary>
    private static readonly string[] s_pictures = ["star", "leaf", "ring", "flame"];

    public void Make(ContentOutput output)
    {
        Dictionary<string, byte[]> pictures = s_pictures.ToDictionary(
            static p => p, p => new SvgPicture($"effects/{p}.svg", output.ReadText($"effects/{p}.svg")).Draw(0.5f).ToPng());
        foreach (int number in Enumerable.Range(0, 96).Concat(Enumerable.Range(301, 30)))
        {
            string name = $"eff_{number:000}";
            Look look = Of(number);
            MotionSketch play = Play(look);
            ModelNode figure = new(Figure) { Shape = ShapeOf(look).Made(Figure) };
            var template = new Template($"{name}_prefab")
            {
                Children = [new(Figure) { Active = look.Circle > 0 || look.Cuts, From = $"{name}.glb#{Figure}" }, .. look.Grains.Select(g => Emitter(g, look))],
            };
            template.With("ModelBehaviour", new { typeFlag = 512 }).With("ClipPlayer", new { Default = $"{name}.glb#{play.Name}" });
            ContentPackage package = ModelPackage.Open(output, 10000 + number, name, template, motions: [(0, play.Name)]);
            package.Add($"{name}.glb", GlbFile.Write([figure], [play.Make([figure])]), options: ModelPackage.Options([play]));
            package.Add($"{Figure}.mat", Materials.Text("EffectAlpha", colours: new { _Color = "FFFFFFA0" })); // fighters stay visible behind it
            // Emitters may share a picture, so Distinct keeps a material from being added twice.
            // An empty picture still gets grain_.mat, without a texture, because Emitter names
            // that material too.
            foreach (string picture in look.Grains.Select(static g => g.Picture).Distinct())
            {
                package.Add($"grain_{picture}.mat",
                    Materials.Text("ORV/Particles/Alpha Blended", picture.Length == 0 ? null : new { _MainTex = $"{picture}.png" }));
                if (picture.Length > 0)
                {
                    package.Add($"{picture}.png", pictures[picture]);
                }
            }
        }
    }

    private static MotionSketch Play(Look look) => new("play", look.Seconds, (p, t) =>
    {
        // Swell gets the difference from full size, so 1 is taken off the keys: 1.2 becomes 0.2.
        // Looping looks stay at 0, which the subtraction does not touch.
        double size = look.Loops ? 0
            : (look.Cuts ? Keys(t, (0, 0.2), (0.15, 1), (0.4, 1.2), (0.5, 0.01))
            : Keys(t, (0, 0.05), (0.12, 1.06), (0.18, 1), (0.8, 1), (1, 0.01))) - 1;
        p.Turn(Figure, 0, look.Cuts ? 0 : 180 * t).Swell(Figure, size, look.Pillar > 0 || look.Cuts ? size : 0);
    }, look.Loops);

    /// <summary>
    /// Emission ends one Life before the look does, so that late grains can still fade: 2 s with a
    /// Life of 0.5 s leaves 1.5 s. Colours must come without alpha, which is appended here.
    /// </summary>
    private static Template Emitter(Grains grains, Look look) =>
        new Template("grains") { Position = new(0, (float)grains.Height, 0), Euler = new(-90, 0, 0) }.With("Particles", new
        {
            Shared = (string[])[$"grain_{grains.Picture}.mat"],
            StartColour = $"{grains.Colour ?? look.Colour}FF",
            EndColour = "FFFFFF30",
            grains.Burst,
            grains.Rate,
            Loop = look.Loops,
            Duration = Math.Max(look.Seconds - grains.Life, 0.1),
            StartSize = grains.Size,
            EndSize = grains.Growth,
            StartSpeed = grains.Speed,
            Lifetime = grains.Life,
            Variation = 0.4,
            grains.Spread,
            grains.Radius,
            Gravity = -grains.Up,
            grains.Spin,
            WorldSpace = true,
        });

    private static Shape ShapeOf(Look look)
    {
        if (look.Cuts)
        {
            Shape stroke = Solids.Stick(new(0, 0, 0), new(0, 1.5f, 0), 0.17, 0.001, 4, look.Colour)
                + Solids.Stick(new(0, 0, 0), new(0, -1.5f, 0), 0.17, 0.001, 4, look.Colour);
            // Turns of 0.9 and -0.7 radians cross the strokes at nearly a right angle. The shift
            // comes before the last turn, so the cross also swings sideways around the origin.
            return (stroke.TurnedZ(0.9) + stroke.TurnedZ(-0.7)).Moved(0, 0, 0.8).TurnedY(0.3);
        }
        Shape shape = Circle(look.Colour, Math.Max(look.Circle, 0.1));
        for (int i = 0; i < Rays && look.Pillar > 0; i++)
        {
            float height = (float)look.Pillar * (i % 2 == 0 ? 1 : 0.6f), radius = (float)look.Circle * 0.75f;
            shape += Solids.Of([[new(-0.035f, 0, radius), new(0.035f, 0, radius), new(0, height, radius)]], look.Colour).TwoSided()
                .TurnedY(i * Math.Tau / Rays);
        }
        return shape;
    }

    /// <summary>Two rings with a star of leaves between them, flat on the ground.</summary>
    private static Shape Circle(string colour, double radius)
    {
        Shape circle = Ring(radius) + Ring(radius * 0.54);
        // The leaves have to fit between the rings. At radius 1 they reach from 0.57 to 0.91,
        // while the inner ring ends at 0.54 and the outer one starts at 0.93.
        float middle = (float)radius * 0.74f, length = (float)Math.Min(radius * 0.17, 0.24);
        for (int i = 0; i < 8; i++)
        {
            circle += Solids.Of([[new(0, 0, middle - length), new(length / 2, 0, middle), new(0, 0, middle + length), new(-length / 2, 0, middle)]], colour)
                .TurnedY(i * Math.Tau / 8);
        }
        return circle.Moved(0, 0.06, 0).Outwards(new(0, -5, 0)).Each(static f => f with { Colour = f.Colour * 0.97f });

        // The width in Line holds from a radius of 0.875 m upwards; below that it is 8 percent, so
        // a ring of 0.5 m gets 0.04 m.
        Shape Ring(double outer) => Solids.Lathe([(outer - Math.Min(Line, outer * 0.08), 0), (outer, 0.001)], 24, colour, even: true, cap: false);
    }
}
