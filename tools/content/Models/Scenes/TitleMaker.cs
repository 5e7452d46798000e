using ContentBuilder.Models.Files;
using ContentBuilder.Models.Motions;
using ContentBuilder.Models.Props;
using ContentBuilder.Vectors;
using static ContentBuilder.Models.Motions.Timing;

namespace ContentBuilder.Models.Scenes;

/// <summary>The living landscape behind the first screen: "title" by day, "title_dusk" in the evening. Both share one model file.</summary>
public sealed class TitleMaker : IContentMaker
{
    private const string Model = "title/title.glb";
    private const int ShadowWidth = 1536, ShadowHeight = 768, GlintGroups = 6;

    private static readonly MotionSketch s_drift = new("drift", 180, Drift, Loops: true), s_sparkle = new("sparkle", 6, Sparkle, Loops: true);

    private static readonly (double X, double Y, double Z, double Size, int Seed)[] s_clouds = [(-395, 150, 1250, 62, 1), (-60, 128, 1300, 54, 2), (420, 140, 1280, 64, 3),
        (640, 120, 1300, 56, 4), (-120, 300, 900, 24, 5), (250, 318, 900, 32, 8), (520, 250, 900, 26, 9), (-470, 330, 900, 34, 7)];

    private static readonly (double X, double Y, double Z, double Size, string Colour)[] s_balloons = [(26, 54, 190, 1.35, "FF8F7E"), (-6, 67.2, 230, 1.5, "5FCDBD"),
        (78, 58.6, 210, 1.8, "FFC95E"), (104, 58.1, 260, 1.65, "B9A2FF"), (47, 48.1, 300, 1.8, Paint.Blossom), (-60, 60.6, 330, 2.25, "FFC95E")];

