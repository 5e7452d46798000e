/*
 * Checks the run-length coding of images, both whole ones and changes against an earlier image, in
 * its narrow and wide forms. Write and WriteChanges put a head in front of the coded bytes;
 * TryExpand and TryChange take the bytes behind that head and report with false what does not fit.
 * The writer is shared within a test and has to be cleared before each new image.
 */
using Wire;
using Xunit;

namespace WireTests;

public sealed class CodedImageTests
{
    private readonly ByteWriter _made = new();

    [Fact]
    public void An_image_becomes_the_worked_bytes()
    {
        byte[] image = new byte[300];
        new byte[] { 1, 2, 3, 0x7F }.CopyTo(image, 0);
        CodedImage.Write(_made, image, 1, wide: true, frame: 1);
        Assert.Equal(Worked.WideImage, _made.Written);
        CodedImage.Write(_made.Clear(), image, 3, wide: false, frame: 1);
        Assert.Equal(Worked.NarrowImage, _made.Written);
    }

    [Theory]
    [InlineData(false, 65535)]
    [InlineData(true, 417876)]
    public void Images_and_their_changes_come_back(bool wide, int size)
    {
        var random = new Random(2);
        byte[] image = new byte[size], seen = new byte[size];
        for (int frame = 1; frame < 30; frame++)
        {
            byte[] before = [.. image];
            for (int i = 0; i < frame; i++)
            {
                // Starting at least 40 before the end keeps a stretch of up to 39 bytes inside the
                // image.
                random.NextBytes(image.AsSpan(random.Next(size - 40), random.Next(40)));
            }
            CodedImage.WriteChanges(_made.Clear(), before, image, 1, wide, frame);
            CodedImageHead head = CodedImageHead.Read(_made.Written);
            // The sum in the head is taken over the whole new image, not over the coded changes,
            // so a reader can check the result after applying them.
            Assert.Equal((CodedImage.Magic, size, 1, 1, wide, frame, Crc16.Of(image)),
                (head.Magic, head.ImageSize, head.DataId, head.Mode, head.Wide, head.Frame, head.ImageSum));
            // Changes must cost about as much as what changed: round 5 touches at most 5 stretches
            // and may take 300 bytes, however large the image is.
            Assert.InRange(head.CodedSize, 1, 60 * frame);
            // "seen" is carried from round to round and gets nothing but changes, so one wrong
            // byte would show in every later round that does not overwrite it.
            Assert.True(CodedImage.TryChange(_made.Written[CodedImageHead.Size..], seen, wide));
            Assert.Equal(image, seen);
            CodedImage.Write(_made.Clear(), image, 1, wide, frame);
            byte[] fresh = new byte[size];
            Assert.True(CodedImage.TryExpand(_made.Written[CodedImageHead.Size..], fresh, wide));
            Assert.Equal(image, fresh);
        }
    }

    /// <summary>
    /// 7F starts a run: 7F 05 41 is five times 41. Longer counts follow a mark: FF and two bytes in
    /// the narrow form, FE and two or FF and three in the wide one, high byte first, so FF 01 00 00
    /// is 65536. A run cut off before its value adds nothing, and what came before it stays.
    /// </summary>
    [Theory]
    [InlineData("7f0541", false, "4141414141")]
    [InlineData("7fff010000", false, "256")]
    [InlineData("7ffe010000", true, "256")]
    [InlineData("7fff01000000", true, "65536")]
    [InlineData("0102037f05", true, "010203")]
    [InlineData("7ffe01", true, "")]
    public void Runs(string coded, bool wide, string expected)
    {
        byte[] image = new byte[65536];
        // 9 occurs in none of the coded inputs, so the first 9 left shows how far the writing
        // went. If none is left the whole image was filled, and the long runs are compared by
        // length instead of as hex.
        image.AsSpan().Fill(9);
        Assert.True(CodedImage.TryExpand(Convert.FromHexString(coded), image, wide));
        int written = image.AsSpan().IndexOf((byte)9);
        string got = written is 256 or < 0 ? (written < 0 ? image.Length : written).ToString() : Convert.ToHexStringLower(image, 0, written);
        Assert.Equal(expected, got);
    }

    [Fact]
    public void Nothing_is_written_behind_the_end()
    {
        byte[] room = new byte[8];
        Assert.False(CodedImage.TryExpand([1, 2, 3, 4, 5], room.AsSpan(0, 4), wide: false));
        Assert.False(CodedImage.TryExpand([0x7F, 5, 1], room.AsSpan(0, 4), wide: false));
        // Skip 3 and copy 2 would end at 5 in a room of 4. Further down, skip 2 and copy 2 ends
        // exactly at 4 and is accepted.
        Assert.False(CodedImage.TryChange([3, 2, 1, 1], room.AsSpan(0, 4), wide: false));
        Assert.Equal(0, room[4]);
        Assert.True(CodedImage.TryChange([2, 2, 7, 7], room.AsSpan(0, 4), wide: false));
        // The two skipped bytes are still zero, so the refused calls left nothing in them either.
        Assert.Equal([0, 0, 7, 7], room[..4]);
    }
}
