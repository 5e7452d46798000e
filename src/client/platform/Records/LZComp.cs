using System.Buffers.Binary;

namespace wrap;

/// <summary>Packs the stored records: single bytes, and copies of what stood up to 4095 bytes before.</summary>
/// <remarks>
/// The length comes first (32 bits). Then flag bits, taken from flag bytes as they are needed, and what they announce:
/// 0 a byte; 11 a near copy (distance, length - 3); 10 a far copy (12 bits distance, 4 bits length - 3) or, all zero, the end.
/// </remarks>
public sealed class LZComp
{
    private const int N_MAX = 4096;
    private const int L_MAX = 18;
    private const int ROOT_MAX = 65536;
    private const ushort NIL_C = 0x8000;

    private const uint Free = 0x10000;
    private const int NearDistance = 255;
    private const int LongestCopy = 258;
    private const int MostCandidates = 250;

    private readonly ushort[] m_root = new ushort[ROOT_MAX];
    private readonly Node[] m_tree = new Node[N_MAX];

    private byte[] _input = [];
    private List<byte> _output = [];
    private int _flagPlace;
    private int _flags;
    private int _flagsLeft;
    private int _next;

    public byte[] encode(byte[] src)
    {
        Array.Fill(m_root, NIL_C);
        Array.Fill(m_tree, new() { Par = Free, Cil = NIL_C });
        _input = src;
        _output = new(src.Length + 16);
        byte[] length = new byte[4];
        BinaryPrimitives.WriteInt32BigEndian(length, src.Length);
        _output.AddRange(length);
        _flagPlace = _output.Count;
        _output.Add(0);
        (_flags, _flagsLeft, _next) = (0, 8, 0);

        int p = 0;
        NextFlag();
        while (src.Length - p > 2)
        {
            int newest = Insert(p);
            (int copied, int distance) = LongestMatch(p, m_tree[newest].Cil);
            if (copied <= 2)
            {
                _output.Add(src[p++]);
            }
            else
            {
                copied = Copy(copied, distance);
                for (int end = p + copied; ++p < end;)
                {
                    Insert(p);
                }
            }
            NextFlag();
        }
        for (; p < src.Length; p++)
        {
            _output.Add(src[p]);
            NextFlag();
        }
        _flags |= 1;
        NextFlag();
        _output[_flagPlace] = (byte)(_flags << _flagsLeft);
        _output.AddRange([0, 0]);
        return [.. _output];
    }

    /// <returns>Null for anything but a whole, well-formed stream.</returns>
    public byte[]? decode(byte[]? src)
    {
        if (src is null || src.Length < 4)
        {
            return null;
        }
        int length = BinaryPrimitives.ReadInt32BigEndian(src);
        if (length < 1 || length > (long)src.Length * LongestCopy)
        {
            return null;
        }
        byte[] result = new byte[length];
        int read = 4;
        int written = 0;
        int flags = 0;
        int flagsLeft = 0;
        while (true)
        {
            if (Flag() is not { } isCopy)
            {
                return null;
            }
            if (!isCopy)
            {
                if (read >= src.Length || written >= length)
                {
                    return null;
                }
                result[written++] = src[read++];
                continue;
            }
            if (Flag() is not { } isNear || read + 2 > src.Length)
            {
                return null;
            }
            int first = src[read++];
            int second = src[read++];
            if (!isNear && first == 0 && second == 0)
            {
                return result;
            }
            int distance = isNear ? first : (first << 4) | (second >> 4);
            int count = (isNear ? second : second & 15) + 3;
            if (distance == 0 || distance > written || count > length - written)
            {
                return null;
            }
            for (; count > 0; count--, written++)
            {
                result[written] = result[written - distance]; // byte by byte: a copy may reach into itself
            }
        }

        bool? Flag()
        {
            if (flagsLeft == 0)
            {
                if (read >= src.Length)
                {
                    return null;
                }
                (flags, flagsLeft) = (src[read++], 8);
            }
            return ((flags >> --flagsLeft) & 1) != 0;
        }
    }

    /// <returns>The length as it was written: far copies are short.</returns>
    private int Copy(int length, int distance)
    {
        _flags |= 1;
        NextFlag();
        if (distance <= NearDistance)
        {
            _flags |= 1;
            _output.AddRange([(byte)distance, (byte)(length - 3)]);
            return length;
        }
        length = Math.Min(length, L_MAX);
        _output.AddRange([(byte)(distance >> 4), (byte)((distance << 4) + length - 3)]);
        return length;
    }

    /// <summary>Makes room for one more flag. It is 0 until 1 is added.</summary>
    private void NextFlag()
    {
        if (--_flagsLeft < 0)
        {
            _flagsLeft = 7;
            _output[_flagPlace] = (byte)_flags;
            _flagPlace = _output.Count;
            _output.Add(0);
        }
        _flags = (_flags << 1) & 0xFF;
    }

    private (int Length, int Distance) LongestMatch(int p, int candidate)
    {
        ReadOnlySpan<byte> rest = _input.AsSpan(p, Math.Min(LongestCopy, _input.Length - p - 1)); // one byte stays behind a copy
        (int Length, int Distance) best = (0, 0);
        for (int tried = 0; candidate != NIL_C && tried < MostCandidates && best.Length < LongestCopy; tried++)
        {
            int place = m_tree[candidate].Adr_idx - 1;
            int length = Math.Max(2, rest.CommonPrefixLength(_input.AsSpan(place)));
            if (length > best.Length)
            {
                best = (length, p - place);
            }
            candidate = m_tree[candidate].Cil;
        }
        return best;
    }

    /// <summary>Puts a place at the head of the chain of all places with the same two bytes, and drops the oldest place of all.</summary>
    private int Insert(int p)
    {
        int place = _next;
        int key = (_input[p] << 8) | _input[p + 1];
        ushort head = m_root[key];
        m_root[key] = (ushort)place;
        m_tree[place] = new() { Par = ~(uint)key, Cil = head, Adr_idx = p + 1 };
        if (head != NIL_C)
        {
            m_tree[head].Par = (uint)place;
        }
        _next = (_next + 1) % N_MAX;
        deleteNode(_next);
        return place;
    }

    private void deleteNode(int place)
    {
        Node node = m_tree[place];
        if (node.Par == Free)
        {
            return;
        }
        if (node.Par < N_MAX)
        {
            m_tree[node.Par].Cil = node.Cil;
        }
        else
        {
            m_root[~node.Par] = node.Cil;
        }
        if (node.Cil != NIL_C)
        {
            m_tree[node.Cil].Par = node.Par;
        }
        m_tree[place] = new() { Par = Free, Cil = NIL_C };
    }

    /// <summary>A place in the input, in the chain of those that begin with the same two bytes.</summary>
    private struct Node
    {
        /// <summary>The next newer one; for the newest, the complement of the two bytes.</summary>
        public uint Par;

        /// <summary>The next older one.</summary>
        public ushort Cil;

        /// <summary>The place + 1.</summary>
        public int Adr_idx;
    }
}
