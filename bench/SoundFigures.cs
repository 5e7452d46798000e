/*
 * Measures how much longer a frame takes as sound is added to the scene. The stages build on each
 * other: idle sources, then the sound engine, then volume controllers, then all sources playing.
 * Each figure is therefore the sum of everything added so far, less the empty frame timed at the
 * start, and the order of the stages must stay.
 */
using dozUtil;
using yxMobile;

namespace Bench;

/// <summary>What sound costs in a frame, without a device.</summary>
public sealed class SoundFigures : Measurement
{
    private const int Many = 1000;

    /// <summary>Sources of one person: a sound for each kind of ground.</summary>
    private const int Steps = 10;

    public override void Run()
    {
        Scene.Clear();
        new Node("camera").Add(new Camera { IsMain = true });
        double empty = Frames();
        // One second of silence: 44,100 samples at 44,100 a second.
        SoundClip clip = SoundClip.Make("step", 1, 44_100, new short[44_100]);
        var sources = new SoundSource[Many];
        Node person = null!;
        for (int i = 0; i < Many; i++)
        {
            // Ten sources in a row share a node, which makes 100 people on a diagonal. From i =
            // 710 on they are more than 1000 from the origin.
            person = i % Steps == 0 ? new Node("person") { Position = new(i, 0, i) } : person;
            sources[i] = person.Add(new SoundSource { Clip = clip, Spatial = 1, MaxDistance = 1000 });
        }
        Tell($"{Many} idle sources, more than an empty frame", Frames() - empty, "µs", "0");
        var effects = new CSEManager();
        effects.LoadAudioClip();
        Tell("the game's sound engine, idle, more than that", Frames() - empty, "µs");
        for (int i = 0; i < Many; i += Steps)
        {
            sources[i].Node.Add<VolumeController>();
        }
        Tell($"the same, and {Many / Steps} people follow the option for their volume", Frames() - empty, "µs");
        foreach (SoundSource source in sources)
        {
            // The clip lasts only a second, so without the loop sources could fall silent while
            // frames are still timed.
            source.Loop = true;
            source.Play();
        }
        Tell($"{Many} sources that play, more than an empty frame", Frames() - empty, "µs");
        Scene.Clear();
    }

    /// <summary>
    /// Microseconds for one frame: milliseconds for 100 frames, times 1000, divided by 100. So 5 ms
    /// would be 50 µs.
    /// </summary>
    private static double Frames() => Time(static () =>
    {
        for (int i = 0; i < 100; i++)
        {
            FrameLoop.Run(0.001);
        }
    }) * 10;
}
