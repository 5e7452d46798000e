using System.IO.Compression;
using System.Text;
using Engine;
using Xunit;

namespace EngineTests.Assets;

public sealed class PackageTests : IDisposable
{
    private const string Tree = """
        { "name": "Tree", "tag": "map", "layer": 8, "position": [1, 2, 3], "euler": [0, 90, 0], "from": "arm.glb#body",
          "components": [ { "type": "Collider", "kind": "mesh", "mesh": "arm.glb#arm_mesh" }, { "type": "Keeper", "hand": "node:branch/leaf" } ],
          "children": [ { "name": "branch", "active": false, "children": [ { "name": "leaf", "components": [ { "type": "Camera", "fov": 30 } ] } ] } ] }
        """;

    private static readonly byte[] s_onePixel = OnePixel();

    public PackageTests() => Log.Written += Say;

    public void Dispose()
    {
        Log.Written -= Say;
        Scene.Clear();
    }

    [Fact]
    public void Assets_are_found_by_path_short_name_and_part_in_the_order_of_the_list()
    {
        AssetPackage package = Open(Sample());
        Assert.Equal(["b/readme.txt", "arm.glb", "a.png", "skin.mat", "b/tree.prefab"], package.AssetNames);
        // The sample text starts with a UTF-8 byte order mark, which must not show up in Text.
        Assert.Equal("größer", package.Load<TextAsset>("readme")!.Text);
        Assert.Same(package.Load<TextAsset>("b/readme.txt"), package.Load<TextAsset>("README"));
        Assert.Equal(1, package.Load<Texture>("a")!.Width);
        // The name exists but belongs to a text, so asking for another type gives null just as an
        // unknown name does.
        Assert.Null(package.Load<Texture>("readme"));
        Assert.Null(package.Load<TextAsset>("nothing"));
        Assert.Same(package.Load<Mesh>("arm_mesh"), package.Load<Mesh>("arm.glb#arm_mesh"));
        Assert.Equal(1, package.Load<Clip>("bend")!.Length);
        // A clip also answers to the short name of its model file. Its rate, loop and event come
        // from the index options; the entry for the clip "other" must not land here, or Single
        // would throw.
        Clip bend = package.Load<Clip>("arm")!;
        Assert.Equal((15, WrapMode.Loop, 0.5f, "FuncStomp", 1),
            (bend.FrameRate, bend.Wrap, bend.Events.Single().Time, bend.Events[0].Operation, bend.Events[0].Number));
        var all = new List<object>();
        package.LoadAll(all);
        Assert.Equal("TextAsset readme,Mesh arm_mesh,Clip bend,Texture a,Material skin,Node Tree",
            string.Join(',', all.Select(static a => $"{a.GetType().Name} {((EngineObject)a).Name}")));
    }

    [Fact]
    public void A_template_is_a_whole_tree_outside_the_scene()
    {
        Node tree = Open(Sample()).Load<Node>("b/tree.prefab")!;
        Assert.Equal(("Tree", "map", 8, new Vector3(1, 2, 3), false), (tree.Name, tree.Tag, tree.Layer, tree.LocalPosition, tree.ActiveInScene));
        // The last argument is a tolerance of three degrees, not a number of digits.
        Assert.Equal(90, tree.LocalEuler.Y, 3f);
        Node leaf = tree.Child("branch/leaf")!;
        Assert.Equal(30, leaf.Get<Camera>()!.Fov);
        Assert.Same(leaf, tree.Get<Keeper>()!.Hand);
        SkinRenderer skin = tree.Get<SkinRenderer>()!;
        Assert.Equal(["bone", "hand"], skin.Mesh!.JointNames);
        Assert.Equal(new Colour(1, 0, 0), skin.Shared[0]!.Colour);
        Assert.Equal("a", skin.Shared[0]!.MainTexture!.Name);

        // The file's x is mirrored; the front, which looked along -z there, still does.
        Node copy = tree.Copy();
        // With turn and place reset, world and model space agree and the ray can be worked out by
        // hand. At (3, -1) on the corners (0, 0), (0, -5), (10, 0) the file's uv is (3/10, 1/5) =
        // (0.3, 0.2); v is turned over on loading, which gives (0.3, 0.8).
        copy.LocalEuler = default;
        copy.LocalPosition = default;
        Assert.True(Casts.Ray(new(3, -1, -50), Vector3.UnitZ, out Hit hit) && hit.Collider.Node == copy);
        Assert.True((hit.Uv - new Vector2(0.3f, 0.8f)).Length() < 1e-5f, $"{hit.Uv}");
        Assert.False(Casts.Ray(new(3, -1, 50), -Vector3.UnitZ, out _));
    }

