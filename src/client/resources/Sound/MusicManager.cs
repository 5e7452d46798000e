/*
 * Plays one music at a time through a single looping source, which the first play that finds a
 * clip creates and all instances share. play looks the number up in the sound list, remembers it
 * and starts its clip. SetFlag and stop act on that same source and leave it alone until it
 * exists.
 */
using System.Globalization;

namespace dozUtil;

/// <summary>Decides which music plays.</summary>
public sealed partial class MusicManager
{
    private static SoundSource? s_source;
    private bool _on = true;
    private int _playing = -1;

    public void proceed()
    {
    }

    /// <summary>Off also stops what plays; on begins it again.</summary>
    public void SetFlag(bool on)
    {
        if (_on == on)
        {
            return;
        }
        _on = on;
        if (!s_source.Live())
        {
            return;
        }
        if (on)
        {
            s_source.Play();
        }
        else
        {
            s_source.Stop();
        }
    }

    /// <param name="volume">0 to 100.</param>
    public void SetVolume(int volume) => SoundGroup.Music.Volume = Math.Clamp(volume, 0, 100) / 100f;

    /// <param name="id">As in the list of sounds.</param>
    /// <param name="fadeOut">Seconds; below 0 for the usual time.</param>
    public void play(int id, int presenter, float fadeOut, float fadeIn, float delay)
    {
        // A repeat of the music that still sounds is ignored, so it does not start over; a number
        // without a clip leaves the old music playing.
        if (id == _playing && s_source is { Playing: true } || Find(id) is not { } clip)
        {
            return;
        }
        _playing = id;
        if (!s_source.Live())
        {
            var node = new Node("Music");
            Scene.Keep(node);
            s_source = node.Add(new SoundSource { Group = SoundGroup.Music, Loop = true });
        }
        s_source.Clip = clip;
        // While off, the clip is set but stays silent, and SetFlag(true) later starts it.
        if (_on)
        {
            s_source.Play();
        }
    }

    public void stop(int presenter)
    {
        _playing = -1;
        if (s_source.Live())
        {
            s_source.Stop();
        }
    }

    public void destroy() => stop(0);

    private static SoundClip? Find(int id)
    {
        // The comma ends the number, so 1 does not match a line that begins with 12.
        string start = id.ToString(CultureInfo.InvariantCulture) + ",";
        string? line = BuiltIn.Load<TextAsset>("Sounds/soundlist")?.Text.Split('\n').FirstOrDefault(l => l.StartsWith(start, StringComparison.Ordinal));
        return line is null ? null : BuiltIn.Load<SoundClip>($"Sounds/{line.Split(',')[1]}");
    }
}
