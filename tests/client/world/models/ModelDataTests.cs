/*
 * Tests three readers: IBN with its CSV tables for binary configuration, FileTreeReader for text
 * lists of files, and the bone name hidden in a node's name. File builds a tiny binary by hand
 * whose single value is set by the code it is given, so one layout serves all value types and also
 * the test with damaged bytes.
 */
using Xunit;
using zq3d;

namespace ClientTests;

/// <summary>The files that describe models, and the names in them.</summary>
public sealed class ModelDataTests
{
    /// <summary>Texts "s", "k" and "t"; ints 98304 and -49152; the short -2; section "s" with k; table "t" with an empty row and a row of k's value.</summary>
    private static byte[] File(int code) =>
    [
        .. Words(0x4342, 22, 3, 28, 2, 36, 1, 38, 1, 48, 1),
        .. "s\0k\0t\0"u8, .. BitConverter.GetBytes(98304), .. BitConverter.GetBytes(-49152), .. Words(0xFFFE),
        .. Words(0, 44, 1), .. Words(1, code),
        .. Words(2, 54, 2), .. Words(0, 1, code),
    ];

    /// <summary>
    /// Writes the low 16 bits of each number, lowest byte first. The eleven header words of File
    /// thus end at byte 22, where the texts begin. Ints follow at 28, the short at 36, the section
    /// at 38 and the table at 48, as the header says, and the file ends at byte 60.
    /// </summary>
    private static byte[] Words(params int[] words) => [.. words.SelectMany(static word => (byte[])[(byte)word, (byte)(word >> 8)])];

    /// <summary>
    /// The last three values are what getInt, getFloat and getText give. Type 7 reads 98304 /
    /// 524288 = 0.1875 and type 8 reads -49152 / 32768 = -1.5, and as ints both are cut towards
    /// zero, to 0 and -1. The unknown type 10 and an index past the end, such as 2 with only two
    /// ints, give the defaults.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 98304, 98304f, "98304")]
    [InlineData(3, 0, -2, -2f, "-2")]
    [InlineData(7, 0, 0, 0.1875f, "0.1875")]
    [InlineData(8, 1, -1, -1.5f, "-1.5")]
    [InlineData(9, 1, 7, 7f, "k")]
    [InlineData(10, 0, 7, 7f, "none")]
    [InlineData(0, 2, 7, 7f, "none")]
    [InlineData(9, 3, 7, 7f, "none")]
    public void A_value_reads_by_its_type_or_gives_the_default(int type, int index, int whole, float fraction, string text)
    {
        var file = new IBN();
        // The low four bits hold the type and the rest the index: 1 << 4 | 9 = 25 is the second
        // text, "k".
        Assert.True(file.create(File(index << 4 | type)));
        int section = file.getId("s");
        Assert.Equal((whole, fraction, text), (file.getInt(section, "k", 7), file.getFloat(section, "k", 7), file.getText(section, "k", "none")));
        CSV table = file.getCSV("t")!;
        Assert.Equal((0, whole, text), (table.getColmunCount(0), table.getInt(1, 0, 7), table.getText(1, 0, "none")));
        // Names are case-sensitive, so "S" is not found. The -1 it returns can be passed on and
        // simply leads to the default.
        Assert.Equal((-1, 7, 7), (file.getId("S"), file.getInt(-1, "k", 7), file.getInt(section, "other", 7)));
    }

    [Fact]
    public void A_damaged_file_is_refused_or_read_but_never_throws()
    {
        byte[] whole = File(0);
        // Each round tries two kinds of damage. A file cut short at any byte must be refused,
        // while one with a byte set to 0xFF may be accepted, but then reading from it must not
        // throw.
        for (int at = 0; at < whole.Length; at++)
        {
            Assert.False(new IBN().create(whole[..at]));
            var file = new IBN();
            if (file.create([.. whole[..at], 0xFF, .. whole[(at + 1)..]]) && file.HasSections)
            {
                file.getText(file.getId("s"), "k", null);
            }
        }
    }

    /// <summary>
    /// The number before the comma picks the folder, so 1,y.png becomes c/y.png. Blank lines and a
    /// count that is too high do no harm, and entries with an unknown folder or without a comma are
    /// dropped.
    /// </summary>
    [Theory]
    [InlineData("#path_count 2\na/b\nc\n#file_count 3\n0,x.png\n1,y.png\n0,z.bytes", "a/b/x.png c/y.png a/b/z.bytes")]
    [InlineData("#path_count 1\r\n\r\na/b\r\n#file_count 1\r\n0,b\r\n", "a/b/b")]
    [InlineData("#path_count 0\n#file_count 0", "")]
    [InlineData("#path_count 1\na\n#file_count 9\n5,x\nnonsense\n0,y", "a/y")]
    [InlineData("", "")]
    public void A_list_of_files_gives_their_paths(string list, string files) =>
        Assert.Equal(files, string.Join(' ', new EngineUtil.FileTreeReader(list).Info.GetFiles()));

    /// <summary>
    /// The bone stands between "_9" and a closing 9. With nothing between them, or no closing 9,
    /// the result is empty.
    /// </summary>
    [Theory]
    [InlineData("body_9hand_r9", "hand_r")]
    [InlineData("arm_99", "")]
    [InlineData("arm_9open", "")]
    public void A_node_s_name_may_tell_its_bone(string name, string bone) => Assert.Equal(bone, Model.FindCustomAttachNodeName(Engine.Node.Asleep(name)));
}
