/*
 * Checks how TbxTransBuf takes in a 300-byte image, first whole and then as changes, and how it
 * refuses bad transfers; two more tests cover keys and numbers as text. Whole and Changed encode
 * transfers from _image, and Init and Modify hand them to the buffer. The tests call expand_tmp
 * before they look at the new content. Changes must carry the frame number that follows the last
 * one, and a damaged transfer given to Modify leaves the earlier image in place.
 */
using System.Buffers.Binary;
using Wire;
using Xunit;
using zq3d;

namespace ClientTests;

public sealed class StatusImageTests
{
    /// <summary>
    /// Big-endian fields: the number 7 at 0, 0xFFFE at 4, the text length 2 at 6 and "AB" at 8. 10
    /// + 290 bytes make 300.
    /// </summary>
    private readonly byte[] _image = [0, 0, 0, 7, 0xFF, 0xFE, 0, 2, 65, 66, .. new byte[290]];
    private readonly TbxTransBuf _buf = new();

    [Fact]
    public void A_whole_image_and_then_its_changes()
    {
        // Has to match the 3 that Whole and Changed write into their transfers.
        _buf.set_data_id(3);
        // Even a whole image is refused here as long as recv_init has not set up the buffer.
        Assert.Equal(TbxTransBuf.RMR_ERR_TRANSBUF_SIZE, Modify(Whole(5)));
        Assert.Equal(0, Init(Whole(5)));
        _buf.expand_tmp();
        Assert.Equal((7, 255, 0xFFFE, -2, "AB", 300),
            (_buf.gbuf_lookbe4(0), _buf.gbuf_lookbyte(4), _buf.gbuf_lookbe2(4), _buf.gbuf_lookbe2s(4), _buf.gbuf_lookbe2string(6, 20),
            _buf.gbuf_size()));
        // Reads that do not fit give zero or an empty text instead of an exception: four bytes at
        // 297 would end at 301.
        Assert.Equal((0, 0L, "", 0), (_buf.gbuf_lookbe4(297), _buf.gbuf_lookbe8(-1), _buf.gbuf_lookbe2string(6, 294), _buf.gbuf_lookbyte(int.MaxValue)));
        // 5 is followed by 6, so 7 leaves a gap.
        Assert.Equal(TbxTransBuf.RMR_ERR_RECV_FRAMENO, Modify(Changed(7, 8)));
        byte[] next = Changed(6, 8);
        // Success is reported as the number of bytes taken.
        Assert.Equal(next.Length, Modify(next));
        _buf.expand_tmp();
        Assert.Equal(8, _buf.gbuf_lookbe4(0));
    }

    [Fact]
    public void After_the_last_frame_number_comes_1_and_a_whole_image_may_have_any()
    {
        Init(Whole(65535));
        // 0 is skipped: 65535 is followed by 1.
        Assert.Equal(TbxTransBuf.RMR_ERR_RECV_FRAMENO, Modify(Changed(0, 8)));
        Assert.InRange(Modify(Changed(1, 8)), 1, 100);
        // A whole image sets the count anew, so 901 comes next.
        Assert.InRange(Modify(Whole(900)), 1, 100);
        Assert.InRange(Modify(Changed(901, 9)), 1, 100);
    }

    /// <summary>
    /// Positions in the 24-byte head: the length of the coded bytes is at 4, the type at 14 and the
    /// checksum of the coded bytes at 22. A 1 in the top byte of the length asks for 16,777,216
    /// bytes more than there are.
    /// </summary>
    [Theory]
    [InlineData(0, 1, TbxTransBuf.RMR_ERR_SIGNATURE)]
    [InlineData(4, 1, TbxTransBuf.RMR_ERR_SHORT)]
    [InlineData(8, 0x7F, TbxTransBuf.RMR_ERR_TRANSBUF_SIZE)]
    [InlineData(13, 9, TbxTransBuf.RMR_ERR_DATAID)]
    [InlineData(14, 2, TbxTransBuf.RMR_ERR_ADD_COUNT_TYPE)]
    [InlineData(18, 1, TbxTransBuf.RMR_ERR_DECODE_CHKSUM)]
    [InlineData(22, 1, TbxTransBuf.RMR_ERR_RECV_CHKSUM)]
    public void A_damaged_transfer_leaves_the_last_good_image(int at, byte with, int error)
    {
        _buf.set_data_id(3);
        Init(Whole(1));
        // Gives the damaged transfer a different value: were it taken over, the last check would
        // read 99 instead of 7.
        _image[3] = 99;
        byte[] transfer = Whole(2);
        transfer[at] ^= with;
        Assert.Equal(error, Modify(transfer));
        _buf.expand_tmp();
        Assert.Equal((7, 300), (_buf.gbuf_lookbe4(0), _buf.gbuf_size()));
    }

