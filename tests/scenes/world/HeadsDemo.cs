namespace Scenes.World;

/// <summary>Every face, hair and hair colour that players can choose.</summary>
public sealed class HeadsDemo : Demo
{
    private const int Heads = 27, InRow = 9;

    /// <summary>Seeds of a man and a woman who wear no hat and hold nothing.</summary>
    private const int Man = 4, Woman = 19;

    private readonly List<Node> _people = [];

    public override void Build()
    {
        new Node("camera") { Position = new(0, 60, 200), Euler = new(0, 180, 0) }
            .Add(new Camera { IsMain = true, Background = Colour.Hex("9AD466"), Ortho = true, OrthoSize = 54, Near = 5, Far = 2000 });
        SceneLook.Fog = false;
        SceneLook.Mood = LightMood.Day with { SunFrom = new(-0.5f, 0.66f, 0.56f) };
        Step("men", () => Show(Man));
        Step("women", () => Show(Woman));
    }

    private void Show(int seed)
    {
        _people.ForEach(static p => Scene.DestroyNow(p));
        _people.Clear();
        for (int i = 0; i < Heads; i++)
        {
            _people.Add(Cast.Person(seed, "stand", new((InRow / 2 - i % InRow) * 21, 62 - i / InRow * 34, i / InRow * 30), 10, i));
        }
    }
}
