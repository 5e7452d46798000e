/*
 * Steps through one moving sound, three more, a hundred more, and silence. Source makes each tone,
 * starts it, records it in _sources for the checks, and adds a SoundDot that draws it on the page.
 * The page shows world X and Z as its X and Y, so distances on it can be compared with the reach
 * disc.
 */
using Scenes.Widgets;

namespace Scenes.Devices;

/// <summary>The listener stands in the middle and looks up; sounds come from their places around it. Seen from above, 1 unit is 1 unit.</summary>
public sealed class SoundDemo : Demo
{
    private readonly List<SoundSource> _sources = [];
    private Node _ears = null!;

    public override void Build()
    {
        Node page = SampleLook.Open();
        page.Write(28, 20, 32, "Sound in 3D", SampleLook.Heavy, SampleLook.Title);
        // The disc is 600 across, so its edge lies at the 300 that Source sets as MaxDistance.
        page.Add("reach").Sprite("dot").At(0, 0, 600, 600).Colour = SampleLook.Ink.WithAlpha(0.3f);
        page.Add("listener").Sprite("dot", 1).At(0, 0, 30, 30).Colour = SampleLook.Gold;
        _ears = new Node("ears");
        _ears.Add(new Camera { IsMain = true, Mask = 0, Depth = -10 });
        Step("one circles", () => Source(page, 440, 200).Node.Add(new Circling()), 2);
        Check("it plays", () => _sources[0].Playing);
        Step("three more notes around", () =>
        {
            foreach ((float height, float x, float z) in ((float, float, float)[])[(293.7f, -250, 0), (370, 250, 0), (587.3f, 0, -150)])
            {
                Source(page, height, 0).Node.Position = new(x, 0, z);
            }
        }, 1);
        Step("a hundred at once", () =>
        {
            for (int i = 0; i < 100; i++)
            {
                // The angle is i in radians, so the hundred places spread round the circle without
                // meeting.
                Source(page, 200 + i * 10, 0).Node.Position = new(MathF.Cos(i) * 250, 0, MathF.Sin(i) * 250);
            }
        }, 1);
        Step("quiet", () => _sources.ForEach(static s => s.Stop()));
        Check("none plays", () => !_sources.Exists(static s => s.Playing));
    }

    private SoundSource Source(Node page, float height, float distance)
    {
        short[] wave = new short[44_100];
        for (int i = 0; i < wave.Length; i++)
        {
            // The clip lasts one second, and rounding the pitch (293.7 to 294) fits whole waves
            // into it, so the loop has no jump in phase. The fade leaves about 2.5 percent at the
            // end, so each round sounds like a new stroke.
            wave[i] = (short)(6000 * Math.Sin(i * Math.Round(height) / 44_100 * Math.Tau) * Math.Exp(-i / 12_000.0));
        }
        var source = new SoundSource { Clip = SoundClip.Make($"{height}", 1, 44_100, wave), Loop = true, Spatial = 1, MaxDistance = 300, Doppler = 1 };
        new Node("sound") { Position = new(0, 0, distance) }.Add(source);
        source.Play();
        _sources.Add(source);
        Sprite dot = page.Add("dot").Sprite("dot", 2).At(0, 0, 18, 18);
        dot.Node.Add(new SoundDot { Source = source, Dot = dot });
        return source;
    }
}