    [Fact]
    public void Copies_outlive_the_template_and_the_package_and_leave_nothing_behind()
    {
        (WeakReference mesh, WeakReference template) = CopyAndForget();
        Collect();
        Assert.False(template.IsAlive);
        HangUnderHandAndDestroy();
        Collect();
        Assert.False(mesh.IsAlive, "nobody uses it any more");

        // The strong references live in a method of their own, so that no local of the test keeps
        // the objects alive during the collection; only weak ones are handed back.
        static (WeakReference Mesh, WeakReference Template) CopyAndForget()
        {
            AssetPackage package = Open(Sample());
            Node tree = package.Load<Node>("Tree")!;
            Node copy = tree.Copy();
            Scene.DestroyNow(tree);
            package.Unload(withObjects: false);
            // The copy still uses the mesh, yet an unloaded package no longer gives it out.
            Assert.Null(package.Load<Mesh>("arm_mesh"));
            return (new(copy.Get<SkinRenderer>()!.Mesh), new(tree));
        }

        static void HangUnderHandAndDestroy()
        {
            // The copy is looked up by the name Copy gave it, because holding a reference in the
            // test would spoil the later check that the mesh is freed.
            Node copy = Scene.Find("Tree(Clone)")!, hand = new("hand");
            copy.SetParent(hand);
            Assert.True(copy.Get<SkinRenderer>()!.Mesh.Live(), "the copy still shows it");
            Scene.DestroyNow(hand);
        }

        static void Collect()
        {
            FrameLoop.Run(0.02);
            // An object with a finalizer is freed only by a collection after that finalizer has
            // run, so one round may not be enough.
            for (int i = 0; i < 3; i++)
            {
                GC.Collect();
                GC.WaitForPendingFinalizers();
            }
        }
    }

    [Fact]
    public void Unloading_with_objects_destroys_them()
    {
        AssetPackage package = Open(Sample());
        Mesh mesh = package.Load<Mesh>("arm_mesh")!;
        Node tree = package.Load<Node>("Tree")!;
        package.Unload(withObjects: true);
        Assert.False(mesh.Live() || tree.Live());
        package = Open(Sample());
        package.Unload(withObjects: false); // while workers still read
        Assert.Null(package.Load<Mesh>("arm_mesh"));
    }

    [Fact]
    public void Opening_later_reports_its_progress_and_ends()
    {
        PackageRequest good = AssetPackage.Open(Sample().ToBytes()), bad = AssetPackage.Open([1, 2, 3]), none = AssetPackage.OpenFile("/nowhere/at/all");
        // Opening goes on in the background, so the test waits for all three requests, at most ten
        // seconds, before it reads any result.
        Assert.True(SpinWait.SpinUntil(() => good.IsDone && bad.IsDone && none.IsDone, 10000));
        Assert.Equal((5, 1f), (good.Package!.AssetNames.Count, good.Progress));
        // This is null only if both failed requests have no package.
        Assert.Null(bad.Package ?? none.Package);
    }

