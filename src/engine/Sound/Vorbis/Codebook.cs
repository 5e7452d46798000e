using System.Buffers.Binary;

namespace Engine;

/// <summary>Codes of different lengths for numbers, and for the rows of values that the numbers stand for.</summary>
internal sealed class Codebook
{
    private const int Mark = 0x564342, QuickBits = 10, MostValues = 1 << 20;

    /// <summary>By the next bits: the entry, or -1 when its code is longer or none begins so.</summary>
    private readonly int[] _quick = new int[1 << QuickBits];

    /// <summary>Of each entry; 0 for one without a code.</summary>
    private readonly byte[] _lengths;

    /// <summary>All codes in order, their first bit highest, and whose they are.</summary>
    private readonly uint[] _codes;
    private readonly int[] _entries;

    private readonly float[]? _values;

    public Codebook(PacketBits bits)
    {
        if (bits.Read(24) != Mark)
        {
            throw new InvalidDataException("A codebook has no mark.");
        }
        (Dimensions, int count) = (bits.Read(16), bits.Read(24));
        if (Dimensions == 0 || count == 0 || (long)Dimensions * count > MostValues)
        {
            throw new InvalidDataException($"A codebook has {count} entries of {Dimensions}.");
        }
        _lengths = new byte[count];
        ReadLengths(bits);
        int used = _lengths.Count(static length => length != 0);
        (_codes, _entries) = (new uint[used], new int[used]);
        GiveCodes();
        _values = ReadValues(bits);
    }

    /// <summary>Values in a row.</summary>
    public int Dimensions { get; }

    /// <summary>Numbers that it holds.</summary>
    public int Size => _lengths.Length * Dimensions;

    public bool HasValues => _values is not null;

    /// <returns>The number of an entry. When no code fits, the packet is over.</returns>
    public int Read(PacketBits bits)
    {
        uint next = bits.Peek();
        int entry = _quick[next & ((1 << QuickBits) - 1)];
        if (entry < 0 && (entry = FindLong(Reverse(next))) < 0)
        {
            bits.GiveUp();
            return 0;
        }
        bits.Skip(_lengths[entry]);
        return entry;
    }

    /// <summary>Only when it <see cref="HasValues"/>.</summary>
    public ReadOnlySpan<float> ReadRow(PacketBits bits) => _values.AsSpan(Read(bits) * Dimensions, Dimensions);

    /// <summary>The first of 32 bits becomes the last.</summary>
    public static uint Reverse(uint bits)
    {
        bits = (bits >> 1 & 0x55555555) | (bits & 0x55555555) << 1;
        bits = (bits >> 2 & 0x33333333) | (bits & 0x33333333) << 2;
        bits = (bits >> 4 & 0x0F0F0F0F) | (bits & 0x0F0F0F0F) << 4;
        return BinaryPrimitives.ReverseEndianness(bits);
    }

    private void ReadLengths(PacketBits bits)
    {
        if (bits.ReadFlag()) // in order: how many there are of each length
        {
            for (int i = 0, length = bits.Read(5) + 1; i < _lengths.Length; length++)
            {
                int many = bits.Read(PacketBits.WidthOf(_lengths.Length - i));
                if (many > _lengths.Length - i || length > 32 || bits.IsOver)
                {
                    throw new InvalidDataException("A codebook has too many codes.");
                }
                _lengths.AsSpan(i, many).Fill((byte)length);
                i += many;
            }
            return;
        }
        bool hasGaps = bits.ReadFlag();
        if (_lengths.Length > bits.Left)
        {
            throw new InvalidDataException("A codebook ends early.");
        }
        for (int i = 0; i < _lengths.Length; i++)
        {
            _lengths[i] = (byte)(hasGaps && !bits.ReadFlag() ? 0 : bits.Read(5) + 1);
        }
    }

    /// <summary>Codes are branches of a tree. Each entry in turn takes the first that is free at its depth.</summary>
    private void GiveCodes()
    {
        Span<long> free = stackalloc long[33]; // at each depth; -1: none
        free.Fill(-1);
        free[0] = 0;
        _quick.AsSpan().Fill(-1);
        int used = 0;
        for (int entry = 0; entry < _lengths.Length; entry++)
        {
            int length = _lengths[entry], depth = length;
            if (length == 0)
            {
                continue;
            }
            while (free[depth] < 0)
            {
                if (--depth < 0)
                {
                    throw new InvalidDataException("A codebook has too many codes.");
                }
            }
            uint code = (uint)free[depth];
            free[depth] = -1;
            for (int below = depth + 1; below <= length; below++)
            {
                free[below] = code | 1u << (32 - below);
            }
            (_codes[used], _entries[used++]) = (code, entry);
            for (uint bits = Reverse(code); length <= QuickBits && bits < _quick.Length; bits += 1u << length)
            {
                _quick[bits] = entry;
            }
        }
        if (used == 1)
        {
            _quick.AsSpan().Fill(_entries[0]); // the only one: its bit may be 1 as well
        }
        Array.Sort(_codes, _entries);
    }

    private int FindLong(uint next)
    {
        int at = Array.BinarySearch(_codes, next);
        at = at < 0 ? ~at - 1 : at;
        return at >= 0 && (_codes[at] ^ next) >> (32 - _lengths[_entries[at]]) == 0 ? _entries[at] : -1;
    }

    private float[]? ReadValues(PacketBits bits)
    {
        int kind = bits.Read(4);
        if (kind == 0)
        {
            return null;
        }
        (float least, float step, int width, bool addsUp) = (bits.ReadFloat(), bits.ReadFloat(), bits.Read(4) + 1, bits.ReadFlag());
        int count = kind == 1 ? RootOf(_lengths.Length) : kind == 2 ? _lengths.Length * Dimensions : throw new InvalidDataException("A codebook of an unknown kind.");
        if ((long)count * width > bits.Left)
        {
            throw new InvalidDataException("A codebook ends early.");
        }
        float[] steps = new float[count], values = new float[_lengths.Length * Dimensions];
        for (int i = 0; i < count; i++)
        {
            steps[i] = bits.Read(width) * step + least;
        }
        for (int entry = 0; entry < _lengths.Length; entry++)
        {
            float last = 0;
            for (int i = 0, rest = entry; i < Dimensions; i++, rest /= count)
            {
                float value = steps[kind == 1 ? rest % count : entry * Dimensions + i] + last;
                values[entry * Dimensions + i] = value;
                last = addsUp ? value : 0;
            }
        }
        return values;
    }

    /// <summary>How many values each dimension has when the entries are all their combinations.</summary>
    private int RootOf(int entries)
    {
        int root = 1;
        while (Power(root + 1) <= entries)
        {
            root++;
        }
        return root;

        long Power(int of)
        {
            long power = 1;
            for (int i = 0; i < Dimensions && power <= entries; i++)
            {
                power *= of;
            }
            return power;
        }
    }
}
