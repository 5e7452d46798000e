using System.Diagnostics;
using Scenes;
using Xunit;

namespace ClientTests;

public sealed class SceneTests
{
    /// <summary>In a process of their own, as people run them: they play the whole client, and no other test's leavings may reach them.</summary>
    [Fact]
    public async Task Every_scene_holds()
    {
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, typeof(Demo).Assembly.GetName().Name!))
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        CancellationToken stop = TestContext.Current.CancellationToken;
        using Process scenes = Process.Start(start)!;
        string[] told = await Task.WhenAll(scenes.StandardOutput.ReadToEndAsync(stop), scenes.StandardError.ReadToEndAsync(stop));
        await scenes.WaitForExitAsync(stop);

        IEnumerable<string> faults = told.SelectMany(static text => text.Split(Environment.NewLine)).Where(static line =>
            !line.EndsWith(": ok", StringComparison.Ordinal) && !line.StartsWith("Info:", StringComparison.Ordinal) && !line.StartsWith("Warning:", StringComparison.Ordinal));
        Assert.True(scenes.ExitCode == 0, string.Join('\n', faults));
    }
}
