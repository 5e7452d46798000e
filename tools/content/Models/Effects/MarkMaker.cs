/*
 * Writes the marks of the world: projected circles and shadows, exit and quest arrows, the ring of
 * a jump, and silhouettes for characters. Make writes the pictures with their materials, then the
 * projected prefabs through its local function Projected, and leaves the modelled marks to one
 * method each. Moving marks share a pattern: a model node, a clip made for that node, and a prefab
 * whose ClipPlayer names both file and clip. For folders that the game loads whole, List adds a
 * text file with the names of what was written.
 */
using ContentBuilder.Models.Files;
using ContentBuilder.Models.Motions;
using ContentBuilder.Models.People;
using ContentBuilder.Vectors;
using static ContentBuilder.Models.Motions.Timing;

namespace ContentBuilder.Models.Effects;

/// <summary>Marks in the world: circles and arrows on the ground, shadows, and the outlines of those who are not loaded yet.</summary>
public sealed class MarkMaker : IContentMaker
{
    private const string Pictures = "effect/marks";

    /// <summary>
    /// A quarter turn about x, which points a projector's forward axis at the ground.
    /// </summary>
    private static readonly Vector3 s_down = new(90, 0, 0);

    /// <summary>
    /// Height and depth follow the same wave, so the arrow slides to and fro on one slanted line
    /// instead of circling.
    /// </summary>
    private static readonly MotionSketch s_bob = new("bob", 1.2, static (p, t) => p.Move("arrow", 0, 0.12 * Wave(t), 0.18 * Wave(t)), Loops: true);

    private static readonly MotionSketch s_wave = new("wave", 1.4, static (p, t) =>
    {
        // In a clip of 1.4 s the ring grows from a fifth to its full size in 0.39 s, swells a
        // little more, and is gone at 0.5 s. The rest of the clip shows nothing. The second number
        // given to Swell stays 0, so the ring only widens.
        double size = Keys(t, (0, 0.2), (0.28, 1), (0.34, 1.05), (0.36, 0.001)) - 1;
        p.Swell("wave", size, 0);
    });

    public void Make(ContentOutput output)
    {
        // Each picture gets a material of the same name beside it. Projected takes that bare name,
        // so a new mark needs its picture in this list or a material of its own, as the shadow
        // has.
        foreach (string picture in (string[])["target_0", "target_1", "target_2", "range", "arrow"])
        {
            output.BuiltIn($"{Pictures}/{picture}.png", new SvgPicture($"effects/{picture}.svg", output.ReadText($"effects/{picture}.svg")).Draw(1).ToPng());
            output.BuiltIn($"{Pictures}/{picture}.mat", Materials.Text("Projector", new { _MainTex = $"{picture}.png" }));
        }
        // The material starts with the first picture only; the component gets all three as its
        // TextureArray.
        Projected("effect/target_circle/target_circle_prefab", "target_0", 20, "TargetCircleAnimation",
            new { TextureArray = (string[])[$"{Pictures}/target_0.png", $"{Pictures}/target_1.png", $"{Pictures}/target_2.png"] },
            new Template("touch") { Layer = 11 }.With("Collider", new { Kind = "Ball", Radius = 20 }));
        Projected("effect/range_circle/range_circle_prefab", "range", 100, "RangeCircleAnimation");
        Projected("effect/tracking_arrow/tracking_arrow_prefab", "arrow", 24, "TrackingArrowAnimation");
        Projected("effect/TapMoveTarget/TapMoveTargetObj", "target_1", 14);
        // The shadow has a colour but no picture, which is why it is not in the loop above.
        output.BuiltIn($"{Pictures}/shadow.mat", Materials.Text("Projector", colours: new { _Color = "3A4A9A66" }));
        Projected("blobShadow", "shadow", 16);

        ExitArrows(output);
        TargetArrow(output);
        // The model of the target's mark: the game adds the circle itself.
        const string Target = "item/sys_target_chr_ad";
        output.BuiltIn($"{Target}/sys_target_chr_ad_prefab.prefab",
            new Template("sys_target_chr_ad_prefab").With("ModelBehaviour", new { typeFlag = 256 }).ToText());
        output.BuiltIn($"{Target}/sys_target_chr_ad_mtxt.bytes", DataFile.Write(("texture", []), ("motion", [])));
        // The list is put together from these strings and not from what was written, so they must
        // equal the file names above.
        List(output, Target, "sys_target_chr_ad_prefab.prefab", "sys_target_chr_ad_mtxt.bytes");
        // The client keeps this from its start. The names of items come with the server's list, so it has no entries.
        output.BuiltIn("itemmodel_mtxt.bytes", DataFile.Write(("item", [])));
        // What lit character materials start from: the shader's own light, without pictures.
        output.BuiltIn("Character/Materials/LTN/PORV_Char_LTN.mat", Materials.Text("PORV/PORV_Char_LTN"));
        JumpWave(output);
        Silhouettes(output);

        // The root is named after the last part of the path. For "blobShadow", which has no slash,
        // LastIndexOf gives -1 and the whole path is the name. Without an animation the prefab
        // gets only the projector.
        void Projected(string path, string material, double size, string? animation = null, object? fields = null, params Template[] children)
        {
            // Only the target circle has a child: its touch collider. Taps know it by the tag.
            Template mark = new Template(path[(path.LastIndexOf('/') + 1)..])
            { Euler = s_down, Children = [.. children], Tag = children.Length > 0 ? "targetCircle" : null }
                .With("GroundProjector", new { Material = $"{Pictures}/{material}.mat", Size = size, Far = 400 });
            output.BuiltIn($"{path}.prefab", (animation is null ? mark : mark.With(animation, fields)).ToText());
        }
    }

