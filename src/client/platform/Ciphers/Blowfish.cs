/*
 * Enciphers and deciphers buffers in place, in blocks of 8 bytes that are each chained to the one
 * before. The constructor mixes the caller's key into digits of pi to get the round keys and
 * boxes, which Encrypt and Decrypt then only read. The digits come from long division and addition
 * on arrays of 32-bit words; they are calculated once, at the first construction, and shared.
 */
using System.Buffers.Binary;

namespace wrap;

/// <summary>The Blowfish cipher in CBC mode, without padding.</summary>
public sealed class Blowfish
{
    public const int BlockSize = 8;

    private const int Rounds = 16;
    private const int BoxCount = 4;
    private const int BoxSize = 256;

    /// <summary>The cipher starts from the fraction digits of pi: first 18 round keys, then the four boxes.</summary>
    private static readonly Lazy<uint[]> s_pi = new(static () => PiFraction(Rounds + 2 + BoxCount * BoxSize));

    private readonly uint[] _keys;
    private readonly uint[] _boxes;

    public Blowfish(ReadOnlySpan<byte> key)
    {
        // A range of an array is a new array, so the key changes this instance only and not the
        // shared digits.
        _keys = s_pi.Value[..(Rounds + 2)];
        _boxes = s_pi.Value[(Rounds + 2)..];
        for (int i = 0, k = 0; i < _keys.Length; i++)
        {
            uint word = 0;
            for (int b = 0; b < 4; b++, k++)
            {
                // The key repeats until all 18 words are mixed: with 5 bytes, the second word
                // takes bytes 4, 0, 1 and 2. An empty key throws DivideByZeroException.
                word = (word << 8) | key[k % key.Length];
            }
            _keys[i] ^= word;
        }
        uint left = 0, right = 0;
        foreach (uint[] table in (uint[][])[_keys, _boxes])
        {
            for (int i = 0; i < table.Length; i += 2)
            {
                // Encipher already uses the words replaced so far, and the halves run on from the
                // round keys into the boxes, so neither the order nor the carried halves may
                // change.
                Encipher(ref left, ref right);
                (table[i], table[i + 1]) = (left, right);
            }
        }
    }

    /// <param name="data">Whole blocks, changed in place.</param>
    public void Encrypt(Span<byte> data, ReadOnlySpan<byte> iv)
    {
        // Only the first 8 bytes of the start value count; fewer throw.
        ulong previous = BinaryPrimitives.ReadUInt64BigEndian(iv);
        for (; data.Length > 0; data = data[BlockSize..])
        {
            previous ^= BinaryPrimitives.ReadUInt64BigEndian(data);
            (uint left, uint right) = ((uint)(previous >> 32), (uint)previous);
            Encipher(ref left, ref right);
            previous = ((ulong)left << 32) | right;
            BinaryPrimitives.WriteUInt64BigEndian(data, previous);
        }
    }

    /// <param name="data">Whole blocks, changed in place.</param>
    public void Decrypt(Span<byte> data, ReadOnlySpan<byte> iv)
    {
        ulong previous = BinaryPrimitives.ReadUInt64BigEndian(iv);
        for (; data.Length > 0; data = data[BlockSize..])
        {
            ulong block = BinaryPrimitives.ReadUInt64BigEndian(data);
            (uint left, uint right) = ((uint)(block >> 32), (uint)block);
            Decipher(ref left, ref right);
            BinaryPrimitives.WriteUInt64BigEndian(data, (((ulong)left << 32) | right) ^ previous);
            // The next block is unmasked with this ciphertext, which the write above has replaced
            // in data.
            previous = block;
        }
    }

    private void Encipher(ref uint left, ref uint right)
    {
        for (int i = 0; i < Rounds; i++)
        {
            left ^= _keys[i];
            right ^= Mix(left);
            (left, right) = (right, left);
        }
        (left, right) = (right ^ _keys[Rounds + 1], left ^ _keys[Rounds]);
    }

    /// <summary>
    /// Undoes Encipher by taking the round keys from 17 down to 0.
    /// </summary>
    private void Decipher(ref uint left, ref uint right)
    {
        for (int i = Rounds + 1; i > 1; i--)
        {
            left ^= _keys[i];
            right ^= Mix(left);
            (left, right) = (right, left);
        }
        (left, right) = (right ^ _keys[0], left ^ _keys[1]);
    }

    /// <summary>
    /// For 0x01020304 it reads words 1, 258, 515 and 772, one from each box.
    /// </summary>
    private uint Mix(uint x) =>
        ((_boxes[x >> 24] + _boxes[BoxSize + ((x >> 16) & 255)]) ^ _boxes[2 * BoxSize + ((x >> 8) & 255)]) + _boxes[3 * BoxSize + (x & 255)];

    /// <summary>Numbers of many words: the first is the whole part, the others are its fraction.</summary>
    private static uint[] PiFraction(int words)
    {
        const int Spare = 2; // for the rounding of the sums
        uint[] pi = new uint[1 + words + Spare];
        // Pi is 16 arctan(1/5) - 4 arctan(1/239); the whole part, 3, is cut off below.
        AddArcTangent(pi, 16, 5, subtracts: false);
        AddArcTangent(pi, 4, 239, subtracts: true);
        return pi[1..(1 + words)];
    }

    /// <summary>Adds the arc tangent of 1 / n, so many times.</summary>
    private static void AddArcTangent(uint[] sum, uint times, uint n, bool subtracts)
    {
        uint[] power = new uint[sum.Length], term = new uint[sum.Length];
        power[0] = times;
        Divide(power, n, power, 0);
        int first = 0; // all words before are 0
        for (uint i = 1; first < power.Length; i += 2, subtracts = !subtracts)
        {
            // Term i of the series is times / (i * n^i), with alternating signs; the loop ends
            // when power has shrunk to 0.
            Divide(power, i, term, first);
            Add(sum, term, first, subtracts);
            Divide(power, n * n, power, first);
            while (first < power.Length && power[first] == 0)
            {
                // Add can carry into words before first, where an old term would be counted again.
                term[first++] = 0;
            }
        }
    }

    private static void Divide(uint[] number, uint by, uint[] into, int first)
    {
        ulong rest = 0;
        for (int i = first; i < number.Length; i++)
        {
            // The rest stays below the divisor, so each quotient fits a word: {16, 0} by 5 gives
            // 3, then 2^32 / 5 = 858993459.
            rest = (rest << 32) | number[i];
            into[i] = (uint)(rest / by);
            rest %= by;
        }
    }

    private static void Add(uint[] sum, uint[] term, int first, bool subtracts)
    {
        long carry = 0;
        for (int i = sum.Length - 1; i >= first || (carry != 0 && i >= 0); i--)
        {
            carry += subtracts ? (long)sum[i] - term[i] : (long)sum[i] + term[i];
            sum[i] = (uint)carry;
            // The shift keeps the sign, so a borrow moves on as -1.
            carry >>= 32;
        }
    }
}
