/*
 * Checks the byte-level helpers of Util: checksum, MD5 text, integers and counted texts. Readers
 * and writers take an offset and, for texts, return the position behind what they handled, so
 * calls can be chained through a buffer.
 */
using util;
using Xunit;

namespace ClientTests;

public sealed class UtilBytesTests
{
    [Fact]
    public void The_checksum_is_the_one_of_frames_and_records_and_can_be_continued()
    {
        byte[] digits = "123456789"u8.ToArray();
        Assert.Equal(0x2189, Util.crc16_sum_range(0, digits, 0, 9));
        // The result for the first four bytes is the start value for the other five, so data can
        // be summed in parts.
        Assert.Equal(0x2189, Util.crc16_sum_range(Util.crc16_sum_range(0, digits, 0, 4), digits, 4, 5));
        Assert.Equal(0, Util.crc16_sum_range(0, [0], 0, 1));
        // Without data the start value comes back unchanged.
        Assert.Equal(7, Util.crc16_sum_range(7, null, 0, 3));
    }

    [Fact]
    public void Digests_come_in_both_cases_and_back()
    {
        string lower = Util.makeMD5String("abc");
        Assert.Equal("900150983cd24fb0d6963f7d28e17f72", lower);
        Assert.Equal(lower.ToUpperInvariant(), Util.makeHashString("abc"u8.ToArray()));
        // No bytes give 32 zeros here, not the digest of an empty input.
        Assert.Equal(new string('0', 32), Util.makeHashString([]));
        // One array serves all cases, so a zero expected after an earlier 0x72 proves that it was
        // written. A bad digit clears only its own byte; a text that is too short, or ends in a
        // NUL, clears all.
        byte[] md5 = new byte[16];
        foreach ((string text, byte first, byte last) in new[] { (lower, (byte)0x90, (byte)0x72), (lower.ToUpperInvariant(), (byte)0x90, (byte)0x72),
            ("g" + lower[1..], (byte)0x00, (byte)0x72), (lower[..31], (byte)0, (byte)0), (lower[..31] + "\0", (byte)0, (byte)0) })
        {
            Util.makeMD5FromString(md5, text);
            Assert.Equal((first, last), (md5[0], md5[15]));
        }
    }

    [Fact]
    public void Numbers_stand_with_the_most_significant_byte_first()
    {
        Assert.Equal(65534, Util.getShortFromByte([0xFF, 0xFE]));
        Assert.Equal(-1, Util.getIntFromByte([0xFF, 0xFF, 0xFF, 0xFF]));
        byte[] first = Util.getByteFromInt(1);
        // The same array is returned each time, so a caller must use or copy it before the next
        // call.
        Assert.Same(first, Util.getByteFromInt(0x01020304));
        Assert.Equal([1, 2, 3, 4], first);
        // A stream that ends early is filled up with zeros: 1, 2 read as 0x01020000.
        Assert.Equal(0x0102 << 16, Util.getInt(new MemoryStream([1, 2])));
    }

    [Fact]
    public void Counted_texts_are_written_and_read_and_a_wrong_count_is_not_believed()
    {
        byte[] bytes = [9, 9, 9, 9, 9, 9, 9, 9, 9, 9];
        // Three zero bytes go to places 1 to 3, and 4 is the next free position. The 9 there is
        // untouched.
        Assert.Equal(4, Util.getByteFromTextToSZ2(bytes, 1, ""));
        Assert.Equal([9, 0, 0, 0, 9], bytes[..5]);
        // Starting at 1, four bytes of count and three of UTF-8 end at 8.
        Assert.Equal(8, Util.getByteFromTextLenInt(bytes, 1, "あ"));
        Assert.Equal(new GetTextFromByteResult("あ", 8), Util.getTextFromByte(bytes, 1));
        // A negative count reads as empty text, and the position moves past the count only.
        Assert.Equal(new GetTextFromByteResult("", 4), Util.getTextFromByte([0xFF, 0, 0, 0], 0));
        Assert.Equal("", Util.getTextFromByte8([2, 0xFF, 0xFF], 0).text);
        // A count far beyond the data raises an exception instead of returning a part.
        Assert.ThrowsAny<ArgumentException>(() => Util.getTextFromByte([0x7F, 0xFF, 0xFF, 0xFF, 65], 0));
    }
}
