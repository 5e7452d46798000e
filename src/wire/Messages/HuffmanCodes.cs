using System.Runtime.CompilerServices;

namespace Wire;

/// <summary>One set of codes of a deflated block. Short codes, which are nearly all that occur, are found at once.</summary>
internal sealed class HuffmanCodes(int quickBits)
{
    public const int Longest = 15;

    private readonly uint[] _quick = new uint[1 << quickBits];

    /// <summary>What the codes mean, in the order of the codes.</summary>
    private readonly uint[] _meanings = new uint[288];
    private readonly int[] _counts = new int[Longest + 1];

    /// <param name="lengths">Of each symbol's code; 0 for symbols that do not occur.</param>
    /// <param name="meanings">Of each symbol, with the lowest four bits free.</param>
    /// <returns>False when there can be no such codes.</returns>
    public bool Build(ReadOnlySpan<byte> lengths, ReadOnlySpan<uint> meanings)
    {
        Array.Clear(_quick);
        Array.Clear(_counts);
        foreach (byte length in lengths)
        {
            _counts[length]++;
        }
        _counts[0] = 0;
        Span<int> codes = stackalloc int[Longest + 2], places = stackalloc int[Longest + 2];
        codes.Clear();
        places.Clear();
        for (int length = 1; length <= Longest; length++)
        {
            if (codes[length] + _counts[length] > 1 << length)
            {
                return false;
            }
            codes[length + 1] = (codes[length] + _counts[length]) << 1;
            places[length + 1] = places[length] + _counts[length];
        }
        for (int symbol = 0; symbol < lengths.Length; symbol++)
        {
            int length = lengths[symbol];
            if (length > 0)
            {
                uint meaning = meanings[symbol] | (uint)length;
                _meanings[places[length]++] = meaning;
                MakeQuick(codes[length]++, length, meaning);
            }
        }
        return true;
    }

    /// <param name="bits">The next ones of the stream, the first in the lowest place.</param>
    /// <returns>The meaning, with the length of the code in the lowest four bits; 0 when there is no such code.</returns>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public uint Find(ulong bits)
    {
        uint[] quick = _quick;
        uint meaning = quick[(int)bits & (quick.Length - 1)];
        return meaning != 0 ? meaning : FindLong(bits);
    }

    private uint FindLong(ulong bits)
    {
        for (int length = 1, code = 0, first = 0, place = 0; length <= Longest; length++)
        {
            code = (code << 1) | (int)(bits & 1);
            bits >>= 1;
            first <<= 1;
            int count = _counts[length];
            if (code - first < count)
            {
                return _meanings[place + code - first];
            }
            first += count;
            place += count;
        }
        return 0;
    }

    /// <summary>Codes stand in the stream with their highest bit first; all that may follow them gets the same meaning.</summary>
    private void MakeQuick(int code, int length, uint meaning)
    {
        int mirrored = 0;
        for (int i = 0; i < length; i++)
        {
            mirrored |= ((code >> i) & 1) << (length - 1 - i);
        }
        for (int i = mirrored; length <= quickBits && i < _quick.Length; i += 1 << length)
        {
            _quick[i] = meaning;
        }
    }
}
