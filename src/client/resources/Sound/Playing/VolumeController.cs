namespace yxMobile;

/// <summary>
/// Sounds that stand in the world by themselves follow the player's volume of effects. It takes the sources that its node has when it
/// starts.
/// </summary>
public sealed class VolumeController : Behaviour
{
    public float defaultVolume = 1;

    // The same for all, and asked for once a frame.
    private static long s_frame = -1;
    private static (float Volume, bool Mute) s_wanted;

    private readonly List<SoundSource> _sources = [];
    private (float Volume, bool Mute)? _set;

    protected override void Started() => Node.Collect(_sources);

    protected override void Frame()
    {
        if (s_frame != FrameTime.Count)
        {
            s_frame = FrameTime.Count;
            s_wanted = (Options.getSeVolume() / 100f, !Options.isSeEnable());
        }
        (float, bool) wanted = (defaultVolume * s_wanted.Volume, s_wanted.Mute);
        if (_set != wanted)
        {
            _set = wanted;
            foreach (SoundSource source in _sources)
            {
                (source.Volume, source.Mute) = wanted;
            }
        }
    }
}
