/*
 * Writes the arcs of weapon blows as built-in files: one shared material, then a mesh with its
 * motion and a prefab for each entry of s_blows. Crescent shapes the mesh from reach and colour,
 * while the tilt goes only into the prefab and the sweep is the same for all. Three further
 * prefabs hold no arc, just a single burst of sparks whose material lies in the folder of
 * ParticleMaker.
 */
using ContentBuilder.Models.Files;
using ContentBuilder.Models.Motions;
using static ContentBuilder.Models.Motions.Timing;

namespace ContentBuilder.Models.Effects;

/// <summary>The bright arcs that weapons draw. The game shows one for each blow and takes it away after two seconds.</summary>
public sealed class SlashMaker : IContentMaker
{
    private const string Folder = "effect/SlashEffect", Arc = "arc";
    /// <summary>
    /// A float, so that dividing the int step counters by it in Crescent gives fractions; with an
    /// int, nearly all shares would be 0.
    /// </summary>
    private const float Steps = 14;

    /// <summary>The name's end, the turn of the arc in degrees, how far it reaches around, and its colour.</summary>
    private static readonly (string Name, Vector3 Turn, double Reach, string Colour)[] s_blows = [
        ("r_attack01", new(0, 0, 8), 150, "BFE4FF"), ("r_attack02", new(0, 0, 82), 130, "BFE4FF"),
        ("r_attack03", new(0, 0, -12), 170, "FFE6A8"), ("r_attack04", new(0, 0, 38), 150, "BFE4FF"),
        ("r_attack06", new(0, 0, -38), 150, "BFE4FF"), ("r_attack07", new(0, 0, 64), 170, "CBA6FF"),
        ("r_attack08", new(0, 0, 0), 300, "FFE6A8"), ("r_attack09", new(0, 0, 90), 170, "FFB0A6"),
        ("r_attack10", new(0, 0, -64), 170, "8FF0A4"), ("r_attack11", new(0, 0, 20), 200, "BFE4FF"),
        ("r_attack12", new(0, 0, -20), 200, "FFE6A8"), ("r_attack13", new(0, 0, 50), 300, "CBA6FF"),
        ("l_attack01", new(0, 0, 172), 150, "BFE4FF"), ("l_attack02", new(0, 0, 98), 130, "BFE4FF")];

    /// <summary>The sweep takes the first tenth; then nothing is left to see.</summary>
    private static readonly MotionSketch s_sweep = new("sweep", 2.4, static (p, t) =>
    {
        // Times are shares of 2.4 s: the arc reaches full size at 0.12 s and has shrunk to a
        // thousandth by 0.31 s. Taking off 1 turns the keys into differences from full size.
        double size = Keys(t, (0, 0.55), (0.05, 1), (0.12, 1.12), (0.13, 0.001)) - 1;
        p.Turn(Arc, 0, Keys(t, (0, 70), (0.09, -50))).Swell(Arc, size, size);
    });

    public void Make(ContentOutput output)
    {
        output.BuiltIn($"{Folder}/slash.mat", Materials.Text("Effect"));
        foreach ((string name, Vector3 turn, double reach, string colour) in s_blows)
        {
            ModelNode arc = new(Arc) { Shape = Crescent(reach, Paint.Hex(colour)).Made("slash") };
            output.BuiltIn($"{Folder}/{name}.glb", GlbFile.Write([arc], [s_sweep.Make([arc])]), new { frameRate = MotionSketch.FrameRate });
            // The sweep sets the rotation of the arc node itself, so the tilt of the blow sits on
            // a parent node, where the motion cannot overwrite it.
            output.BuiltIn($"{Folder}/prefab_eff_{name}.prefab", new Template($"prefab_eff_{name}")
            {
                Children = [new("turn") { Position = new(0, 0.85f, 0), Euler = turn, Children = [new(Arc) { From = $"{name}.glb#{Arc}" }] }],
            }.With("ClipPlayer", new { Default = $"{name}.glb#{s_sweep.Name}" }).ToText());
        }
        foreach (string name in (string[])["l_attack04", "l_attack05", "l_attack06"])
        {
            output.BuiltIn($"effect/Particle/SlashEffect/eff_{name}_prefab.prefab", new Template($"eff_{name}_prefab")
            {
                Children = [new Template("sparks") { Position = new(0, 0.9f, 0.7f), Euler = new(0, -60, 0) }.With("Particles", new
                {
                    Shared = (string[])[$"{ParticleMaker.Folder}/glow_star.mat"], StartColour = "BFE4FFFF", EndColour = "74BEFF00",
                    Burst = 22, Rate = 0, Loop = false, Duration = 0.5,
                    StartSize = 6, EndSize = 0.3, StartSpeed = 120, Lifetime = 0.35, Variation = 0.5, Spread = 40, Stretch = 0.03, WorldSpace = true,
                })],
            }.ToText());
        }
    }

    /// <summary>Flat, before a figure that looks along z; bright at its outer edge and its head.</summary>
    private static Shape Crescent(double reach, Vector3 colour)
    {
        var faces = new List<Face>();
        for (int i = 0; i < Steps; i++)
        {
            for (int band = 0; band < 3; band++)
            {
                // Brightness climbs from 1/14 at the tail to 1 at the head, then falls by band:
                // the middle one has half of it and the inner one a fifth.
                float glow = (i + 1) / Steps * (band == 2 ? 1 : band == 1 ? 0.5f : 0.2f);
                faces.Add(new([At(i, band), At(i, band + 1), At(i + 1, band + 1), At(i + 1, band)],
                    (band == 2 ? Vector3.Lerp(colour, Vector3.One, 0.5f) : colour) * glow));
            }
        }
        return new(faces);

        Vector3 At(int step, int band)
        {
            // With a reach of 150 the angle runs from -75 to 75 degrees. The thickness starts near
            // 0.05, peaks at 0.5 about two fifths along, and stays near 0.075 over the last fifth,
            // so no face collapses to a line.
            double share = step / Steps, angle = (share - 0.5) * reach * Math.PI / 180,
                thick = 0.5 * Math.Sin(Math.Min(1, share * 1.25) * Math.PI * 0.92 + 0.1);
            double radius = 1.45 - thick * (3 - band) / 3;
            return new((float)(-Math.Sin(angle) * radius), 0, (float)(Math.Cos(angle) * radius));
        }
    }
}
