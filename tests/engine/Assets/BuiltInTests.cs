/*
 * Checks how built-in assets are found by path, noted when missing, and shared between loading now
 * and loading later. BuiltIn is static, so the constructor points it at a temporary folder and
 * Dispose puts the former one back; its list of misses lives on, so only the growth is checked.
 */
using Engine;
using Xunit;

namespace EngineTests.Assets;

public sealed class BuiltInTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("builtin").FullName;
    private readonly string _before = BuiltIn.Folder;

    public BuiltInTests()
    {
        new PackageBytes().Add("Sounds/b.txt", "2").Add("Sounds/a.txt", "1").Add("Other/c.txt", "3")
            .Add("models/box.prefab", """{ "name": "Box", "from": "arm.glb" }""").Add("models/arm.glb", SampleModel.Arm()).ToFolder(_folder);
        // On disk but not in the index, so it must not be found.
        File.WriteAllText(Path.Combine(_folder, "unlisted.txt"), "x");
        BuiltIn.Folder = _folder;
    }

    public void Dispose()
    {
        BuiltIn.Folder = _before;
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void Assets_are_known_by_their_path_and_misses_are_noted_once()
    {
        TextAsset a = BuiltIn.Load<TextAsset>("sounds/A")!;
        Assert.Equal("1", a.Text);
        Assert.Same(a, BuiltIn.Load<TextAsset>("Sounds/a.txt"));
        Assert.False(BuiltIn.Has("en/Sounds/a"));
        int before = BuiltIn.Missing.Count;
        foreach (string wrong in (string[])["a", "unlisted", "../builtin/Sounds/a", "Sounds/../Sounds/a", "", "/etc/passwd", "a"])
        {
            Assert.Null(BuiltIn.Load<TextAsset>(wrong));
        }
        // Seven wrong names, but "a" comes twice and is noted once.
        Assert.Equal(before + 6, BuiltIn.Missing.Count);

        var sounds = new List<TextAsset>();
        BuiltIn.LoadFolder("Sounds", sounds);
        // The order is that of the index, not of the alphabet.
        Assert.Equal("b,a", string.Join(',', sounds.Select(static t => t.Name)));
    }

    [Fact]
    public void Later_and_now_give_the_same_thing()
    {
        AssetRequest[] requests = [.. Enumerable.Range(0, 8)
            .Select(static i => i % 2 == 0 ? BuiltIn.LoadLater<Node>("models/box") : BuiltIn.LoadLater<Mesh>("models/arm"))];
        // Asked for while the requests may still be under way; both ways must end in one object.
        Node box = BuiltIn.Load<Node>("models/box")!;
        Assert.True(SpinWait.SpinUntil(() => requests.All(static r => r.IsDone), 10000));
        // The box is made from arm.glb, so its mesh has to be the very one loaded by the arm's own
        // path.
        Assert.All(requests, r => Assert.Same(r.Asset is Node ? box : box.GetBelow<SkinRenderer>(true)!.Mesh, r.Asset));

        BuiltIn.ReleaseUnused();
        Assert.Same(box, BuiltIn.Load<Node>("models/box"));
        BuiltIn.Unload(box);
        Assert.NotSame(box, BuiltIn.Load<Node>("models/box"));
    }
}
