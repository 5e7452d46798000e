/*
 * Checks how BinaryAdapter reads numbers, texts, blocks and parts from a byte array, above all
 * when counts are wrong or bytes are missing. The reader does not throw in these cases: it gives
 * zeros, empty texts or null, and the tests pin down how far its offset moves each time.
 */
using util;
using Xunit;

namespace ClientTests;

public sealed class PayloadTests
{
    [Fact]
    public void Numbers()
    {
        // The 17 bytes are used up in turn by reads of 1, 1, 2, 3, 2 and 8 bytes.
        BinaryAdapter ba = Over([0xFF, 0xFF, 0xFF, 0xFE, 0xFF, 0xFF, 0xFE, 0x34, 0x12, 0, 0, 0, 0, 0, 0, 1, 2]);
        Assert.Equal(-1, ba.readInt8());
        Assert.Equal(255, ba.readUByte());
        Assert.Equal(-2, ba.readInt16s());
        Assert.Equal(-2, ba.readInt24s());
        Assert.Equal(0x1234, ba.readInt16LE());
        Assert.Equal(0x102, ba.readInt64());
        Assert.Equal(0, ba.leftSize());
        // Read again from the start, the same bytes come out unsigned where the s variants gave
        // -2.
        ba.m_ofs = 0;
        Assert.Equal((0xFFFF, 0xFFFEFF), (ba.readInt16(), ba.readInt24()));
    }

    [Fact]
    public void Past_the_end_single_values_take_what_the_array_has_and_then_zeros()
    {
        // The window is 2 bytes from offset 1, yet a number may run on into the array behind it,
        // which leaves 2 - 4 = -2.
        var ba = new BinaryAdapter([9, 1, 2, 3, 4], 1, 2);
        Assert.Equal(0x01020304, ba.readInt32());
        Assert.Equal(-2, ba.leftSize());
        Assert.Equal(0, ba.readInt32());
        ba.readData(new byte[4], int.MaxValue);
        Assert.Equal((0, 0, ""), (ba.readInt32(), ba.readUByte(), ba.readString16S()));
    }

    /// <summary>
    /// A zero or negative count uses up just its own 4 bytes. Bytes that are no valid text give an
    /// empty one but are still passed over: 4 + 2 = 6.
    /// </summary>
    [Theory]
    [InlineData("00000000", "", 4)]
    [InlineData("fffffffb616263", "", 4)]
    [InlineData("00000003616263", "abc", 7)]
    [InlineData("00000002ffff", "", 6)]
    public void Texts(string hex, string text, int read)
    {
        BinaryAdapter ba = Over(Convert.FromHexString(hex));
        Assert.Equal(text, ba.readStringS());
        Assert.Equal(read, ba.getReadOffset());
    }

    [Fact]
    public void A_count_that_is_no_count_costs_no_memory()
    {
        // The count claims about 2 GB with one byte behind it; it must be checked before anything
        // is allocated.
        BinaryAdapter ba = Over([0x7F, 0xFF, 0xFF, 0xFF, 65]);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Assert.Equal("", ba.readStringS());
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1000);
        Assert.Equal(200, Over([200, .. Enumerable.Repeat((byte)65, 200)]).readString8S().Length);
    }

    [Fact]
    public void The_zero_behind_a_text_may_be_missing()
    {
        BinaryAdapter ba = Over([0, 3, 97, 98, 99, 0]);
        Assert.Equal(("abc", 6), (ba.readSz2(), ba.getReadOffset()));
        ba = Over([0, 3, 97, 98, 99]);
        Assert.Equal(("abc", 5), (ba.readSz2(), ba.getReadOffset()));
    }

    [Fact]
    public void Blocks_are_there_as_a_whole_or_not_at_all()
    {
        // The count of 10 is used up although the block is missing, so the next read takes 1 as
        // its count and 2 as its content. A count of zero gives an empty block, not null.
        BinaryAdapter ba = Over([0, 10, 1, 2, 3, 4]);
        Assert.Null(ba.readBin16());
        Assert.Equal(2, ba.getReadOffset());
        Assert.Equal([2], ba.readBin8());
        Assert.Null(ba.readBin32());
        Assert.Empty(Over([0, 0]).readBin16()!);
        ba = Over(new byte[15]);
        // Too few bytes for an MD5 leave the offset alone; skipping, however, stops at the end.
        Assert.Equal(([], 15), (ba.readMD5(), ba.leftSize()));
        Assert.Equal(16, Over(new byte[16]).readMD5().Length);
        ba.skipData(12);
        ba.skipInt32();
        Assert.Equal(0, ba.leftSize());
        ba.skipInt32();
        Assert.Equal(0, ba.leftSize());
    }

    /// <summary>
    /// The part starts behind its 4-byte size. Size 2 ends at 6, reading 3 stays at 7, size 100 is
    /// cut to the end at 8, and a negative size ends at 4.
    /// </summary>
    [Theory]
    [InlineData(2, 1, 6)]
    [InlineData(2, 3, 7)]
    [InlineData(100, 1, 8)]
    [InlineData(-5, 0, 4)]
    public void The_reader_ends_behind_a_part_whatever_was_read_of_it(int size, int read, int expected)
    {
        BinaryAdapter ba = Over([.. Util.getByteFromInt(size), 1, 2, 3, 4]);
        BinaryAdapter.ChunkBlock part = ba.chunkBlockStart();
        ba.skipData(read);
        Assert.Equal(size - read, part.leftDataSize);
        part.end();
        Assert.Equal(expected, ba.getReadOffset());
        ba.m_ofs = 0;
        // Ending a part again does not move the reader, which stays at 0.
        part.end();
        Assert.Equal(0, ba.getReadOffset());
    }

    private static BinaryAdapter Over(byte[] bytes) => new(bytes, 0, bytes.Length);
}
