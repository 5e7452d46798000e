/*
 * Lays out the clips of the packages for models 1000 to 1006, one clip to a row and eight frozen
 * moments to a clip. Build sets up the camera and light, gathers the clips, and makes a step for
 * each page of up to five. Each step calls Show, which destroys the figures kept in _shown before
 * it places the next page's.
 */
namespace Scenes.World;

/// <summary>Every motion of the beasts as a strip of moments. Those of people are in <see cref="ActionsDemo"/>.</summary>
public sealed class MotionsDemo : Demo
{
    private const int Moments = 8, Rows = 5;
    private const string Boss = "m1006";

    private readonly List<Node> _shown = [];

    public override void Build()
    {
        new Node("camera") { Position = new(0, -46, 300) }.Add(new Camera { IsMain = true, Background = Colour.Hex("9AD466"), Ortho = true, OrthoSize = 172, Near = 5, Far = 3000 }).Node.Euler = new(0, 180, 0);
        SceneLook.Fog = false;
        SceneLook.Mood = LightMood.Day with { SunFrom = new(-0.5f, 0.66f, 0.56f) };
        var clips = new List<(string Package, string Model, string Clip)>();
        // The number gives both names: 1000 becomes package MI010000 and model m1000.
        foreach ((string package, string model) in Enumerable.Range(1000, 7).Select(static n => ($"MI0{n}0", $"m{n}")))
        {
            var all = new List<object>();
            Cast.Package(package).LoadAll(all);
            clips.AddRange(all.OfType<Clip>().Select(c => (package, model, c.Name)));
        }
        foreach ((string, string, string)[] page in clips.Chunk(Rows))
        {
            Step(string.Join(", ", page.Select(static c => c.Item3)), () => Show(page), 0.07);
        }
    }

    private void Show((string Package, string Model, string Clip)[] page)
    {
        _shown.ForEach(static n => Scene.DestroyNow(n));
        _shown.Clear();
        for (int row = 0; row < page.Length; row++)
        {
            (string package, string model, string clip) = page[row];
            for (int i = 0; i < Moments; i++)
            {
                // The camera is turned by 180 degrees, so its right is -x: moment 0 stands at x =
                // 245 on the left, moment 7 at -245 on the right.
                var at = new Vector3((Moments / 2f - 0.5f - i) * 70, 64 - row * 66, 0);
                Node figure = Cast.Beast(int.Parse(model.AsSpan(1), System.Globalization.CultureInfo.InvariantCulture), clip, at, 55);
                figure.LocalScale = new(model == Boss ? 0.35f : 1);
                ClipState state = figure.Get<ClipPlayer>()![clip]!;
                state.Speed = 0;
                // With speed 0 the pose stays where it is put. Moment 7 lands on 0.999 of the
                // length, just short of the end, where a looping clip could be back at its start.
                state.Time = state.Length * i / (Moments - 1) * 0.999f;
                _shown.Add(figure);
            }
        }
    }
}
