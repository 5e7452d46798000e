using System.Diagnostics;
using Scenes;
using Scenes.Play;
using Xunit;

namespace ClientTests;

/// <summary>Each scene runs in a process of its own, several at a time: they play the whole client, and no other's leavings may reach them.</summary>
public sealed class SceneTests
{
    /// <summary>For one step. A whole scene that plays in three languages takes longer on a busy machine.</summary>
    private static readonly TimeSpan s_longest = TimeSpan.FromMinutes(4);

    /// <summary>What went wrong in each scene; empty when it holds. Whoever asks first runs it. Those that play take longest, so they begin.</summary>
    private static readonly Dictionary<string, Lazy<Task<string>>> s_faults =
        DemoRunner.All.OrderByDescending(static t => t.IsSubclassOf(typeof(PlayDemo)))
            .ToDictionary(static t => t.FullName!, static t => new Lazy<Task<string>>(() => Run(t.FullName!)));

    private static readonly Lazy<Task> s_runningAhead = new(static () => Parallel.ForEachAsync(
        s_faults.Values, new ParallelOptions { MaxDegreeOfParallelism = Math.Max(Environment.ProcessorCount * 3 / 4, 1) },
            static async (scene, _) => await scene.Value));

    public static TheoryData<string> Names => [.. s_faults.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public async Task The_scene_holds(string scene)
    {
        _ = s_runningAhead.Value;
        string faults = await s_faults[scene].Value;
        Assert.True(faults.Length == 0, faults);
    }

    private static async Task<string> Run(string scene)
    {
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, typeof(Demo).Assembly.GetName().Name!), [scene])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        using Process process = Process.Start(start)!;
        using var limit = new CancellationTokenSource(s_longest);
        await using CancellationTokenRegistration ending = limit.Token.Register(process.Kill);
        Task<string> errors = process.StandardError.ReadToEndAsync();
        List<string> told = [];
        while (await process.StandardOutput.ReadLineAsync() is { } line) // each step ends with one
        {
            limit.CancelAfter(s_longest);
            told.Add(line);
        }
        told.AddRange((await errors).Split(Environment.NewLine));
        await process.WaitForExitAsync();

        IEnumerable<string> faults = told.Where(static line =>
            !line.EndsWith(": ok", StringComparison.Ordinal) && !line.StartsWith("Info:", StringComparison.Ordinal)
            && !line.StartsWith("Warning:", StringComparison.Ordinal));
        string end = limit.IsCancellationRequested ? $"It was stopped: a step took more than {s_longest}." : $"It ended with {process.ExitCode}.";
        return process.ExitCode == 0 ? "" : string.Join('\n', [end, .. faults]);
    }
}
