using Scenes;
using Xunit;

namespace ClientTests;

public sealed class SceneTests : IDisposable
{
    public void Dispose() => Road.Clean();

    /// <summary>One window for all: opening it takes longer than most scenes.</summary>
    [Fact]
    public void Every_scene_holds()
    {
        using var folder = new OwnDataFolder();
        List<string> said = [];
        int failed = DemoRunner.Run(null, null, said.Add);
        Assert.True(failed == 0, string.Join('\n', said.Where(static line => !line.EndsWith(": ok", StringComparison.Ordinal))));
    }
}
