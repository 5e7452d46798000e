namespace Engine;

/// <summary>What the first packets of a file say about all others.</summary>
internal sealed class VorbisSetup
{
    private const int LeastBlockBits = 6, MostBlockBits = 13;

    /// <summary>Numbers in all codebooks together; usual files have 100,000.</summary>
    private const int MostRoom = 1 << 21;

    public VorbisSetup(OggPackets packets, PacketBits bits)
    {
        Begin(packets, bits, kind: 1);
        bits.Skip(32); // the version
        Channels = bits.Read(8);
        bits.Skip(4 * 32); // sample rate and bit rates
        (int small, int large) = (bits.Read(4), bits.Read(4));
        if (Channels is 0 or > 2 || small < LeastBlockBits || large < small || large > MostBlockBits)
        {
            throw new InvalidDataException("The sound has a form that is not known.");
        }
        (SmallBlock, LargeBlock) = (1 << small, 1 << large);
        Begin(packets, bits, kind: 3); // comments
        Begin(packets, bits, kind: 5);
        int room = 0;
        Codebook[] books = Read(8, () =>
        {
            var book = new Codebook(bits);
            room += book.Size;
            return room <= MostRoom ? book : throw new InvalidDataException("The codebooks are too large.");
        });
        _ = Read(6, () => bits.Read(16)); // of no use
        FloorCurve[] floors = Read(6, () => new FloorCurve(bits, books));
        Residue[] residues = Read(6, () => new Residue(bits, books));
        VorbisMapping[] mappings = Read(6, () => new VorbisMapping(bits, Channels, floors, residues));
        Modes = Read(6, () =>
        {
            bool isLarge = bits.ReadFlag();
            bits.Skip(32); // always 0
            return (isLarge, mappings[bits.Read(8)]);
        });
        if (bits.IsOver)
        {
            throw new InvalidDataException("The sound's tables end early.");
        }

        T[] Read<T>(int width, Func<T> read)
        {
            var all = new T[bits.Read(width) + 1];
            for (int i = 0; i < all.Length; i++)
            {
                all[i] = read();
            }
            return all;
        }
    }

    /// <summary>1 or 2.</summary>
    public int Channels { get; }

    /// <summary>Samples in a block of each size; half of them overlap with its neighbours.</summary>
    public int SmallBlock { get; }

    public int LargeBlock { get; }

    public (bool IsLarge, VorbisMapping Mapping)[] Modes { get; }

    /// <summary>Reads the start of a packet of sound.</summary>
    /// <returns>Null when it holds none.</returns>
    public (bool IsLarge, VorbisMapping Mapping)? ReadMode(PacketBits bits)
    {
        bool isOther = bits.ReadFlag();
        int mode = bits.Read(PacketBits.WidthOf(Modes.Length - 1));
        return isOther || bits.IsOver || mode >= Modes.Length ? null : Modes[mode];
    }

    private static void Begin(OggPackets packets, PacketBits bits, int kind)
    {
        if (!packets.Next(bits) || bits.Read(8) != kind || !"vorbis".All(letter => bits.Read(8) == letter))
        {
            throw new InvalidDataException("The sound does not begin as it should.");
        }
    }
}
