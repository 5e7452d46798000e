namespace Scenes.Play;

/// <summary>A scene that begins in the world. Name its steps with <see cref="Act"/>.</summary>
public abstract class PlayDemo : Demo
{
    private Playthrough? _play;

    protected Playthrough Play => _play!;

    public sealed override void Build()
    {
        Step("in the world", () => _play = new(), 0);
        Steps();
    }

    public override void Leave() => _play?.Dispose();

    protected abstract void Steps();

    /// <summary>A step that runs its own frames through <see cref="Play"/>, whose clock the plain steps do not move.</summary>
    protected void Act(string name, Action act) => Step(name, act, 0);
}
