using System.Buffers.Binary;
using System.Runtime.Intrinsics;

namespace Wire;

/// <summary>
/// Undoes the deflating of a whole message. The platform's streams make new objects for each; this one serves all messages and allocates
/// nothing.
/// </summary>
public sealed class Inflater
{
    private const int HeadSize = 2;
    private const int EndOfBlock = 256;

    /// <summary>Of a length with its distance.</summary>
    private const int MostBits = 48;

    /// <summary>Bytes that are copied in one step.</summary>
    private const int AtOnce = 16;

    // What a symbol means: bits 4 to 7 how many more bits follow, 8 and 9 the kind, from 16 on a byte, a length or a distance
    private const uint Literal = 1 << 8;
    private const uint End = 2 << 8;
    private const uint Nothing = 3 << 8;
    private const uint Kind = 3 << 8;

    private static readonly uint[] s_letters = MakeLetters();
    private static readonly uint[] s_distances = MakeSteps(30, 1, 2);
    private static readonly uint[] s_lengthCodes = [.. Enumerable.Range(0, 19).Select(static i => Literal | (uint)i << 16)];

    // Blocks without codes of their own use these.
    private static readonly HuffmanCodes s_usualLetters = new(9);
    private static readonly HuffmanCodes s_usualDistances = new(5);

    /// <summary>The lengths of these codes come in this order.</summary>
    private static ReadOnlySpan<byte> LengthOrder => [16, 17, 18, 0, 8, 7, 9, 6, 10, 5, 11, 4, 12, 3, 13, 2, 14, 1, 15];

    private readonly HuffmanCodes _letters = new(11);
    private readonly HuffmanCodes _distances = new(9);
    private readonly HuffmanCodes _lengths = new(7);
    private readonly byte[] _codeLengths = new byte[320];

    // The stream: bits that were taken out of it, and where it goes on
    private ulong _bits;
    private int _count;
    private int _next;

    static Inflater()
    {
        Span<byte> lengths = stackalloc byte[288];
        lengths.Fill(8);
        lengths[144..256].Fill(9);
        lengths[256..280].Fill(7);
        s_usualLetters.Build(lengths, s_letters);
        lengths.Fill(5);
        s_usualDistances.Build(lengths[..30], s_distances);
    }

    /// <param name="input">A zlib stream. Its checksum is not looked at: the message was signed.</param>
    /// <param name="written">Behind so many bytes the output may hold anything.</param>
    /// <returns>False when the stream is damaged or has more than the output takes.</returns>
    public bool TryInflate(ReadOnlySpan<byte> input, Span<byte> output, out int written)
    {
        written = 0;
        (_bits, _count, _next) = (0, 0, HeadSize);
        if (input.Length < HeadSize || (input[0] & 15) != 8 || (input[1] & 32) != 0 || BinaryPrimitives.ReadUInt16BigEndian(input) % 31 != 0)
        {
            return false;
        }
        while (true)
        {
            uint head = Take(input, 3);
            bool good = (head >> 1) switch
            {
                0 => TryCopy(input, output, ref written),
                1 => TryBlock(input, output, ref written, s_usualLetters, s_usualDistances),
                2 => TryBuild(input) && TryBlock(input, output, ref written, _letters, _distances),
                _ => false,
            };
            if (!good || _count < 0)
            {
                return false;
            }
            if ((head & 1) != 0)
            {
                return true;
            }
        }
    }

    /// <summary>Behind the end of the stream come zeros, and the count goes below 0.</summary>
    private uint Take(ReadOnlySpan<byte> input, int count)
    {
        uint taken = (uint)Peek(input, count) & ((1u << count) - 1);
        _bits >>= count;
        _count -= count;
        return taken;
    }

    private ulong Peek(ReadOnlySpan<byte> input, int count)
    {
        while (_count < count && _next < input.Length)
        {
            _bits |= (ulong)input[_next++] << _count;
            _count += 8;
        }
        return _bits;
    }

    private bool TryCopy(ReadOnlySpan<byte> input, Span<byte> output, ref int written)
    {
        Take(input, _count & 7);
        int size = (int)Take(input, 16), check = (int)Take(input, 16);
        if (_count < 0)
        {
            return false;
        }
        _next -= _count / 8; // what was taken too early
        (_bits, _count) = (0, 0);
        if (size != (check ^ 0xFFFF) || size > input.Length - _next || size > output.Length - written)
        {
            return false;
        }
        input.Slice(_next, size).CopyTo(output[written..]);
        _next += size;
        written += size;
        return true;
    }

