/*
 * Writes the content of the scene where characters are looked at: a model, a ground material, a
 * shadow picture and a prefab that ties them together. Make puts the tower and trees on a
 * Landscape shaped by Height, bakes them, and gathers everything as named nodes. The prefab then
 * finds the meshes by those names, so model and prefab must agree. Height is the common base:
 * ground, plants, stone, stage and lamp all take their level from it.
 */
using ContentBuilder.Models.Files;
using ContentBuilder.Models.Motions;
using ContentBuilder.Models.Props;

namespace ContentBuilder.Models.Scenes;

/// <summary>Where players look at their characters: a round stone on a shore, with the lamp tower behind. The figure stands at the node "stage".</summary>
public sealed class SelectMaker : IContentMaker
{
    private const string Model = "select/select.glb";
    private const float StoneHeight = 0.22f, FieldOfView = 32;
    /// <summary>
    /// The hill in Height, the tower and the lamp's light all use this point, so they move
    /// together.
    /// </summary>
    private const double IslandX = 25.4, IslandZ = 152, TowerScale = 0.5;

    /// <summary>
    /// Static fields are set in the order they are written: the eye and its target need the stage,
    /// and the grid below needs the eye. Moving one up would leave it reading zeros.
    /// </summary>
    private static readonly Vector3 s_stage = new(0, (float)Height(0, 0) + StoneHeight, 0), s_eye = s_stage + new Vector3(0, 1.2f, -5.35f),
        s_lookAt = s_stage + new Vector3(0, 0.58f, 0);

    private static readonly GroundGrid s_grid = new(0, s_eye.Z, s_eye.Z + 1.4, 280, First: 0.3, Spread: 0.8);

    private static readonly Vista s_vista = new(
        [(-470, 180, 1250, 44, 1), (-190, 196, 1300, 40, 2), (290, 176, 1280, 44, 3), (560, 196, 1300, 40, 4), (20, 118, 800, 20, 8)],
        [(-33, 19.5, 130, 1.3, "FF8F7E"), (23, 21, 131, 1.35, "5FCDBD"), (-51, 24, 128, 1.4, "FFC95E")]);

    public void Make(ContentOutput output)
    {
        var land = new Landscape(Height);
        land.Put(LampTower.Make(), IslandX, IslandZ, scale: TowerScale, raise: -0.4, reach: 3);
        foreach ((double x, double z, double height, TreeKind kind, Foliage foliage) in ((double, double, double, TreeKind, Foliage)[])[
            (-6.2, 4.2, 4.6, TreeKind.Round, Foliage.Green), (6.1, 4.4, 3.9, TreeKind.Round, Foliage.Blossom), (10, 9, 7, TreeKind.Pine, Foliage.Pine)])
        {
            // The first argument comes from the place: -6.2 and 4.2 give 65.6, cut to 65. Moving a
            // tree can therefore change its shape too.
            land.Put(Trees.Make((int)(x * 3 + z + 80), height, kind, foliage, 2), x, z, x);
        }
        // The stone is baked at height 0, where its own ground is, and only then lifted to the
        // land. It joins the things, so it is also handed to the shadow picture.
        Shape stone = ShadeBaker.Bake(Stone(), DayLight.Day, 0.5f, 0).Moved(0, Height(0, 0), 0), things = land.Bake(DayLight.Day) + stone;
        // Repeats the -0.4 and the scale given to the tower above; change them together, or the
        // flame leaves its lamp.
        Vector3 lamp = Vista.At(IslandX, Height(IslandX, IslandZ) - 0.4 + LampTower.FlameHeight * TowerScale, IslandZ);

        // The ground must stay first: the prefab gives it a material of its own and shows the rest
        // with Skip(1). The sea runs to 900, past the feet of both ridges at 560 and 820, which
        // lie below its level.
        ModelNode[] nodes = [
            new("ground") { Shape = s_grid.Mesh(land, Colour) }, new("things") { Shape = things }, new("plants") { Shape = Plants().Bake(DayLight.Day) },
            new("far") { Shape = Mountains.Make(3, 820, 190, 126, 0.0042, Paint.Mountain).Made("far") },
            new("near") { Shape = Mountains.Make(8, 560, 120, 46, 0.0062, "97A6DC").Made("near") },
            new("sea") { Shape = SeaMesh.Make(land, 4, 900) }, new("flame", lamp) { Shape = LampTower.Flame().Scaled(TowerScale) }];
        // Kept out of the list because the prefab shows it differently, as a scaled card inside a
        // node at the lamp.
        ModelNode halo = Vista.Halo(lamp, s_eye);
        output.BuiltIn(Model, GlbFile.Write([.. nodes, halo, .. s_vista.Moving], [s_vista.Drift]),
            new { frameRate = MotionSketch.FrameRate, loops = (string[])[s_vista.Drift.Name] });

        HourLook look = HourLook.Day;
        output.BuiltIn("select/ground.mat", look.Ground("shadow.png"));
        output.BuiltIn("select/shadow.png", look.CastShadow(s_grid, land, Colour, things, 1024, 512));
        output.BuiltIn("select.prefab", new Template("select")
        {
            Children = [
                Vista.Camera(s_eye, s_lookAt, FieldOfView), new("stage") { Position = s_stage, Euler = new(0, 180, 0) },
                new Template("ground").With("MeshRenderer", new { Mesh = $"{Model}#ground", Shared = (string[])["select/ground.mat"], Shadow = "Off" }),
                .. nodes.Skip(1).Select(n => Vista.Show(n, Model, look.Folder)),
                new(halo.Name) { Position = halo.Position, Children = [new Template("card") { Scale = new(look.Halo * 0.5f) }.Showing(Model, halo, look.Folder)] },
                s_vista.Sky(Model, look.Folder)],
        }.ToText());
    }

