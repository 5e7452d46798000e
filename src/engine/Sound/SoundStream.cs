using System.Buffers;

namespace Engine;

/// <summary>Decodes a long clip ahead of its voice. Frames are counted from the clip's beginning and go on counting through its loops.</summary>
internal sealed class SoundStream
{
    /// <summary>So much is decoded ahead; a stall of the decoding thread below it is not heard.</summary>
    private const double SecondsAhead = 1.25;

    private const int PieceFrames = 4096;

    /// <summary>Compression leaves a small step between a loop's end and its beginning, which would tick. So many frames level it out.</summary>
    private const int SeamFrames = 64;

    /// <summary>A larger step belongs to the sound.</summary>
    private const float HighestSeam = 0.05f;

    private readonly Func<ISampleReader> _open;

    /// <summary>Borrowed: a film that begins again opens its sound anew.</summary>
    private readonly float[] _ring, _piece;

    private readonly int _channels, _capacity, _reserve;
    private readonly long _start;
    private long _written, _consumed, _end = long.MaxValue;

    /// <summary>The frame at which the last loop began. A damaged clip that gives nothing after it ends, so that it cannot hold the decoding thread.</summary>
    private long _rewoundAt;

    private ISampleReader? _reader;
    private bool _flows;
    private volatile bool _closed;

    public SoundStream(SoundClip clip, long start, bool loop)
    {
        _open = clip.Open!;
        _channels = clip.Channels;
        _capacity = (int)BitOperations.RoundUpToPowerOf2((uint)(clip.Rate * SecondsAhead * 2)); // the size of what can be borrowed
        _reserve = clip.Rate / 5; // so much must lie ahead before it starts, so that it does not stumble over its first steps
        _ring = ArrayPool<float>.Shared.Rent(_capacity * _channels);
        _piece = ArrayPool<float>.Shared.Rent(PieceFrames * _channels);
        Loop = loop;
        _start = _written = _consumed = Math.Clamp(start, 0, Math.Max(clip.Frames - 1, 0));
        SoundDecoder.Add(this);
    }

    public bool Loop { get; set; }

    /// <summary>The frame after the last; known once it was decoded.</summary>
    public long End => Volatile.Read(ref _end);

    public void Close() => _closed = true;

    /// <summary>What cannot be decoded ends here.</summary>
    public void Fail() => Volatile.Write(ref _end, _written);

    /// <summary>The voice no longer needs what lies before. Sound thread.</summary>
    public void Consumed(long frame) => Volatile.Write(ref _consumed, Math.Max(frame, 0));

    /// <summary>Sound thread.</summary>
    /// <returns>False when the frames are not decoded yet.</returns>
    public bool Read(long first, Span<float> into)
    {
        int frames = into.Length / _channels;
        long written = Volatile.Read(ref _written), end = End;
        long needed = first + frames + (_flows ? 0 : _reserve);
        _flows = needed <= written || written >= end;
        if (!_flows)
        {
            return false;
        }
        for (int i = 0; i < frames; i++)
        {
            long frame = first + i;
            Span<float> to = into.Slice(i * _channels, _channels);
            if (frame < _start || frame >= written)
            {
                to.Clear();
            }
            else
            {
                _ring.AsSpan((int)(frame % _capacity) * _channels, _channels).CopyTo(to);
            }
        }
        return true;
    }

    /// <summary>Decodes until enough lies ahead. Decoding thread.</summary>
    /// <returns>False when the stream is closed.</returns>
    public bool Fill()
    {
        long ahead = _capacity / 2;
        _reader ??= Open();
        while (!_closed && _written < End && _written - Volatile.Read(ref _consumed) < ahead)
        {
            int samples = _reader.Read(_piece), got = samples / _channels;
            if (samples < 0)
            {
                break; // the decoder comes back soon
            }
            if (got == 0)
            {
                if (Loop && _written > _rewoundAt)
                {
                    _rewoundAt = _written;
                    _reader.Seek(0);
                    continue;
                }
                Volatile.Write(ref _end, _written);
                break;
            }
            if (_written > _start + 1 && _written == _rewoundAt)
            {
                LevelSeam(Math.Min(got, SeamFrames));
            }
            for (int i = 0; i < got * _channels; i++)
            {
                // A damaged file gives samples that are no numbers, and one of them would silence the whole mix for good.
                _ring[(_written * _channels + i) % (_capacity * _channels)] = float.IsFinite(_piece[i]) ? _piece[i] : 0;
            }
            Volatile.Write(ref _written, _written + got);
        }
        if (_closed)
        {
            _reader.Dispose();
            ArrayPool<float>.Shared.Return(_ring); // the mixer has let go of a stream before it closes it
            ArrayPool<float>.Shared.Return(_piece);
        }
        return !_closed;
    }

    /// <summary>The new round begins where the line through the last two frames leads.</summary>
    private void LevelSeam(int frames)
    {
        for (int channel = 0; channel < _channels; channel++)
        {
            float last = _ring[(int)((_written - 1) % _capacity) * _channels + channel], before = _ring[(int)((_written - 2) % _capacity) * _channels + channel];
            float step = 2 * last - before - _piece[channel];
            for (int i = 0; i < frames && Math.Abs(step) <= HighestSeam; i++)
            {
                _piece[i * _channels + channel] += step * (frames - i) / frames;
            }
        }
    }

    private ISampleReader Open()
    {
        ISampleReader reader = _open();
        if (_written > 0)
        {
            reader.Seek(_written);
        }
        return reader;
    }
}
