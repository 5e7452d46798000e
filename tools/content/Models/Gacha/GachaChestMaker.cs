/*
 * Builds the model, prefab and material of the chests, and the light card, as built-in content.
 * The kinds differ in colours and sparks but share one set of motions and one material. Make
 * writes that material and the light first, then loops over the kinds, whose index becomes the
 * number in the file names and also sets how many sparks fly. The lengths of the motions are
 * constants because the clip events are computed from them.
 */
using ContentBuilder.Models.Creatures;
using ContentBuilder.Models.Effects;
using ContentBuilder.Models.Files;
using ContentBuilder.Models.Motions;
using ContentBuilder.Vectors;
using static ContentBuilder.Models.Motions.Timing;

namespace ContentBuilder.Models.Gacha;

/// <summary>The chests of a draw, one for each rarity. Their motions tell when a prize jumps out.</summary>
public sealed class GachaChestMaker : IContentMaker
{
    public const string Folder = "Gacha2";

    /// <summary>
    /// In seconds. The motions below see time as a share from 0 to 1, so a new length stretches
    /// them and moves their events along.
    /// </summary>
    private const double OpenTime = 0.9, UpgradeTime = 0.8;

    /// <summary>
    /// The position here is the number in "chest0" to "chest2", and a higher one gives more sparks.
    /// Glow colours the sparks, the other three the box.
    /// </summary>
    private static readonly (string Wood, string Dark, string Metal, string Glow)[] s_kinds = [
        ("B9743F", "8A4F2B", "D9C2A0", "FFE6A8"), ("5E7FD0", "3B4F9C", "E3EEFF", "9FD0FF"), ("E9708A", "A8375F", "FFC95E", "FFD86B")];

    private static readonly MotionSketch[] s_motions = [
        new("stand", 2, static (p, t) => p.Turn("lid", 0).Swell("bone", 0, Wave(t) * 0.015), Loops: true),
        new("open", OpenTime, static (p, t) =>
        {
            // Up to 0.8 the two amounts oppose each other: at 0.2 one is -0.22 and the other 0.11,
            // so the chest is squashed and bulges. After 0.8 both follow the same fall to -0.99,
            // which shrinks it evenly to almost nothing.
            double squeeze = Keys(t, (0, 0), (0.2, -0.22), (0.38, 0.16), (0.55, 0), (0.8, 0), (1, -0.99));
            p.Turn("lid", Keys(t, (0, 0), (0.2, 8), (0.45, -125), (0.6, -104))).Swell("bone", t > 0.8 ? squeeze : -squeeze / 2, squeeze)
                .Move("bone", 0, Keys(t, (0.2, 0), (0.38, 0.16), (0.55, 0)));
        }),
        new("upgrade", UpgradeTime, static (p, t) => p.Turn("bone", 0, Keys(t, (0, -360), (0.8, 0))).Turn("lid", 0)
            .Move("bone", 0, Keys(t, (0, 0), (0.35, 0.3), (0.75, 0)))
            .Swell("bone", Keys(t, (0, -0.4), (0.5, 0.15), (0.8, 0)), Keys(t, (0, -0.4), (0.5, 0.15), (0.8, 0))))];