    /// <summary>A low hill that falls to the water, and an island.</summary>
    private static double Height(double x, double z) => 1.5 + (Noise.Rough(x * 0.12, z * 0.12, 3) - 0.5) * 0.5 - 6 * Noise.Step(4.5, 16, z - Math.Abs(x) * 0.25)
        + 7.2 * Noise.Hill(x, z, IslandX, IslandZ, 22, 12) + 7 * Noise.Hill(x, z, -50, 250, 90, 26) + 7 * Noise.Hill(x, z, 110, 255, 80, 24);

    /// <summary>
    /// Before z = 8, low ground is coloured as if it were at least 1.1 high; only the colour
    /// changes, not the mesh.
    /// </summary>
    private static Vector3 Colour(Vector3 at, Vector3 normal) => Ground.Grassland(at with { Y = at.Z < 8 ? Math.Max(at.Y, 1.1f) : at.Y }, normal, 0.45, 0.75);

    private static Landscape Plants()
    {
        var plants = new Landscape(Height);
        var dice = new Dice(19);
        for (int k = 0; k < 520; k++)
        {
            // The strip widens away from the eye: 2.28 to each side at z = -4.6, about 12.3 at z =
            // 5.9.
            double z = -4.6 + Math.Pow(dice.Next(), 1.2) * 10.5, x = (dice.Next() * 2 - 1) * (z + 7) * 0.95, chance = dice.Next(), size = dice.Next();
            // The stone is about 1.45 wide from its middle, so this leaves a bare ring of some 0.3
            // around it.
            if (Math.Sqrt(x * x + z * z) < 1.75 || Height(x, z) < 0.5)
            {
                continue;
            }
            if (k % 5 == 0)
            {
                plants.Sow(Props.Plants.Flower(k + 1, Props.Plants.Petal(chance)), x, z, 0.6 + size * 0.3);
            }
            else
            {
                plants.Sow(Props.Plants.Grass(k, chance < 0.5 ? "7CCB63" : "B6DC68", 0.6 + size * 0.5), x, z);
            }
        }
        return plants;
    }

    /// <summary>With a gold compass let into its top.</summary>
    private static Shape Stone()
    {
        const double Radius = 1.42, Top = StoneHeight;
        // Starts 0.3 below the ground, so no gap shows where the land is uneven. The top is at
        // StoneHeight, the same level as the stage.
        Shape stone = Solids.Lathe([(Radius, -0.3), (Radius * 1.02, Top - 0.12), (Radius * 0.97, Top)], 12, "E2D6E8", even: true);
        // The marks lie 0.006 to 0.008 above the stone, since faces in the same plane would
        // flicker.
        Shape marks = Solids.Lathe([(1.20, Top + 0.006), (1.12, Top + 0.008)], 12, Paint.Hem, even: true, cap: false);
        for (int i = 0; i < 4; i++)
        {
            marks += Solids.Of([[new(0, 0, 0.48f), new(0.13f, 0, 0.74f), new(0, 0, 1.00f), new(-0.13f, 0, 0.74f)]], Paint.Hem)
                .TurnedY(i * Math.PI / 2).Moved(0, Top + 0.008, 0);
        }
        // The point lies far below the flat marks, so outwards means upward for them.
        return stone + marks.Outwards(new(0, -5, 0)).Marking();
    }
}
