namespace Scenes.Play;

/// <summary>A scene that begins in the world. Name its steps with <see cref="Act"/>.</summary>
public abstract class PlayDemo : Demo
{
    /// <summary>Seconds until a window has answered and stands still.</summary>
    protected const double Settles = 0.45;

    /// <summary>Null until the first step has run.</summary>
    protected Playthrough Play { get; private set; } = null!;

    /// <summary>Answer <see cref="Sample.Language"/> to run once in each.</summary>
    protected virtual string Language => Sample.OneLanguage;

    public sealed override void Build()
    {
        Step("in the world", () => Play = new(Language, Prepare), 0);
        Steps();
    }

    public override void Leave() => Play?.Dispose();

    protected abstract void Steps();

    /// <summary>Changes the world before the client starts.</summary>
    protected virtual void Prepare(Server.LocalWorld world)
    {
    }

    /// <returns>The node and all below it, but nothing that is hidden.</returns>
    protected static IEnumerable<Node> Shown(Node? node) => node is { Active: true } ? node.Children.SelectMany(Shown).Prepend(node) : [];

    /// <summary>A step that runs its own frames through <see cref="Play"/>, whose clock the plain steps do not move. Only the last two are drawn.</summary>
    protected void Act(string name, Action act) => Step(name, () =>
    {
        Play.Draws = false;
        act();
        Play.Draws = true;
        Play.Run(2 * Playthrough.FrameSeconds);
    }, 0);

    protected void Click(Node control)
    {
        Play.Click(control);
        Play.Run(Settles);
    }

    protected void Press(KeyCode key)
    {
        Play.Press(key);
        Play.Run(Settles);
    }
}