    public void Make(ContentOutput output)
    {
        var land = new TitleLandscape();
        Shape things = land.Things.Bake(DayLight.Day);
        var girl = new TitleGirl();

        var ground = new ModelNode("ground") { Shape = TitleLandscape.GroundMesh() };
        var standing = new ModelNode("things") { Shape = things };
        var plants = new ModelNode("plants") { Shape = land.Plants.Bake(DayLight.Day) };
        var far = new ModelNode("far") { Shape = Mountains.Make(3, 820, 190, 168, 0.0042, Paint.Mountain).Made("far") };
        var near = new ModelNode("near") { Shape = Mountains.Make(8, 560, 120, 56, 0.0062, "97A6DC").Made("near") };
        ModelNode[] seas = [new("sea") { Shape = SeaMesh.Make(land.Things, 70, 900) }, new("sea_dusk") { Shape = SeaMesh.Make(land.Things, 70, 900, ("B070BA", 0.46)) }];
        ModelNode[] glints = [.. Enumerable.Range(0, GlintGroups).Select(g => new ModelNode($"glints_{g}")
        {
            Shape = TitleLandscape.Glints(Paint.White).Where((_, i) => i % GlintGroups == g).ToArray() is var some ? new Shape(some).Made("glint") : null,
        })];
        ModelNode[] clouds = [.. s_clouds.Select(static (c, i) => new ModelNode($"cloud_{i}", At(c.X, c.Y, c.Z)) { Shape = Clouds.Make(c.Seed, c.Size) })];
        ModelNode[] balloons = [.. s_balloons.Select(static (b, i) => new ModelNode($"balloon_{i}", At(b.X, b.Y, b.Z)) { Shape = Balloons.Make(b.Colour).Scaled(b.Size) })];
        Vector3 lamp = At(TitleLandscape.TowerX, TitleLandscape.Height(TitleLandscape.TowerX, TitleLandscape.TowerZ) + TitleLandscape.TowerSink + LampTower.FlameHeight * TitleLandscape.TowerScale, TitleLandscape.TowerZ);
        var flame = new ModelNode("flame", lamp) { Shape = LampTower.Flame().Scaled(TitleLandscape.TowerScale) };
        var glow = new ModelNode("glow", lamp + Vector3.Normalize(TitleLandscape.Eye - lamp) * 8) { Shape = Glow(1).Made("halo") };

        ModelNode[] moving = [.. clouds, .. balloons], shining = [.. glints, flame, glow];
        output.BuiltIn(Model, GlbFile.Write([ground, standing, plants, far, near, .. seas, .. moving, .. shining, .. girl.Nodes],
            [s_drift.Make(moving, 1), s_sparkle.Make(shining), girl.Motion]), new { frameRate = MotionSketch.FrameRate, loops = (string[])[s_drift.Name, s_sparkle.Name, girl.Motion.Name] });
        output.BuiltIn("title/halo.png", Halo());

        Shape casting = things + girl.Standing;
        Scene("title", "day", DayLight.Day, "CFE3F2", 40, 620, "D3DCF6", "B4C6F0", "D9ECF6", "EBFCFA", ("3A4A9A", 0.40), 15.5f, seas[0]);
        Scene("title_dusk", "dusk", DayLight.Dusk, "E9A48F", 25, 480, "F0AC98", "C98FB2", "F7B79C", "FFD6AA", ("45306E", 0.44), 26.5f, seas[1]);

        void Scene(string name, string time, DayLight light, string fog, float fogFrom, float fogTo, string farFog, string nearFog, string cloudFog, string glint, (string Colour, double Strength) shadow, float halo, ModelNode sea)
        {
            string folder = $"title/{time}";
            output.BuiltIn($"{name}.prefab", new Template(name)
            {
                Children = [
                    Camera(),
                    Show(ground), Show(standing), Show(plants), Show(far), Show(near), Show(sea),
                    new Template("sky") { Children = [.. moving.Select(Show)] }.With("ClipPlayer", new { Default = $"{Model}#{s_drift.Name}" }),
                    new Template("lights") { Children = [.. shining.Select(n => n == glow ? new Template(n.Name) { Position = n.Position, Children = [
                        new Template("halo") { Scale = new(halo) }.Showing(Model, n, folder)] } : Show(n))] }.With("ClipPlayer", new { Default = $"{Model}#{s_sparkle.Name}" }),
                    girl.Template(Model, folder)],
            }.ToText());

            Fogged("ground", "MapNormal", fog, textures: new { _MainTex = $"{folder}/shadow.png" }, bright: GroundShadow.Range);
            Fogged("plain", "MapNormalRim", fog);
            Fogged("blade", "PORV/porv_plant_cutout", fog, soft: 0.4);
            Fogged("glow", "BackGround", fog);
            Fogged("water", "BackGround/3", fog);
            Fogged("skin", "MapNormalRim", fog, soft: 0.72);
            Constant("far", "BackGround/1", farFog, 0.6);
            Constant("near", "BackGround/1", nearFog, 0.46);
            Constant("cloud", "BackGround/2", cloudFog, 0.16);
            Constant("glint", "BackGround", glint, 1);
            output.BuiltIn($"{folder}/halo.mat", Materials.Text("CommonAlphaTexture2D", new { _MainTex = "title/halo.png" }, floats: new { _FogNear = 1e8, _FogFar = 2e8 }));
            output.BuiltIn($"{folder}/shadow.png", Shadow(land.Things, casting, light, shadow.Colour, shadow.Strength));

            Template Show(ModelNode node) => new Template(node.Name) { Position = node.Position }.Showing(Model, node, folder);

            void Fogged(string material, string shader, string colour, object? textures = null, double soft = 0, float bright = 1) => output.BuiltIn($"{folder}/{material}.mat",
                Materials.Text(shader, textures, new { _FogColor = colour + "E6" }, new { _FogNear = fogFrom * Units.PerMetre, _FogFar = fogTo * Units.PerMetre, _Soft = soft, _Cutoff = 0 },
                    new { _Color = (float[])[bright, bright, bright, 1] }));

            // The same haze at any distance.
            void Constant(string material, string shader, string colour, double share) => output.BuiltIn($"{folder}/{material}.mat",
                Materials.Text(shader, colours: new { _FogColor = $"{colour}{(int)(share * 255):X2}" }, floats: new { _FogNear = -2, _FogFar = -1 }));
        }
    }

