/*
 * Turns the bits of a packet into a finished spectrum for each channel. The constructor reads the
 * plan once from the setup data; Read then follows it for each packet. The order is fixed by the
 * bits: the floors of all channels come first, then the residues part by part. Only then are the
 * pairs parted and the floors applied. The scratch arrays live on between calls, so one instance
 * can serve only one Read at a time.
 */
namespace Engine;

/// <summary>How the channels of a block are coded, and which of them were stored as their sum and difference.</summary>
internal sealed class VorbisMapping
{
    private readonly (int Loudness, int Angle)[] _pairs;

    /// <summary>Of each channel: which of the following codes it.</summary>
    private readonly int[] _partOf;
    private readonly (FloorCurve Floor, Residue Residue)[] _parts;

    private readonly int[][] _heights;
    private readonly bool[] _isHeard, _isInPacket, _flags;
    private readonly float[][] _spectra;

    public VorbisMapping(PacketBits bits, int channels, FloorCurve[] floors, Residue[] residues)
    {
        if (bits.Read(16) != 0)
        {
            throw new InvalidDataException("The channels are coded in an unknown way.");
        }
        _parts = new (FloorCurve, Residue)[bits.ReadFlag() ? bits.Read(4) + 1 : 1];
        _pairs = new (int, int)[bits.ReadFlag() ? bits.Read(8) + 1 : 0];
        int width = PacketBits.WidthOf(channels - 1);
        for (int i = 0; i < _pairs.Length; i++)
        {
            _pairs[i] = (bits.Read(width), bits.Read(width));
        }
        _partOf = new int[channels];
        bits.Skip(2);
        // With a single part no numbers are stored, and all channels stay at part 0.
        for (int i = 0; i < channels && _parts.Length > 1; i++)
        {
            _partOf[i] = bits.Read(4);
        }
        for (int i = 0; i < _parts.Length; i++)
        {
            bits.Skip(8); // of no use
            _parts[i] = (floors[bits.Read(8)], residues[bits.Read(8)]);
        }
        // Checked once here, because Read uses these numbers as indices for each packet.
        if (_pairs.Any(pair => pair.Loudness == pair.Angle || Math.Max(pair.Loudness, pair.Angle) >= channels) || _partOf.Max() >= _parts.Length)
        {
            throw new InvalidDataException("Channels are missing.");
        }
        _heights = [.. Enumerable.Range(0, channels).Select(static _ => FloorCurve.NewHeights())];
        (_isHeard, _isInPacket, _flags, _spectra) = (new bool[channels], new bool[channels], new bool[channels], new float[channels][]);
    }

    /// <summary>Reads the spectrum of each channel from the packet.</summary>
    /// <param name="length">Half a block.</param>
    public void Read(PacketBits bits, float[][] spectra, int length)
    {
        for (int channel = 0; channel < spectra.Length; channel++)
        {
            _isInPacket[channel] = _isHeard[channel] = _parts[_partOf[channel]].Floor.Read(bits, _heights[channel]);
            spectra[channel].AsSpan(0, length).Clear();
        }
        foreach ((int loudness, int angle) in _pairs)
        {
            // Parting needs the values of both channels if either is heard. With channel 0 heard
            // and 1 silent, both become true here, while _isHeard keeps the difference for the
            // last step.
            _isInPacket[loudness] = _isInPacket[angle] = _isInPacket[loudness] || _isInPacket[angle];
        }
        for (int part = 0; part < _parts.Length; part++)
        {
            int count = 0;
            for (int channel = 0; channel < spectra.Length; channel++)
            {
                // Channels of this part move to the front: with _partOf {0, 1}, part 1 finds
                // channel 1 at index 0. The arrays themselves are shared with the caller, not
                // copied.
                if (_partOf[channel] == part)
                {
                    (_spectra[count], _flags[count++]) = (spectra[channel], _isInPacket[channel]);
                }
            }
            if (count > 0)
            {
                _parts[part].Residue.Read(bits, _spectra.AsSpan(0, count), _flags.AsSpan(0, count), length);
            }
        }
        // Pairs may share a channel, so they are undone from the last to the first.
        for (int i = _pairs.Length - 1; i >= 0; i--)
        {
            Part(spectra[_pairs[i].Loudness].AsSpan(0, length), spectra[_pairs[i].Angle].AsSpan(0, length));
        }
        for (int channel = 0; channel < spectra.Length; channel++)
        {
            if (_isHeard[channel])
            {
                _parts[_partOf[channel]].Floor.Apply(_heights[channel], spectra[channel].AsSpan(0, length));
            }
            else
            {
                // Parting may have filled a silent channel from its partner.
                spectra[channel].AsSpan(0, length).Clear();
            }
        }
    }

    /// <summary>Makes two channels from the louder of them and its distance to the other.</summary>
    private static void Part(Span<float> loudness, Span<float> angle)
    {
        for (int i = 0; i < loudness.Length; i++)
        {
            // The sign of the angle tells which channel is the louder: 0.5 and 0.2 give (0.5,
            // 0.3), but 0.5 and -0.2 give (0.3, 0.5). A negative -0.5 with 0.2 gives (-0.5, -0.3).
            float loud = loudness[i], other = loud > 0 == angle[i] > 0 ? loud - angle[i] : loud + angle[i];
            (loudness[i], angle[i]) = angle[i] > 0 ? (loud, other) : (other, loud);
        }
    }
}
