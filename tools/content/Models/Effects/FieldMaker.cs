/*
 * Writes the game's own field objects: a treasure box with its opening clip, two rings of fog, the
 * line between enemies and three coloured marks. Make runs through them one after another, and
 * each part writes the materials that its own prefabs use. Models, materials and prefabs find each
 * other by file and node names, so a name changed in one place must change in the others too.
 */
using ContentBuilder.Models.Files;
using ContentBuilder.Models.Motions;
using ContentBuilder.Vectors;
using static ContentBuilder.Models.Motions.Timing;

namespace ContentBuilder.Models.Effects;

/// <summary>What the game itself puts into the field: treasure boxes, lines between enemies, rings of fog, marks for developers.</summary>
public sealed class FieldMaker : IContentMaker
{
    /// <summary>
    /// With t from 0 to 1 over 3 seconds, the lid starts at 0.54 s, swings past its goal to 112
    /// degrees at 0.78 s, falls back to 96 and settles at 100.
    /// </summary>
    private static readonly MotionSketch s_open = new("open", 3, static (p, t) =>
    {
        // Swell takes the difference from full size, hence the 1 taken off: -0.95 at the start,
        // 0.15 at t = 0.1, and 0 from 0.16 on.
        double pop = Keys(t, (0, 0.05), (0.1, 1.15), (0.16, 1)) - 1;
        // The hop is half a sine wave: 0.5 high at t = 0.08 and back on the ground at 0.16. Min
        // holds the angle at pi from then on, or the box would go on hopping.
        p.Swell("box", pop, pop).Move("box", 0, 0.5 * Math.Max(0, Math.Sin(Math.Min(1, t / 0.16) * Math.PI)))
            .Turn("lid", Keys(t, (0.18, 0), (0.26, 112), (0.31, 96), (1, 100)));
    });

    public void Make(ContentOutput output)
    {
        TreasureBox(output);
        FogRings(output);

        output.BuiltIn("effect/LinkLine/line.png", new SvgPicture("effects/line.svg", output.ReadText("effects/line.svg")).Draw(1).ToPng(),
            new { wrap = "repeat" });
        output.BuiltIn("effect/LinkLine/line.mat", Materials.Text("ORV/Particles/Alpha Blended", new { _MainTex = "line.png" }));
        output.BuiltIn("effect/LinkLine/LinkLine2.prefab", new Template("LinkLine2").With("MeshHolder")
            .With("MeshRenderer", new { Shared = (string[])["line.mat"], Shadow = "Off" }).With("CustomLineRenderer").ToText());

        // One white ball serves all three marks; their colours come from the materials alone.
        output.BuiltIn("Silhouette/marks.glb", GlbFile.Write([new("ball") { Shape = Solids.Blob(0.3, 0.3, 0.3, Paint.White).Made("ball") }]));
        foreach ((string name, string colour) in ((string, string)[])[("Goal", "62DCC3FF"), ("SvrPos", "FF9383FF"), ("MoveGoal", "FFD27AFF")])
        {
            output.BuiltIn($"Silhouette/{name}.mat", Materials.Text("CommonDiffuse", colours: new { _Color = colour }));
            output.BuiltIn($"Silhouette/DrawObjInfo_{name}.prefab",
                new Template($"DrawObjInfo_{name}")
                .With("MeshRenderer", new { Mesh = "marks.glb#ball", Shared = (string[])[$"{name}.mat"] }).ToText());
        }
    }

    private static void TreasureBox(ContentOutput output)
    {
        const string Folder = "TreasureBoxEffect", Name = "eff_box_001a", Wood = "C98F6B";
        Shape box = Solids.Box(1.1, 0.5, 0.72, Wood) + Solids.Box(1.16, 0.1, 0.78, Paint.Hem).Moved(0, 0.42, 0) + Solids.Box(1.16, 0.1, 0.78, Paint.Hem)
            + Solids.Box(0.98, 0.02, 0.6, Paint.Light).As(Finish.Glow).Moved(0, 0.515, 0);
        // The front looks at a camera that looks north; the lid turns about the edge behind.
        Shape lid = Solids.Lathe([(0.39, -0.55), (0.39, 0.55)], 6, Wood, even: true, arc: Math.PI, start: -Math.PI / 2).TurnedZ(Math.PI / 2)
            .TurnedX(-Math.PI / 2).Outwards(Vector3.Zero).TwoSided();
        lid += Solids.Box(0.2, 0.24, 0.08, Paint.Hem).Moved(0, -0.06, -0.4);
        // The lid's node lies on the rear edge, at z 0.38, and its shape is moved by -0.38 to sit
        // over the box again. Both numbers must stay equal, or the lid turns about another line.
        ModelNode node = new("box") { Shape = box, Children = [new("lid", new(0, 0.52f, 0.38f)) { Shape = lid.Moved(0, 0, -0.38) }] };
        output.BuiltIn($"{Folder}/{Name}.glb", GlbFile.Write([node], [s_open.Make([node])]), new { frameRate = MotionSketch.FrameRate });
        foreach (Finish finish in (Finish[])[Finish.Plain, Finish.Glow])
        {
            output.BuiltIn($"{Folder}/{Materials.NameOf(finish)}.mat", Materials.Figure(finish));
        }
        output.BuiltIn($"{Folder}/{Name}.prefab", new Template(Name)
        {
            Children = [new("box") { From = $"{Name}.glb#box" }, new("finishpoint") { Position = new(0, 0.6f, 0) }],
        }.With("ClipPlayer", new { Default = $"{Name}.glb#{s_open.Name}" }).ToText());
    }

    /// <summary>A wall of mist around the own character, thicker below.</summary>
    private static void FogRings(ContentOutput output)
    {
        output.BuiltIn("effect/fogring/fog.mat", Materials.Text("EffectAlpha", colours: new { _Color = "FFFFFF60" }));
        // Starting at minus half the arc centres the wall on angle 0: the half ring runs from
        // -pi/2 to pi/2.
        foreach ((string name, double arc) in ((string, double)[])[("fogring", Math.Tau), ("fogring_half", Math.PI)])
        {
            // Three walls with radii 30, 34 and 38 share a foot at -2 but end at heights 5, 4 and
            // 3. A look through the mist crosses three layers low down and only one above 4.
            Shape ring = Shape.Of(Enumerable.Range(0, 3)
                .Select(i => Solids.Lathe([(30 + i * 4, -2), (30 + i * 4, 5 - i)], 24, Paint.White, even: true, cap: false, arc: arc,
                start: -arc / 2))).Made("fog");
            output.BuiltIn($"effect/fogring/{name}.glb", GlbFile.Write([new(name) { Shape = ring }]));
            output.BuiltIn($"effect/fogring/{name}.prefab", new Template(name) { From = $"{name}.glb#{name}" }.ToText());
        }
    }
}
