/*
 * Writes the stage, the people, the monsters and a scene of empty places with a camera, each as a
 * prefab of its own. Three plays differ in the number of chests and blows, and their index links
 * the clips "play0" to "play2" of the scene with those of the people. The blow times are computed
 * from the same constants in the scene's events, in Direct and in Strike, so that the sword lands,
 * the damage event fires and the chests leave at one moment. Materials are written under the names
 * by which the renderers look for them in the folder.
 */
using ContentBuilder.Models.Creatures;
using ContentBuilder.Models.Files;
using ContentBuilder.Models.Motions;
using ContentBuilder.Models.People;
using ContentBuilder.Models.Props;
using static ContentBuilder.Models.Motions.Timing;

namespace ContentBuilder.Models.Gacha;

/// <summary>The little scene of a draw: somebody strikes a monster, and with each blow chests fly out of it.</summary>
public sealed class GachaSceneMaker : IContentMaker
{
    /// <summary>Seen by the scene's own camera alone.</summary>
    public const int Layer = 25;

    private const string Folder = GachaChestMaker.Folder, Scene = $"{Folder}/scene.glb";
    /// <summary>
    /// Every play animates this many places and hides those it does not need, so it must not be
    /// less than the largest count in the plays below.
    /// </summary>
    private const int MostChests = 10;

    /// <summary>The material of the shadows. The sun's own shadows reach only what stands in the zone.</summary>
    private const string Shade = "shade";

    /// <summary>The number of the face that both people have.</summary>
    private const int Face = 6;
    /// <summary>
    /// In seconds: when the first blow lands, the time from one blow to the next, and how long a
    /// chest is in the air.
    /// </summary>
    private const float FirstBlow = 1.2f, BetweenBlows = 0.75f, Flight = 0.65f;

    /// <summary>In metres: what is lower than this stands on the ground, and how far a shadow reaches beyond it.</summary>
    private const float FootHeight = 0.35f, ShadowEdge = 0.1f;

    /// <summary>Seconds from the last blow: the curtain begins to fall, and all is over.</summary>
    private const float LastLook = 1.3f, End = 2;

    /// <summary>
    /// Blows take these in order, but the last of several takes the final entry: three blows give
    /// slash, backhand, leap. Each name must be found among the person's motions.
    /// </summary>
    private static readonly string[] s_strokes = ["slash", "backhand", "chop", "whirl", "leap"];

    /// <summary>For one draw, for five, and for ten.</summary>
    private static readonly (int Chests, int Blows)[] s_plays = [(1, 1), (5, 3), (10, 5)];

    /// <summary>By the number of the beast's model, with its size here. The last one comes only with the best prizes.</summary>
    private static readonly (int Model, double Size)[] s_monsters = [(1000, 1.5), (1001, 1), (1006, 0.42)];

    private static readonly (HairStyle Hair, Dyes Dyes)[] s_people = [
        (new(HairCut.Tail), new() { Hair = "A4573F", Top = "35589C", Pants = "6A5A86", Leather = "7D5347" }),
        (new(HairCut.TwinTails), new() { Hair = "F2D48A", Top = "B0486E", Pants = "40304E", Leather = "8A4F2B" })];

    /// <summary>
    /// In metres. The chests also start their flight from the monster's place.
    /// </summary>
    private static readonly Vector3 s_person = new(-1.25f, 0, 0), s_monster = new(0.65f, 0, 0);

    public void Make(ContentOutput output)
    {
        foreach (Finish finish in (Finish[])[Finish.Plain, Finish.Skin, Finish.Glow])
        {
            // Facets that name no material of their own are looked up by the name of their finish.
            output.BuiltIn($"{Folder}/{Materials.NameOf(finish)}.mat", Materials.Figure(finish));
        }

        foreach ((string feature, byte[] picture) in ((string, byte[])[])[
            (Head.LeftEye, FigurePictures.Eyes(output, Face)), (Head.RightEye, FigurePictures.Eyes(output, Face)), (Head.Mouth, FigurePictures.Mouth(output))])
        {
            output.BuiltIn($"{Folder}/{feature}.png", picture);
            output.BuiltIn($"{Folder}/{feature}.mat", Materials.Text("PORV/PORV_Char_LTN", new { _MainTex = $"{feature}.png" }, floats: new { _Soft = 1 }));
        }

        output.BuiltIn($"{Folder}/{Shade}.mat", Materials.Text("EffectAlpha", colours: new { _Color = "FFFFFF90" }));
        WriteMap(output);
        for (int i = 0; i < s_people.Length; i++)
        {
            WritePerson(output, i);
        }

        for (int i = 0; i < s_monsters.Length; i++)
        {
            WriteMonster(output, i);
        }

        WriteScene(output);
    }

