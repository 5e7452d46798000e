/*
 * Reads a written data file back by hand, following only the offsets and counts in its head, and
 * spells the sections out as one line of text.
 */
using System.Buffers.Binary;
using System.Text;
using ContentBuilder.Models.Files;
using Xunit;

namespace ContentBuilder.Tests;

public sealed class DataFileTests
{
    [Fact]
    public void Sections_are_found_by_the_places_that_the_head_tells()
    {
        byte[] file = DataFile.Write(("texture", [("0", "coat_000")]), ("motion", [("0", "stand"), ("44", "走る"), ("1", "stand")]), ("bone", []));
        int At(int place) => BinaryPrimitives.ReadUInt16LittleEndian(file.AsSpan(place));
        string[] texts = Encoding.UTF8.GetString(file, At(2), At(14) - At(2)).Split('\0')[..At(4)];

        string all = "";
        for (int section = At(14), end = section + At(16) * 6; section < end; section += 6)
        {
            all += $"[{texts[At(section)]}]";
            // A value is two 16-bit words: the number of its key's text, then a text number
            // shifted by 4 above the kind. Text 3 would be 3 * 16 + 9 = 57.
            for (int value = At(section + 2), last = value + At(section + 4) * 4; value < last; value += 4)
            {
                Assert.Equal(9, At(value + 2) & 15); // a text
                all += $"{texts[At(value)]}={texts[At(value + 2) >> 4]};";
            }
        }
        Assert.Equal("[texture]0=coat_000;[motion]0=stand;44=走る;1=stand;[bone]", all);
    }
}