    [Fact]
    public void Missing_things_in_a_template_show_a_stand_in()
    {
        AssetPackage package = Open(new PackageBytes()
            .Add("a.prefab", """{ "name": "A", "from": "no.glb", "components": [ { "type": "NoSuchThing" }, { "type": "Camera", "wrong": 1, "fov": "much", "far": 5 } ] }""")
            .Add("b.mat", """{ "shader": "none", "textures": { "_MainTex": "gone.png" } }"""));
        Node a = package.Load<Node>("A")!;
        Assert.Same(StandIn.Mesh, a.Get<MeshHolder>()!.Mesh);
        // Text in place of a number leaves fov at 60, and neither that nor the unknown key before
        // it keeps far from being read.
        Assert.Equal((60, 5), (a.Get<Camera>()!.Fov, a.Get<Camera>()!.Far));
        Assert.Same(StandIn.Texture, package.Load<Material>("b")!.MainTexture);
        new Node("box").Add(new Collider { Kind = ColliderKind.Mesh, Mesh = StandIn.Mesh });
        // Each ray starts 50 out on one side and flies back, shifted by 3 on every axis; for UnitX
        // it starts at (53, 3, 3). A mesh answers only from its front, so a hit with this normal
        // shows that the face looks outwards.
        foreach (Vector3 side in (Vector3[])[Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitX, -Vector3.UnitY, -Vector3.UnitZ])
        {
            Assert.True(Casts.Ray(side * 50 + new Vector3(3), -side, out Hit hit) && hit.Normal == side, $"its side {side} looks inwards");
        }
    }

    [Fact]
    public void Damaged_packages_cost_a_line_in_the_log_and_nothing_else()
    {
        byte[] good = Sample().ToBytes();
        // The count is static and may already be above zero, so only its growth is checked.
        long errors = Log.ErrorCount;
        // Cuts the package off at 0, 97, 194 bytes and so on, which ends it in the head, inside
        // entries and in the zip's directory.
        for (int length = 0; length < good.Length; length += 97)
        {
            TakeAll(good[..length]);
        }
        var random = new Random(5);
        for (int i = 0; i < 300; i++)
        {
            byte[] bytes = [.. good];
            for (int n = random.Next(1, 4); n > 0; n--)
            {
                // The first eight bytes stay whole, so the damage gets past the opening mark and
                // reaches what lies behind it.
                bytes[random.Next(8, bytes.Length)] = (byte)random.Next(256);
            }
            TakeAll(bytes);
        }
        Assert.Equal(errors, Log.ErrorCount);
    }

    [Fact]
    public void Damaged_models_give_nothing()
    {
        byte[] good = SampleModel.Arm();
        var random = new Random(7);
        for (int i = 0; i < 400; i++)
        {
            byte[] bytes = [.. good];
            for (int n = random.Next(1, 6); n > 0; n--)
            {
                // Digits for digits: numbers change and the file stays readable.
                int at = random.Next(20, bytes.Length);
                // Even rounds change only digits and leave any other byte as it was, so the JSON
                // still parses with wrong numbers in it; odd rounds write any value. The first 20
                // bytes, a GLB's file header and first chunk header, are never touched.
                bytes[at] = i % 2 == 0 && bytes[at] is >= (byte)'0' and <= (byte)'9'
                    ? (byte)random.Next('0', '9' + 1)
                    : i % 2 == 0 ? bytes[at] : (byte)random.Next(256);
            }
            // There is nothing to compare: the test passes when no exception comes out of loading,
            // copying or destroying.
            TakeAll(new PackageBytes().Add("arm.glb", bytes).Add("arm.prefab", """{ "name": "arm", "from": "arm.glb" }""").ToBytes());
        }
    }