    /// <summary>
    /// In seconds: 3.2, 4.7 and 6.2 for one, three and five blows.
    /// </summary>
    private static float LengthOf(int play) => FirstBlow + (s_plays[play].Blows - 1) * BetweenBlows + End;

    private static void WriteScene(ContentOutput output)
    {
        // The eye must stay first, because the prefab takes the rest as the places of the chests.
        // Shadows are kept apart since they have a shape to show.
        ModelNode[] nodes = [new("eye"), .. Enumerable.Range(0, MostChests).Select(static i => new ModelNode($"chest_{i}"))];
        ModelNode[] shadows = [.. Enumerable.Range(0, MostChests).Select(static i => new ModelNode($"shadow_{i}") { Shape = Shadow(0.42, 0.3) })];
        // A sketch gets its time as a share of the clip, which is turned into seconds here because
        // Direct reckons in them.
        MotionSketch[] plays = [.. s_plays.Select(static (_, play) => new MotionSketch($"play{play}", LengthOf(play), (p, t) => Direct(p, play, t * LengthOf(play))))];
        object[] events = [.. plays.SelectMany(static (clip, play) =>
        {
            // With three blows the last lands at 2.7 s, so damage comes at 1.2, 1.95 and 2.7, the
            // final cut at 4 and the finish at 4.6, just before the clip ends at 4.7.
            double last = FirstBlow + (s_plays[play].Blows - 1) * BetweenBlows;
            return Enumerable.Range(0, s_plays[play].Blows).Select(blow => Event(clip.Name, FirstBlow + blow * BetweenBlows, "AnimEvent_Damage"))
                .Append(Event(clip.Name, last + LastLook, "AnimEvent_FinalCut")).Append(Event(clip.Name, last + End - 0.1, "AnimEvent_Finish"));
        })];
        output.BuiltIn(Scene, GlbFile.Write([.. nodes, .. shadows], plays.Select(clip => clip.Make([.. nodes, .. shadows]))), new { frameRate = MotionSketch.FrameRate, events });
        // The children bear the names of the nodes that the clips move. Position is converted from
        // metres when written, but the camera's Near and Far go out as they stand.
        output.BuiltIn($"{Folder}/scene.prefab", new Template("scene")
        {
            Layer = Layer,
            Children = [
                new("map"), new("person") { Position = s_person, Euler = new(0, 90, 0) }, new("monster") { Position = s_monster, Euler = new(0, -90, 0) },
                new("eye") { Children = [new Template("camera") { Position = new(0, 1.5f, -4.6f), Euler = new(10, 0, 0) }
                    .With("Camera", new { Clear = "Colour", Background = "2A2558FF", Fov = 42, Near = 5, Far = 2500, Depth = 15, Mask = 1u << Layer })] },
                .. nodes[1..].Select(static node => new Template(node.Name)),
                .. shadows.Select(static node => new Template(node.Name).Showing(Scene, node, Folder, casts: false))],
        }.With("ClipPlayer", new { Clips = plays.Select(static clip => $"{Scene}#{clip.Name}").ToArray(), PlaysByItself = false, AlwaysRun = true }).ToText());

        static object Event(string clip, double time, string operation) => new { clip, time = Math.Round(time, 3), operation, number = 0 };
    }

