namespace Engine;

/// <summary>An OGG Vorbis file in memory. Once its tables are read, it allocates nothing more.</summary>
/// <remarks>
/// Each packet is a block of samples that fades in and out. Blocks overlap, so a packet completes what lies between the middle of the block before
/// and the middle of its own.
/// </remarks>
internal sealed class VorbisSamples : ISampleReader
{
    private readonly OggPackets _packets;
    private readonly PacketBits _bits = new();
    private readonly VorbisSetup _setup;
    private readonly InverseTransform _small, _large;

    /// <summary>The rise of a block that overlaps with a small or a large one.</summary>
    private readonly float[] _smallRise, _largeRise;

    private readonly (int Page, int Segment, int At) _begin;
    private readonly long _frames;

    /// <summary>Of each channel: the spectrum of a block, its samples, and the second half of the block before.</summary>
    private readonly float[][] _spectra, _blocks, _tails;

    /// <summary>Complete samples, those of all channels in turn, and how many of them are read.</summary>
    private readonly float[] _ready;
    private int _count, _read;

    /// <summary>The length of the last block; 0 before the first.</summary>
    private int _last;

    /// <summary>The frame after the complete ones.</summary>
    private long _position;

    public VorbisSamples(byte[] file)
    {
        _packets = new(file);
        _setup = new(_packets, _bits);
        _begin = _packets.Place;
        _frames = VorbisHead.Read(file)?.Frames ?? 0;
        (_small, _large) = (new(_setup.SmallBlock), new(_setup.LargeBlock));
        (_smallRise, _largeRise) = (Rise(_setup.SmallBlock / 2), Rise(_setup.LargeBlock / 2));
        _spectra = Rooms(_setup.LargeBlock / 2);
        _blocks = Rooms(_setup.LargeBlock);
        _tails = Rooms(_setup.LargeBlock / 2);
        _ready = new float[_setup.LargeBlock / 2 * _setup.Channels];

        float[][] Rooms(int length) => [.. Enumerable.Range(0, _setup.Channels).Select(_ => new float[length])];

        static float[] Rise(int length) =>
            [.. Enumerable.Range(0, length).Select(i => (float)Math.Sin(Math.PI / 2 * Math.Pow(Math.Sin((i + 0.5) / length * Math.PI / 2), 2)))];
    }

    public int Read(float[] into)
    {
        int got = 0;
        while (got < into.Length && (_read < _count || NextBlock()))
        {
            int piece = Math.Min(into.Length - got, _count - _read);
            _ready.AsSpan(_read, piece).CopyTo(into.AsSpan(got));
            _read += piece;
            got += piece;
        }
        return got;
    }

    /// <summary>Blocks have two lengths, so the way there leads past the start of each packet.</summary>
    public void Seek(long frame)
    {
        (_packets.Place, _position, _last, _count, _read) = (_begin, 0, 0, 0, 0);
        (int Page, int Segment, int At) before = _begin, place = _begin;
        for (int last = 0; _packets.Next(_bits); place = _packets.Place)
        {
            if (_setup.ReadMode(_bits) is not { } mode)
            {
                continue;
            }
            int length = mode.IsLarge ? _setup.LargeBlock : _setup.SmallBlock, complete = last == 0 ? 0 : (last + length) / 4;
            if (_position + complete > frame)
            {
                break;
            }
            _position += complete;
            (before, last) = (place, length);
        }
        _packets.Place = before; // the block that overlaps with the wanted one
        long skipped = frame - _position;
        while (_count == 0 && NextBlock())
        {
        }
        _read = (int)Math.Min(skipped * _setup.Channels, _count);
    }

    public void Dispose()
    {
    }

    /// <returns>False at the end of the sound.</returns>
    private bool NextBlock()
    {
        while (_position < _frames && _packets.Next(_bits))
        {
            if (_setup.ReadMode(_bits) is not { } mode)
            {
                continue;
            }
            int length = mode.IsLarge ? _setup.LargeBlock : _setup.SmallBlock;
            bool fromLarge = mode.IsLarge && _bits.ReadFlag(), toLarge = mode.IsLarge && _bits.ReadFlag();
            mode.Mapping.Read(_bits, _spectra, length / 2);
            int frames = _last == 0 ? 0 : (int)Math.Min((_last + length) / 4, _frames - _position);
            for (int channel = 0; channel < _setup.Channels; channel++)
            {
                Span<float> block = _blocks[channel].AsSpan(0, length);
                (mode.IsLarge ? _large : _small).Run(_spectra[channel].AsSpan(0, length / 2), block);
                Fade(block[..(length / 2)], fromLarge ? _largeRise : _smallRise);
                block[(length / 2)..].Reverse();
                Fade(block[(length / 2)..], toLarge ? _largeRise : _smallRise);
                block[(length / 2)..].Reverse();
                Join(_tails[channel].AsSpan(0, _last / 2), block[..(length / 2)], channel, frames);
                block[(length / 2)..].CopyTo(_tails[channel]);
            }
            (_last, _count, _read) = (length, frames * _setup.Channels, 0);
            _position += frames;
            if (frames > 0)
            {
                return true;
            }
        }
        return false;
    }

    /// <summary>The rise lies in the middle; before it is silence.</summary>
    private static void Fade(Span<float> half, ReadOnlySpan<float> rise)
    {
        int begin = (half.Length - rise.Length) / 2;
        half[..begin].Clear();
        for (int i = 0; i < rise.Length; i++)
        {
            half[begin + i] *= rise[i];
        }
    }

    private void Join(ReadOnlySpan<float> tail, ReadOnlySpan<float> head, int channel, int frames)
    {
        int shift = (head.Length - tail.Length) / 2; // the middles of both halves meet
        for (int i = 0; i < frames; i++)
        {
            float old = i < tail.Length ? tail[i] : 0, fresh = i + shift >= 0 ? head[i + shift] : 0;
            _ready[i * _setup.Channels + channel] = Math.Clamp(old + fresh, -1, 1); // or a damaged file would hurt ears
        }
    }
}