    public void Make(ContentOutput output)
    {
        // The box is made of "chest", and its renderer looks for "chest.mat" in this folder.
        output.BuiltIn($"{Folder}/chest.mat", Materials.Figure(Finish.Plain));
        WriteLight(output);
        for (int i = 0; i < s_kinds.Length; i++)
        {
            (string wood, string dark, string metal, string glow) = s_kinds[i];
            string model = $"{Folder}/chest{i}.glb";
            ModelNode bones = TreasureMaker.Bones.Nodes();
            // Stand gives the box the same size and half turn that Nodes gives the bones, so that
            // the two fit together.
            ModelNode box = new("box") { Shape = ShadeBaker.Touch(TreasureMaker.Bones.Stand(TreasureMaker.Chest(wood, dark, metal)), Shape.Empty, 0.3f).Made("chest") };
            // Event times are shares of the clip's length: the lid is nearly up at 0.36 s, the
            // shrinking almost done at 0.855 s, and the upgrade settled at 0.76 s.
            output.BuiltIn(model, GlbFile.Write([bones, box], MotionSketch.MakeAll(TreasureMaker.Bones, s_motions)), new
            {
                frameRate = MotionSketch.FrameRate,
                loops = (string[])["stand"],
                events = new object[]
                {
                    new { clip = "open", time = 0.4 * OpenTime, operation = "EventOpen", number = 0 },
                    new { clip = "open", time = 0.95 * OpenTime, operation = "EventOpenEnd", number = 0 },
                    new { clip = "upgrade", time = 0.95 * UpgradeTime, operation = "EventUpgrade", number = 0 },
                },
            });
            // The burst nodes start inactive. With i from 0 to 2, the opening burst has 14, 26 or
            // 38 sparks, and the glitter of a standing chest none, 5 or 10 as its rate.
            output.BuiltIn($"{Folder}/chest{i}.prefab", new Template($"chest{i}")
            {
                Layer = GachaSceneMaker.Layer,
                Children = [
                    new Template("model") { Children = [new(bones.Name) { From = $"{model}#{bones.Name}" }, new Template("box").Showing(model, box, Folder, casts: false)] }
                        .With("ClipPlayer", new { Default = $"{model}#stand", Clips = (string[])[$"{model}#open", $"{model}#upgrade"], AlwaysRun = true }),
                    new("standing") { Children = i == 0 ? [] : [Sparks("glitter", glow, burst: 0, rate: 5 * i, speed: 8, size: 2.4)] },
                    new("idle"),
                    new("opening") { Active = false, Children = [Sparks("burst", glow, burst: 14 + 12 * i, rate: 0, speed: 46, size: 4)] },
                    new("upgrade") { Active = false, Children = [Sparks("burst", glow, burst: 40, rate: 0, speed: 60, size: 5)] }],
            }.ToText());
        }
    }

    /// <summary>The lamp light behind the chests that open: two cards that look at their camera, the inner one brighter.</summary>
    private static void WriteLight(ContentOutput output)
    {
        ModelNode card = new("light") { Shape = Card(half: 2.1f, depth: 0, "F29A3C") + Card(half: 1.4f, depth: -0.1f, "FFDB84") };
        output.BuiltIn($"{Folder}/light.glb", GlbFile.Write([card]));
        output.BuiltIn($"{Folder}/light.png", new SvgPicture("frames/glow.svg", output.ReadText("frames/glow.svg")).Draw(1).ToPng());
        // Has the name that the cards give as their material, and takes the picture written beside
        // it.
        output.BuiltIn($"{Folder}/light.mat", Materials.Text("ORV/Particles/Alpha Blended", new { _MainTex = "light.png" }));
        output.BuiltIn($"{Folder}/light.prefab", new Template("light") { Layer = GachaSceneMaker.Layer }.Showing($"{Folder}/light.glb", card, Folder, casts: false).ToText());

        static Shape Card(float half, float depth, string colour) =>
            new([new([new(-half, -half, depth), new(-half, half, depth), new(half, half, depth), new(half, -half, depth)], Paint.Hex(colour))
            {
                // In the order of the corners, so that the picture fills the card once.
                Uv = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)],
                Material = "light",
            }]);
    }

    /// <summary>
    /// A rate above 0 makes a looping stream, while a rate of 0 leaves one burst. The colour keeps
    /// its hue and fades from opaque to clear.
    /// </summary>
    private static Template Sparks(string name, string colour, int burst, int rate, int speed, double size) =>
        new Template(name) { Position = new(0, 0.45f, 0), Euler = new(-90, 0, 0) }.With("Particles", new
        {
            Shared = (string[])[$"{ParticleMaker.Folder}/glow_star.mat"],
            StartColour = colour + "FF",
            EndColour = colour + "00",
            Burst = burst,
            Rate = rate,
            Loop = rate > 0,
            Duration = 1,
            StartSize = size,
            EndSize = 0.3,
            StartSpeed = speed,
            Lifetime = 0.8,
            Variation = 0.5,
            Spread = 80,
            Radius = 6,
        });
}