    /// <summary>The eye comes nearer, and each chest flies from the monster to its place.</summary>
    private static void Direct(Pose p, int play, double time)
    {
        (int chests, int blows) = s_plays[play];
        double last = FirstBlow + (blows - 1) * BetweenBlows;
        // The eye arrives at 1.1 s, before the first blow. It then creeps closer until the last
        // one, springs back within 0.2 s and draws away while the chests are looked at.
        p.Move("eye", Keys(time, (0, -0.6), (1.1, 0)), Keys(time, (0, 0.5), (1.1, 0)), Keys(time, (0, -1.6), (1.1, 0), (last, 0.25), (last + 0.2, 0), (last + LastLook, -0.7)));
        for (int i = 0; i < MostChests; i++)
        {
            // The whole-number division deals the chests out to the blows: five chests over three
            // blows leave at blows 0, 0, 1, 1, 2, and ten over five leave in pairs.
            double leaves = FirstBlow + i * blows / chests * BetweenBlows, share = Math.Clamp((time - leaves) / Flight, 0, 1);
            // One chest stands in the middle, which also avoids dividing by zero. Five spread over
            // 3.1 m, from -1.55 to 1.55, and ten are held to 3.6 m.
            double across = chests == 1 ? 0 : (i / (double)(chests - 1) - 0.5) * Math.Min(3.6, chests * 0.62);
            // Every second chest stands 0.35 m further back.
            Vector3 goal = new((float)across, 0, (float)(-1.25 + 0.35 * (i % 2)));
            Vector3 at = Vector3.Lerp(s_monster + new Vector3(0, 0.5f, 0), goal, (float)share);
            // Chests beyond the play's count, and those whose blow is still to come, are shrunk to
            // a thousandth. In flight they grow from 0.2 to 0.58 of their size.
            double size = i >= chests || share <= 0 ? -0.999 : Keys(share, (0, -0.8), (0.4, -0.42));
            // The arc is 1.1 m high at half the flight, and the spin of one and a half turns runs
            // out exactly on landing.
            p.Move($"chest_{i}", at.X, at.Y + Math.Sin(share * Math.PI) * 1.1, at.Z).Turn($"chest_{i}", 0, (1 - share) * 540).Swell($"chest_{i}", size, size);
            // Follows below the chest but stays on the ground.
            p.Move($"shadow_{i}", at.X, 0, at.Z).Swell($"shadow_{i}", size, size);
        }
    }

    /// <summary>Lies on the ground, a little to the side away from the light, and is darkest in its middle.</summary>
    private static Shape Shadow(double width, double depth) => Shape.Of(((double[])[1.15, 0.8]).Select((size, i) =>
        Solids.Disc(0, 0, 0, width * size, depth * size, "241C52", sides: 12).TurnedX(Math.PI / 2).Moved(width * 0.15, 0.03 + i * 0.01, depth * 0.1)))
        .Outwards(new(0, -1, 0)).Made(Shade);

    private static void WritePerson(ContentOutput output, int index)
    {
        (HairStyle hair, Dyes dyes) = s_people[index];
        string model = $"{Folder}/person{index}.glb";
        // The head is kept apart so that it can shade the clothed body. Dyes are applied to both
        // before the features and the sword are added, which therefore keep their own colours.
        Shape clothed = Body.Upper(new() { Skirt = 0.09, Scarf = true }) + Body.Lower(), head = Head.Make() + Hair.Make(hair);
        ModelNode person = new("body")
        {
            Shape = Skeleton.Rig.Stand((ShadeBaker.Touch(clothed, head, Skeleton.Reach) + head).Dyed(dyes) + Head.Features()
                + Weapons.Sword().Moved(Skeleton.Rig.At("item_Hand_0_R")).Hang("item_Hand_0_R")),
        };
        ModelNode bones = Skeleton.Rig.Nodes();
        // The same names and lengths as the scene's clips, so that both keep step when started
        // together.
        IEnumerable<MotionSketch> plays = s_plays.Select(static (_, play) => new MotionSketch($"play{play}", LengthOf(play), (p, t) => Strike(p, s_plays[play].Blows, t * LengthOf(play))));
        Write(output, $"person{index}", model, bones, person, MotionSketch.MakeAll(Skeleton.Rig, plays), loops: [], scale: 1);
    }

    /// <summary>
    /// Sets the pose for one moment: the stroke whose span holds the time, or else a waiting or
    /// cheering pose.
    /// </summary>
    private static void Strike(Pose p, int blows, double time)
    {
        for (int blow = 0; blow < blows; blow++)
        {
            MotionSketch stroke = Array.Find(PersonMotions.All, one => one.Name == s_strokes[blow == blows - 1 && blows > 1 ? ^1 : blow])!;
            // The share is 0.5 at the blow itself, so a stroke of 0.8 s for the blow at 1.2 s
            // would begin at 0.8 s.
            double share = (time - (FirstBlow + blow * BetweenBlows)) / stroke.Seconds + 0.5; // a stroke lands in its middle
            // A stroke gives way halfway to the next blow, the first one at 1.575 s, so that the
            // next can wind up. The last runs to its end.
            if (share is >= 0 and < 1 && (blow == blows - 1 || time < FirstBlow + (blow + 0.5) * BetweenBlows))
            {
                stroke.Act(p, share);
                return;
            }
        }

        double last = FirstBlow + (blows - 1) * BetweenBlows + 0.6;
        MotionSketch rest = Array.Find(PersonMotions.All, one => one.Name == (time > last ? "cheer" : "ready"))!;
        // The cheer plays once and holds its last pose, while the waiting pose repeats.
        rest.Act(p, time > last ? Math.Min((time - last) / rest.Seconds, 1) : time / rest.Seconds % 1);
    }