    /// <summary>The block brings its own codes.</summary>
    private bool TryBuild(ReadOnlySpan<byte> input)
    {
        int letters = (int)Take(input, 5) + 257, distances = (int)Take(input, 5) + 1, lengths = (int)Take(input, 4) + 4;
        Span<byte> all = _codeLengths;
        all.Clear();
        for (int i = 0; i < lengths; i++)
        {
            all[LengthOrder[i]] = (byte)Take(input, 3);
        }
        if (!_lengths.Build(all[..19], s_lengthCodes))
        {
            return false;
        }
        for (int i = 0; i < letters + distances;)
        {
            uint meaning = _lengths.Find(Peek(input, HuffmanCodes.Longest));
            Take(input, (int)meaning & 15);
            int code = (int)(meaning >> 16);
            (byte value, int times) = code switch
            {
                < 16 => ((byte)code, 1),
                16 => (i > 0 ? all[i - 1] : (byte)0, 3 + (int)Take(input, 2)),
                17 => ((byte)0, 3 + (int)Take(input, 3)),
                _ => ((byte)0, 11 + (int)Take(input, 7)),
            };
            if (meaning == 0 || (code == 16 && i == 0) || i + times > letters + distances || _count < 0)
            {
                return false;
            }
            all.Slice(i, times).Fill(value);
            i += times;
        }
        return letters <= 286 && distances <= 30 && all[EndOfBlock] > 0 && _letters.Build(all[..letters], s_letters)
            && _distances.Build(all.Slice(letters, distances), s_distances);
    }

    /// <summary>Nearly all the time goes here, so the stream is kept in locals.</summary>
    private bool TryBlock(ReadOnlySpan<byte> input, Span<byte> output, ref int written, HuffmanCodes letters, HuffmanCodes distances)
    {
        (ulong bits, int count, int next, int at) = (_bits, _count, _next, written);
        bool ended = false;
        while (count >= 0)
        {
            if (count >= MostBits)
            {
                // enough for whatever comes next
            }
            else if (next <= input.Length - 8)
            {
                bits |= BinaryPrimitives.ReadUInt64LittleEndian(input[next..]) << count;
                next += (63 - count) >> 3;
                count |= 56;
            }
            else
            {
                for (; count < 56 && next < input.Length; count += 8)
                {
                    bits |= (ulong)input[next++] << count;
                }
            }
            uint meaning = letters.Find(bits);
            bits >>= (int)meaning & 15;
            count -= (int)meaning & 15;
            if ((meaning & Kind) == Literal)
            {
                if (at >= output.Length)
                {
                    break;
                }
                output[at++] = (byte)(meaning >> 16);
                continue;
            }
            if (meaning == 0 || (meaning & Kind) != 0)
            {
                ended = (meaning & Kind) == End;
                break;
            }
            int length = More(meaning, ref bits, ref count);
            meaning = distances.Find(bits);
            bits >>= (int)meaning & 15;
            count -= (int)meaning & 15;
            int distance = More(meaning, ref bits, ref count);
            if (meaning == 0 || distance > at || length > output.Length - at)
            {
                break;
            }
            if (length <= Math.Min(distance, AtOnce) && at <= output.Length - AtOnce)
            {
                Vector128.Create(output.Slice(at - distance, AtOnce)).CopyTo(output[at..]); // what is too much is written over later
            }
            else
            {
                Repeat(output.Slice(at - distance, distance + length), distance);
            }
            at += length;
        }
        (_bits, _count, _next, written) = (bits, count, next, at);
        return ended;
    }

    private static int More(uint meaning, ref ulong bits, ref int count)
    {
        int extra = (int)(meaning >> 4) & 15;
        int value = (int)(meaning >> 16) + (int)((uint)bits & ((1u << extra) - 1));
        bits >>= extra;
        count -= extra;
        return value;
    }

    /// <summary>Fills the span with what stands at its beginning.</summary>
    private static void Repeat(Span<byte> span, int distance)
    {
        if (distance == 1)
        {
            span[1..].Fill(span[0]);
            return;
        }
        for (int done = distance; done < span.Length; done *= 2)
        {
            span[..Math.Min(done, span.Length - done)].CopyTo(span[done..]);
        }
    }

    private static uint[] MakeLetters()
    {
        uint[] lengths = MakeSteps(28, 3, 4);
        return [.. Enumerable.Range(0, 256).Select(static i => Literal | (uint)i << 16), End, .. lengths, 258u << 16, Nothing, Nothing];
    }

    /// <summary>Lengths and distances grow in groups, each with one more bit behind the code than the group before.</summary>
    private static uint[] MakeSteps(int count, int first, int group)
    {
        uint[] steps = new uint[count];
        for (int i = 0, value = first; i < count; i++)
        {
            int bits = Math.Max(0, i / group - 1);
            steps[i] = (uint)value << 16 | (uint)bits << 4;
            value += 1 << bits;
        }
        return steps;
    }
}
