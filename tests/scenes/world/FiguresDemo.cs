/*
 * Lines up figures before a fixed camera and looks at them from several sides. Show replaces the
 * figures of the step before, and Turn turns those that stand there. Camera settings stay from
 * step to step, so a step that needs another view has to set it.
 */
namespace Scenes.World;

/// <summary>People and beasts side by side, turning, with their faces.</summary>
public sealed class FiguresDemo : Demo
{
    private static readonly int[] s_beasts = [1000, 1001, 1002, 1003];
    private readonly List<Node> _figures = [];

    public override void Build()
    {
        Camera camera = new Node("camera") { Position = new(0, 30, 165) }.Add(new Camera { IsMain = true, Background = Colour.Hex("9AD466"), Fov = 32, Near = 5, Far = 2000 });
        camera.Node.Euler = new(3, 180, 0);
        SceneLook.Fog = false;
        SceneLook.Mood = LightMood.Day with { SunFrom = new(-0.5f, 0.66f, 0.56f) };
        Step("six people", () => Show(static i => Cast.Person(i, "stand", default, 0), 6, 26));
        Step("from the side", () => Turn(70));
        Step("from behind", () => Turn(180));
        Step("six others", () => Show(static i => Cast.Person(i + 6, "talk", default, 0), 6, 26));
        Step("beasts", () =>
        {
            Show(static i => Cast.Beast(s_beasts[i], "stand", default, 0), 4, 66);
            camera.Node.Position = new(0, 36, 260);
        });
        Step("from the side", () => Turn(70));
        Step("their forms for far away", () =>
        {
            // Three times as far away with a narrower lens: half the view is still about 75 units
            // high at the figures, as it was from 260 with 32 degrees.
            camera.Node.Position = new(0, 70, 780);
            camera.Fov = 11;
        });
        Step("one face", () =>
        {
            Show(static _ => Cast.Person(1, "stand", default, 0), 1, 0);
            camera.Fov = 32;
            camera.Node.Position = new(0, 36, 44);
            camera.Node.Euler = new(3, 180, 0);
        });
        Step("asleep and talking", () =>
        {
            // Needs the single person of the step before. Cast.Person puts the same eye texture on
            // materials 1 and 2, so both must shift together.
            Material?[] face = _figures[0].Child("ch1:face")!.Get<SkinRenderer>()!.Own;
            face[1]!.SetOffset("_MainTex", new(0, 0.5f));
            face[2]!.SetOffset("_MainTex", new(0, 0.5f));
            face[3]!.SetOffset("_MainTex", new(0.5f, 0));
        });
    }

    private void Show(Func<int, Node> make, int count, float gap)
    {
        _figures.ForEach(static f => Scene.DestroyNow(f));
        _figures.Clear();
        for (int i = 0; i < count; i++)
        {
            _figures.Add(make(i));
            // Replaces the place that make gave. Six figures with a gap of 26 run from 65 to -65;
            // the camera looks back along z, so the first is on the left.
            _figures[i].Position = new((count / 2f - 0.5f - i) * gap, 0, 0);
            _figures[i].Euler = new(0, 12, 0);
        }
    }

    /// <summary>
    /// Sets the angle and doesn't add to it: 180 after 70 is 180.
    /// </summary>
    private void Turn(float angle) => _figures.ForEach(f => f.Euler = new(0, angle, 0));
}
