namespace util;

public sealed partial class BinaryAdapter
{
    public void skipInt64() => skipData(8);

    public void skipInt32() => skipData(4);

    [Spare]
    public void skipInt24() => skipData(3);

    public void skipInt16() => skipData(2);

    public void skipInt8() => skipData(1);

    public void skipString() => skipData(readInt32());

    [Spare]
    public void skipString24() => skipData(readInt24());

    public void skipString16() => skipData(readInt16());

    public void skipString8() => skipData(readUByte());

    [Spare]
    public void skipBin32() => skipString();

    [Spare]
    public void skipBin24() => skipString24();

    [Spare]
    public void skipBin16() => skipString16();

    [Spare]
    public void skipBin8() => skipString8();

    /// <returns>False when fewer are left; then all of them are skipped.</returns>
    public bool skipData(int size)
    {
        int left = leftSize();
        m_ofs += Math.Clamp(size, 0, Math.Max(left, 0));
        return left >= size;
    }

    /// <summary>Begins a part with its size in front. Servers add fields at its end that this client does not know.</summary>
    public ChunkBlock chunkBlockStart() => new(this, readInt32());

    /// <summary>Reads one part with its size in front, and goes to its end.</summary>
    public T ReadBlock<T>(Func<BinaryAdapter, T> read)
    {
        ChunkBlock block = chunkBlockStart();
        T content = read(this);
        block.end();
        return content;
    }

    /// <summary>A value, so that reading allocates nothing: the one who starts a part ends it.</summary>
    public struct ChunkBlock(BinaryAdapter ba, int size)
    {
        private readonly int m_ofs = ba.m_ofs;
        private bool m_end;

        /// <summary>Below 0 when more was read than the part has.</summary>
        public readonly int leftDataSize => (int)Math.Clamp((long)m_ofs + size - ba.m_ofs, int.MinValue, int.MaxValue);

        /// <summary>Goes to the end of the part, whatever was read of it; never back.</summary>
        /// <param name="from">Who calls.</param>
        public void end(string from = "")
        {
            if (!m_end)
            {
                ba.skipData(leftDataSize);
            }
            m_end = true;
        }
    }
}