    /// <summary>Three colours of one shape, which points along z.</summary>
    private static void ExitArrows(ContentOutput output)
    {
        foreach ((string name, string colour) in ((string, string)[])[("eff_arrow_001a", "FFD27A"), ("eff_arrow_002a", "7FE6CF"), ("eff_arrow_003a", "FFAA9C")])
        {
            string folder = $"effect/eff_map/{name}";
            // Two mirrored halves meet at x = 0 and lie flat, with the tip at z 0.8. A flat shape
            // has no inside, so a point below it tells Outwards that the faces look up.
            Shape chevron = Solids.Of([[new(0, 0, 0.8f), new(0.9f, 0, -0.1f), new(0.9f, 0, -0.6f), new(0, 0, 0.3f)],
                [new(0, 0, 0.8f), new(0, 0, 0.3f), new(-0.9f, 0, -0.6f), new(-0.9f, 0, -0.1f)]], colour)
                .Outwards(new(0, -1, 0)).TwoSided();
            // Two chevrons, one behind the other, with their tips at z 1.5 and 0.7 before both are
            // tilted by 0.35 radians, about 20 degrees. The name "light" is that of the material
            // written into the same folder.
            ModelNode arrow = new("arrow", new(0, 0.9f, 0)) { Shape = (chevron.Moved(0, 0, 0.7) + chevron.Moved(0, 0, -0.1)).TurnedX(-0.35).Made("light") };
            // The clip must be made for the same node that goes into the file, as it moves "arrow"
            // by name. Its own name is listed under loops as well.
            output.BuiltIn($"{folder}/{name}.glb", GlbFile.Write([arrow], [s_bob.Make([arrow])]),
                new { frameRate = MotionSketch.FrameRate, loops = (string[])[s_bob.Name] });
            output.BuiltIn($"{folder}/light.mat", Materials.Text("CommonDiffuse"));
            output.BuiltIn($"{folder}/{name}_prefab.prefab",
                new Template($"{name}_prefab") { From = $"{name}.glb" }.With("ClipPlayer", new { Default = $"{name}.glb#{s_bob.Name}" }).ToText());
            List(output, folder, $"{name}_prefab.prefab");
        }
    }

    /// <summary>Floats above the aim of a quest. It points along z, and the game draws it five times as large.</summary>
    private static void TargetArrow(ContentOutput output)
    {
        const string Folder = "effect/tracking_arrow";
        // Four sides around the y axis: the tip at -0.3, the widest place at -0.19, then a thin
        // shaft up to -0.1. The quarter turn below lays the arrow from y along z.
        Shape shape = Solids.Lathe([(0, -0.3), (0.075, -0.19), (0.03, -0.19), (0.03, -0.1), (0, -0.1)], 4, "FFD27A", even: true, cap: false);
        output.BuiltIn($"{Folder}/target_arrow.glb", GlbFile.Write([new("arrow") { Shape = shape.TwoSided().TurnedX(-Math.PI / 2).Made("light") }]));
        output.BuiltIn($"{Folder}/light.mat", Materials.Text("CommonDiffuse"));
        output.BuiltIn($"{Folder}/target_arrow_prefab.prefab", new Template("target_arrow_prefab") { From = "target_arrow.glb" }.ToText());
    }