    private static Template Camera()
    {
        Vector3 way = TitleLandscape.LookAt - TitleLandscape.Eye;
        return new Template("camera")
        {
            Position = TitleLandscape.Eye,
            Euler = new(MathF.Atan2(-way.Y, new Vector2(way.X, way.Z).Length()) * 180 / MathF.PI, MathF.Atan2(way.X, way.Z) * 180 / MathF.PI, 0),
        }.With("Camera", new { IsMain = true, Clear = "Sky", Fov = TitleLandscape.FieldOfView, Near = 10, Far = 1600 * Units.PerMetre });
    }

    private static byte[] Shadow(Landscape land, Shape casting, DayLight light, string colour, double strength)
    {
        Vector3[] factors = GroundShadow.Cast(ShadowWidth, ShadowHeight, TitleLandscape.Grid.Place, land, TitleLandscape.Colour, casting, light, colour, z => strength * (1 - Math.Clamp((z - 20) / 420, 0, 1) * 0.7));
        return GroundShadow.ToPng(factors, ShadowWidth);
    }

    /// <summary>A card toward the eye.</summary>
    private static Shape Glow(float radius)
    {
        Vector3 way = Vector3.Normalize(new Vector3((float)TitleLandscape.TowerX, 0, (float)TitleLandscape.TowerZ) - TitleLandscape.Eye with { Y = 0 });
        Vector3 side = new Vector3(way.Z, 0, -way.X) * radius, up = new(0, radius, 0);
        return new([new([-side - up, up - side, side + up, side - up], Vector3.One) { Uv = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)], Finish = Finish.Glow }]);
    }

    private static byte[] Halo()
    {
        const int Size = 128;
        var canvas = new Canvas(Size, Size);
        for (int i = 0; i < Size * Size; i++)
        {
            double far = Math.Min(1, Math.Sqrt(Math.Pow(i % Size - Size / 2 + 0.5, 2) + Math.Pow(i / Size - Size / 2 + 0.5, 2)) / (Size / 2));
            bool inner = far < 0.18;
            double share = inner ? far / 0.18 : (far - 0.18) / 0.82, alpha = inner ? 0.95 - 0.4 * share : 0.55 * (1 - share);
            canvas.Pixels[i] = new Vector4(inner ? Paint.Mix("FFF6CF", "FFE49A", share) : Paint.Mix("FFE49A", Paint.Light, share), 1) * (float)alpha;
        }
        return canvas.ToPng();
    }

    private static void Drift(Pose p, double t)
    {
        for (int i = 0; i < s_clouds.Length; i++)
        {
            p.Move($"cloud_{i}", Wave(t, 1, i * 0.13) * s_clouds[i].Size * 0.9, 0);
        }
        for (int i = 0; i < s_balloons.Length; i++)
        {
            p.Move($"balloon_{i}", Wave(t, 1 + i % 2, i * 0.17) * 9, Wave(t, 4 + i % 3, i * 0.29) * 2.2, Wave(t, 1, i * 0.31) * 6).Turn($"balloon_{i}", 0, Wave(t, 1, i * 0.2) * 40, Wave(t, 5, i * 0.37) * 2);
        }
    }

    private static void Sparkle(Pose p, double t)
    {
        for (int i = 0; i < GlintGroups; i++)
        {
            p.Move($"glints_{i}", Wave(t, 1, i * 0.4) * 0.8, Wave(t, 1 + i % 3, i / (double)GlintGroups) > -0.35 ? 0.08 : -0.4); // under water now and then
        }
        double flicker = Wave(t, 3) * 0.5 + Wave(t, 7, 0.3) * 0.3 + Wave(t, 13, 0.1) * 0.2;
        p.Swell("flame", flicker * 0.06, 0.04 + flicker * 0.09).Turn("flame", 0, 360 * t).Swell("glow", flicker * 0.06, flicker * 0.06);
    }

    private static Vector3 At(double x, double y, double z) => new((float)x, (float)y, (float)z);
}
