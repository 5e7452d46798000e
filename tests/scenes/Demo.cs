using System.Diagnostics;
using Scenes.Checks;
using yxMobile;

namespace Scenes;

/// <summary>
/// A small scene with sample data and named steps: people click through it in the scene browser, the tests run it without a display,
/// and it can write a picture after each step.
/// </summary>
public abstract class Demo
{
    private const int LongestWait = 60;

    private readonly List<(string Name, Action Act, Func<bool>? Holds, double Seconds)> _steps = [];

    private readonly HashSet<string> _told = [];

    /// <summary>The last step threw, or its check does not hold.</summary>
    public bool IsStuck { get; private set; }

    /// <summary>In the browser steps take their real time.</summary>
    internal static Action<double> RunFrame { get; set; } = Host.Frame;

    public string Name => GetType().Name.Replace("Demo", "", StringComparison.Ordinal);

    /// <summary>The last part of the namespace: the folder of the demo.</summary>
    public string Subject => GetType().Namespace?.Split('.')[^1] ?? "";

    public IReadOnlyList<string> StepNames => [.. _steps.Select(static s => s.Name)];

    /// <summary>Opens a scene; nothing of the one before is left.</summary>
    public static Demo Open(Type type)
    {
        Scene.Clear(keep: true);
        SharedState.ResetInput();
        if (SoundManager.Instance.getSE("Select") is null)
        {
            SoundManager.Instance.LoadSEAudioClip();
        }
        var demo = (Demo)Activator.CreateInstance(type)!;
        demo.Build();
        return demo;
    }

    /// <summary>Makes what the scene always holds and names the steps.</summary>
    public abstract void Build();

    /// <summary>Puts back what the scene has changed outside itself.</summary>
    public virtual void Leave()
    {
    }

    /// <summary>Runs the step with frames of 1/30 s and then checks it, and the screen that it leaves.</summary>
    /// <returns>Null, or what is wrong. A fault on the screen is told once, not again in each later step.</returns>
    public string? RunStep(int index)
    {
        (string name, Action act, Func<bool>? holds, double seconds) = _steps[index];
        long errors = Log.ErrorCount;
        List<string> faults = [];
        try
        {
            act();
            for (int frames = (int)Math.Ceiling(seconds * 30); frames > 0; frames--)
            {
                FrameLoop.Draws = frames <= 2 || RunFrame != Host.Frame; // only the last one is looked at; what the one before shows is posed for it
                RunFrame(1 / 30.0);
            }
            for (; Texture.AnyComing; Thread.Sleep(1))
            {
                RunFrame(1 / 30.0);
            }
            IsStuck = holds?.Invoke() == false;
            faults.AddRange(IsStuck ? ["does not hold."] : ScreenCheck.Faults().Where(fault => !IsMeant(fault) && _told.Add(fault)));
        }
        catch (Exception e)
        {
            IsStuck = true;
            faults.Add($"{e}");
        }
        if (Log.ErrorCount != errors)
        {
            faults.Add("an error was logged.");
        }
        return faults.Count == 0 ? null : $"{Name}, {name}: {string.Join("\n    ", faults)}";
    }

    /// <summary>For a scene that shows on purpose what <see cref="ScreenCheck"/> calls a fault. Say why.</summary>
    protected virtual bool IsMeant(string fault) => false;

    /// <param name="seconds">How long the scene then runs before the next step.</param>
    protected void Step(string name, Action act, double seconds = 0.5) => _steps.Add((name, act, null, seconds));

    /// <summary>For what takes real time: files, servers. Runs frames until it holds.</summary>
    protected void Until(string name, Action act, Func<bool> holds) => _steps.Add((name, () =>
    {
        act();
        for (long start = Stopwatch.GetTimestamp(); !holds() && Stopwatch.GetElapsedTime(start).TotalSeconds < LongestWait;)
        {
            RunFrame(1 / 30.0);
            Thread.Sleep(1);
        }
    }, holds, 0));

    protected void Check(string name, Func<bool> holds) => _steps.Add((name, static () => { }, holds, 0));
}
