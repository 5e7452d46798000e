namespace Engine;

/// <summary>Lets the clip player of its node play one clip after the other. A pause of the sequence does not stop them.</summary>
public sealed class ClipTrack : SequenceTrack
{
    private ClipCue? _last;

    /// <summary>In the order of time.</summary>
    public List<ClipCue> Cues { get; set; } = [];

    protected internal override float Length => Cues.Count == 0 ? 0 : Cues[^1].Time + (Cues[^1].Clip?.Length ?? 0);

    protected internal override void Show(float time)
    {
        ClipCue? now = null;
        foreach (ClipCue cue in Cues)
        {
            now = cue.Time <= time ? cue : now;
        }
        if (now == _last)
        {
            return;
        }
        _last = now;
        if (now?.Clip is { } clip && Affected?.GetBelow<ClipPlayer>(inactiveToo: true) is { } player)
        {
            player.Add(clip, clip.Name);
            player.Rewind(clip.Name);
            player.CrossFade(clip.Name, now.Fade);
        }
    }

    protected internal override void Copied() => _last = null;

}