    [Fact]
    public void Traps_are_refused()
    {
        // A gigabyte of zeros.
        using (var stream = new MemoryStream())
        {
            stream.Write([.. "GAMEPAK"u8, 1, 0, 0, 0, 0, 0, 0, 0, 0]);
            using (var zip = new ZipArchive(stream, ZipArchiveMode.Create, leaveOpen: true))
            {
                byte[] zeros = new byte[1 << 20];
                using Stream to = zip.CreateEntry("index.json", CompressionLevel.Fastest).Open();
                // 1100 blocks of 1,048,576 bytes make 1,153,433,600 bytes of index, which shrink
                // to a small package.
                for (int i = 0; i < 1100; i++)
                {
                    to.Write(zeros);
                }
            }
            Assert.Null(AssetPackage.OpenNow(stream.ToArray()));
        }
        // Three paths climb out of the folder or start at a root, and they must be missing from
        // the list. The prefabs a and b name each other, so loading a must come to an end and
        // still give a node. The last one nests 5000 levels deep and must give null instead of
        // overflowing the stack.
        AssetPackage package = Open(new PackageBytes()
            .Add("../../outside.txt", "x").Add("/etc/passwd", "x").Add("c:\\a.txt", "x").Add("good.txt", "x")
            .Add("a.prefab", """{ "name": "a", "components": [ { "type": "Keeper", "hand": "b.prefab" } ] }""")
            .Add("b.prefab", """{ "name": "b", "components": [ { "type": "Keeper", "hand": "a.prefab" } ] }""")
            .Add("deep.prefab", string.Concat(Enumerable.Repeat("""{"children":[""", 5000)) + string.Concat(Enumerable.Repeat("]}", 5000))));
        Assert.Equal(["good.txt", "a.prefab", "b.prefab", "deep.prefab"], package.AssetNames);
        Assert.NotNull(package.Load<Node>("a"));
        Assert.Null(package.Load<Node>("deep"));
    }

    /// <summary>
    /// Lines can arrive when no test output is at hand, hence the null check.
    /// </summary>
    private static void Say(LogLevel level, string line) => TestContext.Current.TestOutputHelper?.WriteLine($"{level}: {line}");

    /// <summary>
    /// The order of the calls is the order that AssetNames and LoadAll are checked against, and
    /// other tests count on these names and numbers.
    /// </summary>
    private static PackageBytes Sample() => new PackageBytes()
        .Add("b/readme.txt", [.. Encoding.UTF8.Preamble, .. "größer"u8])
        .Add("arm.glb", SampleModel.Arm(), ""","frameRate":15,"loops":["bend"],"events":[{"clip":"bend","time":0.5,"operation":"FuncStomp","number":1},{"clip":"other"}]""")
        .Add("a.png", s_onePixel)
        .Add("skin.mat", """{ "shader": "CharacterAlpha", "queue": 2100, "textures": { "_MainTex": "a.png" }, "colours": { "_Color": "FF0000" }, "floats": { "_Cutoff": 0.5 } }""")
        .Add("b/tree.prefab", Tree);

    private static AssetPackage Open(PackageBytes package) => AssetPackage.OpenNow(package.ToBytes()) ?? throw new InvalidDataException("It does not open.");

    /// <summary>
    /// Loads every asset and makes and destroys a copy of each template, so that faults which show
    /// only on copying come out too. Bytes that do not open are fine; an exception fails the
    /// calling test.
    /// </summary>
    private static void TakeAll(byte[] bytes)
    {
        var all = new List<object>();
        AssetPackage? package = AssetPackage.OpenNow(bytes);
        package?.LoadAll(all);
        foreach (Node template in all.OfType<Node>())
        {
            Scene.DestroyNow(template.Copy());
        }
    }

    /// <summary>
    /// PngFile is given a path to write to, so the picture takes a detour through a temporary file,
    /// which is deleted again.
    /// </summary>
    private static byte[] OnePixel()
    {
        string path = Path.GetTempFileName();
        PngFile.Write(path, 1, 1, [1, 2, 3, 255]);
        byte[] bytes = File.ReadAllBytes(path);
        File.Delete(path);
        return bytes;
    }

    /// <summary>
    /// Templates name this component and its property in their JSON as "Keeper" and "hand", so
    /// renaming either breaks them. It shows how a reference is filled in, from a node path or from
    /// another prefab.
    /// </summary>
    private sealed class Keeper : Component
    {
        public Node? Hand { get; set; }
    }
}
