using Engine;
using orv3DEngine;
using Scenes.World;

namespace ClientTests;

/// <summary>Characters with the built content, driven frame by frame under a clock that the test moves.</summary>
public abstract class CharacterBench : IDisposable
{
    protected const double FrameSeconds = 1 / 30.0;

    protected CharacterBench()
    {
        Scene.Clear();
        Troupe = Troupe.Open();
    }

    protected ClockAt Clock { get; } = new(new(2026, 5, 4, 3, 2, 1, TimeSpan.Zero));

    protected Troupe Troupe { get; }

    public void Dispose()
    {
        Troupe.Dismiss();
        ModelShelf.Clear();
        Scene.Clear();
        Clock.Dispose();
        GC.SuppressFinalize(this);
    }

    protected void Run(double seconds, Action? eachFrame = null)
    {
        for (double t = 0; t < seconds; t += FrameSeconds)
        {
            eachFrame?.Invoke();
            Clock.Pass(FrameSeconds);
            FrameLoop.Run(FrameSeconds);
        }
    }

    /// <summary>A man with a sword, loaded and drawn.</summary>
    protected ORVPlayerCharacter Man()
    {
        ORVPlayerCharacter man = Troupe.Person(4, default);
        Run(4);
        return man;
    }
}
