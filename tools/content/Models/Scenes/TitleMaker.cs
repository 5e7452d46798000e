/*
 * Writes one model file with the land, both seas, the sky, the lights and the girl, then a prefab,
 * a ground material and a shadow picture for each hour. Make first builds the shared nodes, and
 * the local Scene then picks from them by name, with the sea of its hour. Three looping motions go
 * into the same file: the sky's drift, the sparkle and the girl's own. Node names tie it together,
 * since motions and prefabs find their parts by them.
 */
using ContentBuilder.Models.Files;
using ContentBuilder.Models.Motions;
using ContentBuilder.Models.Props;
using static ContentBuilder.Models.Motions.Timing;

namespace ContentBuilder.Models.Scenes;

/// <summary>The living landscape behind the first screen: "title" by day, "title_dusk" in the evening. Both share one model file.</summary>
public sealed class TitleMaker : IContentMaker
{
    private const string Model = "title/title.glb";
    /// <summary>
    /// GlintGroups serves both Make, which names the nodes, and Sparkle, which moves them.
    /// </summary>
    private const int ShadowWidth = 1536, ShadowHeight = 768, GlintGroups = 6;

    private static readonly MotionSketch s_sparkle = new("sparkle", 6, Sparkle, Loops: true);

    private static readonly Vista s_vista = new(
        [(-395, 150, 1250, 62, 1), (-60, 128, 1300, 54, 2), (420, 140, 1280, 64, 3), (640, 120, 1300, 56, 4), (-120, 300, 900, 24, 5),
            (250, 318, 900, 32, 8), (520, 250, 900, 26, 9), (-470, 330, 900, 34, 7)],
        [(26, 54, 190, 1.35, "FF8F7E"), (-6, 67.2, 230, 1.5, "5FCDBD"), (78, 58.6, 210, 1.8, "FFC95E"), (104, 58.1, 260, 1.65, "B9A2FF"),
            (47, 48.1, 300, 1.8, Paint.Blossom), (-60, 60.6, 330, 2.25, "FFC95E")]);

    public void Make(ContentOutput output)
    {
        var land = new TitleLandscape();
        // Baked once, by day, and used for both hours; dusk differs through its sea, materials and
        // shadow.
        Shape things = land.Things.Bake(DayLight.Day);
        var girl = new TitleGirl();

        ModelNode[] standing = [
            new("ground") { Shape = TitleLandscape.GroundMesh() },
            new("things") { Shape = things },
            new("plants") { Shape = land.Plants.Bake(DayLight.Day) },
            new("far") { Shape = Mountains.Make(3, 820, 190, 168, 0.0042, Paint.Mountain).Made("far") },
            new("near") { Shape = Mountains.Make(8, 560, 120, 56, 0.0062, "97A6DC").Made("near") }];
        ModelNode day = new("sea") { Shape = SeaMesh.Make(land.Things, 70, 900) },
            dusk = new("sea_dusk") { Shape = SeaMesh.Make(land.Things, 70, 900, ("B070BA", 0.46)) };
        // Deals the glints out in turn: group 2 gets numbers 2, 8, 14 and so on. Each group thus
        // spreads over the whole bay and its dipping looks scattered.
        ModelNode[] glints = [.. Enumerable.Range(0, GlintGroups).Select(static g => new ModelNode($"glints_{g}")
        {
            Shape = new Shape(TitleLandscape.Glints(Paint.White).Where((_, i) => i % GlintGroups == g)).Made("glint"),
        })];
        // Follows the tower as Village puts it: ground, sink, then the flame's height times the
        // scale. If one of these differs there, flame and halo leave the lamp.
        Vector3 lamp = Vista.At(TitleLandscape.TowerX,
            TitleLandscape.Height(TitleLandscape.TowerX, TitleLandscape.TowerZ) + TitleLandscape.TowerSink
            + LampTower.FlameHeight * TitleLandscape.TowerScale, TitleLandscape.TowerZ);
        ModelNode flame = new("flame", lamp) { Shape = LampTower.Flame().Scaled(TitleLandscape.TowerScale) }, halo = Vista.Halo(lamp, TitleLandscape.Eye);
        // The sparkle is made for these nodes, so each name that Sparkle uses must be among them.
        ModelNode[] shining = [.. glints, flame, halo];

        output.BuiltIn(Model, GlbFile.Write([.. standing, day, dusk, .. s_vista.Moving, .. shining, .. girl.Nodes],
            [s_vista.Drift, s_sparkle.Make(shining), girl.Motion]),
            new { frameRate = MotionSketch.FrameRate, loops = (string[])[s_vista.Drift.Name, s_sparkle.Name, girl.Motion.Name] });
        output.BuiltIn("title/halo.png", Vista.HaloPicture());
        Scene("title", HourLook.Day, day);
        Scene("title_dusk", HourLook.Dusk, dusk);

        void Scene(string name, HourLook look, ModelNode sea)
        {
            look.Write(output);
            output.BuiltIn($"{look.Folder}/ground.mat", look.Ground("shadow.png"));
            // The girl's shape is added to what casts the shadow; the plants are not.
            output.BuiltIn($"{look.Folder}/shadow.png",
                look.CastShadow(TitleLandscape.Grid, land.Things, TitleLandscape.Colour, things + girl.Standing, ShadowWidth, ShadowHeight));
            // Lights, sky and girl each sit under a parent with its own ClipPlayer, so the three
            // motions run side by side.
            output.BuiltIn($"{name}.prefab", new Template(name)
            {
                Children = [
                    Vista.Camera(TitleLandscape.Eye, TitleLandscape.LookAt, TitleLandscape.FieldOfView),
                    .. standing.Select(Show), Show(sea), s_vista.Sky(Model, look.Folder),
                    new Template("lights")
                    {
                        // The motion sets the halo's size, so the hour's own lies below it.
                        Children = [.. glints.Select(Show), Show(flame),
                            new(halo.Name) { Position = halo.Position, Children = [new Template("card") { Scale = new(look.Halo) }.Showing(Model, halo, look.Folder)] }],
                    }.With("ClipPlayer", new { Default = $"{Model}#{s_sparkle.Name}" }),
                    girl.Template(Model, look.Folder)],
            }.ToText());

            // Binds a node to the hour's own folder, which is how one model gets different
            // materials by day and at dusk.
            Template Show(ModelNode node) => Vista.Show(node, Model, look.Folder);
        }
    }

    private static void Sparkle(Pose p, double t)
    {
        for (int i = 0; i < GlintGroups; i++)
        {
            // Each group has its own phase, and 1, 2 or 3 waves by i % 3, so the groups don't dip
            // together. The wave counts are whole numbers so that the loop closes.
            p.Move($"glints_{i}", Wave(t, 1, i * 0.4) * 0.8, Wave(t, 1 + i % 3, i / (double)GlintGroups) > -0.35 ? 0.08 : -0.4); // under water now and then
        }
        // The weights add up to 1, so with waves between -1 and 1 the flicker stays in that range
        // too. The flame's height then swells by -0.05 to 0.13.
        double flicker = Wave(t, 3) * 0.5 + Wave(t, 7, 0.3) * 0.3 + Wave(t, 13, 0.1) * 0.2;
        p.Swell("flame", flicker * 0.06, 0.04 + flicker * 0.09).Turn("flame", 0, 360 * t).Swell("halo", flicker * 0.06, flicker * 0.06);
    }
}