    private static void WriteMonster(ContentOutput output, int index)
    {
        Creature beast = Array.Find(Creature.All(), one => one.Number == s_monsters[index].Model)!;
        ModelNode body = new("body") { Shape = ShadeBaker.Touch(beast.Shape, Shape.Empty, 0.5f) };
        // The first motion kept here, in the beast's own order, becomes the one that its prefab
        // plays by default.
        MotionSketch[] motions = [.. beast.Motions.Where(static motion => motion.Name is "stand" or "hit")];
        Write(output, $"monster{index}", $"{Folder}/monster{index}.glb", beast.Rig.Nodes(), body, MotionSketch.MakeAll(beast.Rig, motions), ["stand"], s_monsters[index].Size);
    }

    private static void Write(ContentOutput output, string name, string model, ModelNode bones, ModelNode body, IEnumerable<Motion> motions, string[] loops, double scale)
    {
        // Gathered once because the motions are read for the file, for the clip list and for the
        // default, which needs at least one.
        Motion[] all = [.. motions];
        // The shadow is sized by what is near the ground, not by outstretched arms or wings. At
        // least one corner must lie below the limit, since Max fails on an empty list.
        Vector3[] feet = [.. body.Shape!.SelectMany(static f => f.Corners).Where(static corner => corner.Y < FootHeight)];
        ModelNode shadow = new("shadow") { Shape = Shadow(feet.Max(static c => Math.Abs(c.X)) + ShadowEdge, feet.Max(static c => Math.Abs(c.Z)) + ShadowEdge) };
        output.BuiltIn(model, GlbFile.Write([bones, body, shadow], all), new { frameRate = MotionSketch.FrameRate, loops });
        // The scale lies on the root, so the shadow, measured before scaling, shrinks or grows
        // with the body.
        output.BuiltIn($"{Folder}/{name}.prefab", new Template(name)
        {
            Layer = Layer,
            Scale = new((float)scale),
            Children = [new(bones.Name) { From = $"{model}#{bones.Name}" }, new Template(body.Name).Showing(model, body, Folder, casts: false),
                new Template(shadow.Name).Showing(model, shadow, Folder, casts: false)],
        }.With("ClipPlayer", new { Clips = all.Select(clip => $"{model}#{clip.Name}").ToArray(), Default = $"{model}#{all[0].Name}", AlwaysRun = true }).ToText());
    }

    private static void WriteMap(ContentOutput output)
    {
        Shape things = TownThings.Paving(3.4, "8C82C8", "6E64A8") + Ruins.Runes(1.9, "9FF0FF");
        // Kind 0 is a group of crystals, 1 a pillar that is whole on the left and broken on the
        // right, and 2 a tree. Adding 9 to x gives the trees the positive numbers 9, 4 and 13.
        foreach ((double x, double z, int kind) in ((double, double, int)[])[(-3.4, 2.2, 0), (3.3, 2, 0), (-3.05, 3.6, 1), (2.9, 3.8, 1), (0, 4.6, 2), (-4.4, 4.4, 2), (4.5, 4.2, 2)])
        {
            things += (kind switch
            {
                0 => Ruins.Crystals("9FF0FF").Scaled(1.1),
                1 => Ruins.Pillar(whole: x < 0).Scaled(0.5),
                _ => Trees.Make((int)(x + 9), 4.4, TreeKind.Round, new("6C5CC0", "A68BE8")),
            }).Moved(x, 0, z);
        }

        // Shade is baked for the paving, runes and things together. The wide ground disc is joined
        // on afterwards and takes no part in it.
        ModelNode ground = new("ground") { Shape = Solids.Lathe([(14, -0.06), (0, -0.02)], 24, "4A4488", even: true, cap: false).Varied(4, 0.05) + ShadeBaker.Bake(things, DayLight.Day) };
        string model = $"{Folder}/map0.glb";
        output.BuiltIn(model, GlbFile.Write([ground]));
        output.BuiltIn($"{Folder}/map0.prefab", new Template("map0") { Layer = Layer, Children = [new Template("ground").Showing(model, ground, Folder, casts: false)] }.ToText());
    }
}