    /// <summary>The game loads some folders whole and knows their files from such a list, which bears the folder's name.</summary>
    private static void List(ContentOutput output, string folder, params string[] files) =>
        output.BuiltIn($"{folder}.txt", $"#path_count 1\n{folder}\n#file_count {files.Length}\n{string.Concat(files.Select(static f => $"0,{f}\n"))}");

    /// <summary>The ring that a second jump leaves in the air.</summary>
    private static void JumpWave(ContentOutput output)
    {
        // A flat ring from radius 0.78 to 1.05 with a low ridge at 1. It has no thickness, so it
        // is made two-sided to be seen from above and below.
        ModelNode wave = new("wave") { Shape = Solids.Lathe([(0.78, 0), (1, 0.05), (1.05, 0)], 20, "BFE4FF", even: true, cap: false).TwoSided().Made("wave") };
        output.BuiltIn("effect/jumpWave/wave.glb", GlbFile.Write([wave], [s_wave.Make([wave])]), new { frameRate = MotionSketch.FrameRate });
        output.BuiltIn("effect/jumpWave/wave.mat", Materials.Text("Effect", colours: new { _Color = "FFFFFFB0" }));
        // Both prefabs share one model and one clip. The tilt sits on a node of its own above
        // "wave", so it stays apart from the node that the clip changes.
        foreach ((string name, float tilt) in ((string, float)[])[("jumpWave", 0), ("jumpWave_naname", 28)])
        {
            output.BuiltIn($"effect/jumpWave/{name}.prefab",
                new Template(name) { Children = [new("tilt") { Euler = new(tilt, 0, 0), Children = [new("wave") { From = "wave.glb#wave" }] }] }
                .With("ClipPlayer", new { Default = $"wave.glb#{s_wave.Name}" }).ToText());
        }
    }

    private static void Silhouettes(ContentOutput output)
    {
        // The person is frozen in the first moment of the "stand" motion: the shape is put on the
        // rig, then posed at time 0, so the file needs no bones or clip. Find gives null if no
        // motion has that name, and the next call would then throw.
        ModelNode bones = Skeleton.Rig.Nodes();
        Motion standing = Array.Find(PersonMotions.All, static m => m.Name == "stand")!.Make(Skeleton.Rig);
        Shape person = Skeleton.Rig.Stand(Body.Upper(new() { Skirt = 0.1 }, Body.Far) + Body.Lower(4) + Head.Make(8)
            + Hair.Make(new(HairCut.Bob), far: true)).Posed(bones, standing, 0);
        Shape beast = Solids.Blob(0.7, 0.6, 0.9, Paint.White).Moved(0, 0.7, 0) + Solids.Blob(0.4, 0.38, 0.42, Paint.White).Moved(0, 0.85, 0.9);
        output.BuiltIn("Silhouette/shapes.glb", GlbFile.Write([new("person") { Shape = Plain(person) }, new("beast") { Shape = Plain(beast) }]));
        // Each kind comes twice with the same shape and colour. Only the last two digits, the
        // opacity, differ: 90 is 144 of 255, about 0.56, and 50 is 80 of 255, about 0.31.
        foreach ((string name, string shape, string colour) in ((string, string, string)[])[("PC", "person", "8FD4FF90"),
            ("PC2", "person", "8FD4FF50"), ("NPC", "person", "FFE08A90"), ("NPC2", "person", "FFE08A50"),
            ("Monster", "beast", "FFAA9C90"), ("Monster2", "beast", "FFAA9C50")])
        {
            output.BuiltIn($"Silhouette/{name}.mat", Materials.Text("CommonAlphaTexture2D", colours: new { _Color = colour }));
            output.BuiltIn($"Silhouette/SilhouetteCharacter{name}.prefab", new Template($"SilhouetteCharacter{name}")
                .With("MeshRenderer", new { Mesh = $"shapes.glb#{shape}", Shared = (string[])[$"{name}.mat"] }).With("ORVCharacterInfo").ToText());
        }

        // Paints every face white, so that the material's colour alone decides how a silhouette
        // looks, whatever colours the body, hair or clothes had.
        static Shape Plain(Shape shape) => shape.Each(static f => new Face(f.Corners, Vector3.One)).Made("plain");
    }
}