    [Fact]
    public void The_first_transfer_must_be_a_whole_image()
    {
        Assert.Equal(TbxTransBuf.RMR_ERR_SHORT, Init(Whole(1)[..23]));
        Assert.False(_buf.validate());
        Assert.Throws<InvalidOperationException>(() => _buf.gbuf_lookbyte(0));
        Assert.Equal(TbxTransBuf.RMR_ERR_UPDATE_MODE, Init(Changed(1, 8)));
        // The refused changes have still given the buffer its size, with zeros as content.
        _buf.expand_tmp();
        Assert.Equal((300, 0), (_buf.gbuf_size(), _buf.gbuf_lookbe4(0)));
    }

    [Fact]
    public void Random_transfers_with_right_checksums_never_break_the_image()
    {
        // The fixed seed repeats the same transfers, so a failure can be reproduced.
        var random = new Random(7);
        Init(Whole(0));
        for (int i = 0; i < 20000; i++)
        {
            byte[] coded = new byte[random.Next(30)];
            random.NextBytes(coded);
            byte[] transfer = [.. Changed(random.Next(3), 8)[..24], .. coded];
            transfer[14] = (byte)random.Next(4);
            // Length and checksum are made to fit, so that the random bytes are not turned away
            // for these and can reach the decoder.
            BinaryPrimitives.WriteInt32BigEndian(transfer.AsSpan(4), coded.Length);
            BinaryPrimitives.WriteUInt16BigEndian(transfer.AsSpan(22), Crc16.Of(coded));
            Assert.NotEqual(0, random.Next(2) == 0 ? Modify(transfer) : _buf.recv_modify24(transfer, 0, transfer.Length));
            _buf.expand_tmp();
            Assert.Equal(300, _buf.gbuf_size());
        }
    }

    [Fact]
    public void Keys()
    {
        var key = new TbxHashKey16(1);
        Assert.Equal("01" + new string('0', 30), key.get_string());
        key.set_key_bin(new byte[17], 1);
        Assert.True(key.empty());
        key.set_int_key(0x0A0B0C0D);
        Assert.Equal("0a0b0c0d" + new string('0', 24), key.get_string());
        Assert.True(key.equals(new TbxHashKey16(key)));
        // 16 bytes from position 5 on would need room for 21.
        Assert.False(key.get_key_bin(new byte[20], 5));
    }

    /// <summary>
    /// Flag 1 gives full-width digits, flag 2 pads with spaces instead of zeros, and 3 does both. A
    /// width of 99 is cut down.
    /// </summary>
    [Theory]
    [InlineData(5, 3, 10, 0, "005")]
    [InlineData(5, 3, 10, 2, "  5")]
    [InlineData(255, 2, 16, 0, "ff")]
    [InlineData(10, 3, 16, 3, "　　ａ")]
    [InlineData(-5, 0, 10, 1, " -５")]
    [InlineData(1, 99, 2, 0, "00000000000000001")]
    public void Numbers_as_text(int value, int digits, int radix, int flags, string text) => Assert.Equal(text, Utility.val2str(value, digits, radix, flags));

    private int Init(byte[] transfer) => _buf.recv_init(transfer, 0, transfer.Length);

    /// <summary>
    /// The extra byte in front shows that the offset is respected.
    /// </summary>
    private int Modify(byte[] transfer) => _buf.recv_modify([0, .. transfer], 1, transfer.Length);

    private byte[] Whole(int frame)
    {
        var to = new ByteWriter();
        CodedImage.Write(to, _image, 3, wide: false, frame);
        return to.Written.ToArray();
    }

    private byte[] Changed(int frame, byte value)
    {
        var to = new ByteWriter();
        // Works on a copy, so that _image stays the base for further changes.
        byte[] next = [.. _image];
        next[3] = value;
        CodedImage.WriteChanges(to, _image, next, 3, wide: false, frame);
        return to.Written.ToArray();
    }
}
