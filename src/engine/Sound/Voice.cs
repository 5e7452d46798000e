namespace Engine;

/// <summary>One clip on its way into the mix. The main thread sets it, the sound thread mixes it, both under the mixer's lock.</summary>
internal sealed class Voice
{
    /// <summary>Interpolation looks at one frame before and two after.</summary>
    private const int Before = 1, After = 2;

    private readonly SoundStream? _stream;
    private readonly short[]? _samples;
    private readonly int _channels, _rate;
    private readonly long _frames;
    private double _position;
    private float _left, _right, _width;
    private SoundPlace _place;
    private bool _loop, _fades;

    public Voice(SoundClip clip, double seconds, bool loop, SoundPlace place)
    {
        Clip = clip;
        (_samples, _channels, _rate, _frames, _loop) = (clip.Samples, clip.Channels, clip.Rate, clip.Frames, loop);
        _position = seconds * _rate;
        (_place, _width) = (place, place.Width);
        if (seconds == 0)
        {
            (_left, _right) = (place.Left, place.Right); // from the middle on it comes softly instead
        }
        if (_samples is null)
        {
            _stream = new SoundStream(clip, (long)_position, loop);
        }
    }

    public SoundClip Clip { get; }

    public bool Ended { get; private set; }

    /// <summary>Place in the clip. A double is read in one piece, so it needs no lock.</summary>
    public double Seconds => _frames > 0 ? (_loop ? _position % _frames : Math.Min(_position, _frames)) / _rate : 0;

    public void Set(SoundPlace place, bool loop)
    {
        if (_place != place || _loop != loop)
        {
            lock (Mixer.Gate)
            {
                _place = place;
                if (_stream is not null)
                {
                    _stream.Loop = loop;
                }
                else if (_loop && !loop)
                {
                    _position %= Math.Max(_frames, 1); // this time to the end
                }
                _loop = loop;
            }
        }
    }

    /// <summary>To silence within one block, so that nothing clicks. The owner forgets the voice.</summary>
    public void FadeOut()
    {
        lock (Mixer.Gate)
        {
            _fades = true;
        }
    }

    public void Close() => _stream?.Close();

    /// <summary>Adds the next piece to the mix. Sound thread.</summary>
    /// <param name="mix">Left and right in turn.</param>
    /// <param name="spare">Room for the source's samples.</param>
    public void Mix(Span<float> mix, Span<float> spare, int outputRate)
    {
        int count = mix.Length / 2;
        double step = _place.Pitch * _rate / outputRate;
        long first = (long)_position - Before;
        int needed = (int)((long)(_position + step * count) - (long)_position) + Before + After + 1;
        Span<float> source = spare[..(needed * _channels)];
        if (!Fetch(first, source))
        {
            return; // not decoded yet: wait instead of skipping
        }
        (float left, float right, float width) = _fades ? (0, 0, _width) : (_place.Left, _place.Right, _place.Width);
        float leftStep = (left - _left) / count, rightStep = (right - _right) / count;
        double at = _position - first;
        for (int i = 0; i < count; i++, at += step)
        {
            int frame = (int)at;
            float t = (float)(at - frame);
            float l, r;
            if (_channels == 1)
            {
                l = r = Between(source[frame - 1], source[frame], source[frame + 1], source[frame + 2], t);
            }
            else
            {
                ReadOnlySpan<float> s = source.Slice((frame - 1) * 2, 8);
                l = Between(s[0], s[2], s[4], s[6], t);
                r = Between(s[1], s[3], s[5], s[7], t);
                float middle = (l + r) / 2;
                l = middle + (l - middle) * width;
                r = middle + (r - middle) * width;
            }
            _left += leftStep;
            _right += rightStep;
            mix[i * 2] += l * _left;
            mix[i * 2 + 1] += r * _right;
        }
        (_left, _right, _width) = (left, right, width);
        _position += step * count;
        _stream?.Consumed((long)_position - Before);
        Ended = _fades || !_loop && _position >= (_stream?.End ?? _frames);
    }

    /// <summary>A cubic curve through the two middle samples.</summary>
    private static float Between(float a, float b, float c, float d, float t)
    {
        float slopeB = (c - a) / 2, slopeC = (d - b) / 2, rise = b - c;
        return ((2 * rise + slopeB + slopeC) * t - (3 * rise + 2 * slopeB + slopeC)) * t * t + slopeB * t + b;
    }

    /// <returns>False when the samples are not there yet.</returns>
    private bool Fetch(long first, Span<float> into)
    {
        if (_stream is not null)
        {
            return _stream.Read(first, into);
        }
        const float scale = 1 / 32768f;
        int frames = into.Length / _channels;
        for (int i = 0; i < frames; i++)
        {
            long frame = first + i;
            if (_loop && _frames > 0)
            {
                frame = frame < 0 ? frame : frame % _frames;
            }
            for (int c = 0; c < _channels; c++)
            {
                into[i * _channels + c] = (ulong)frame < (ulong)_frames ? _samples![frame * _channels + c] * scale : 0;
            }
        }
        return true;
    }
}
