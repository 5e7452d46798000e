/*
 * Checks helpers shared by the game: sorting, bit and random functions, quest text markup, delayed
 * calls, the message table and the in-game log. Most are static functions tested directly. The
 * message table is reached through InstanceManager, so Dispose takes it out again, and the log
 * test puts back the level it changed.
 */
using gameMainParts;
using observer;
using util;
using Xunit;
using yxMobile;
using zq3d;

namespace ClientTests;

public sealed class SharedOperationTests : IDisposable
{
    /// <summary>
    /// A table left here would break the check that messages are empty while none is loaded.
    /// </summary>
    public void Dispose() => InstanceManager.getInstance().setInstance(null, INSTANCEID.GAME_MESSAGE_DATA);

    [Fact]
    public void Sorting_keeps_its_order_of_equal_keys()
    {
        Util.QSData[] data = [.. new[] { 3, 1, 3, 1, 2 }.Select(static (key, i) => new Util.QSData(key, i))];
        Util.quickSort(data, true);
        // The order of equal keys is not the order of input: of the two 1s, index 3 comes before
        // index 1. The test pins this exact result, so another sorting algorithm, even a stable
        // one, would fail.
        Assert.Equal("1:3 1:1 2:4 3:0 3:2", string.Join(' ', data.Select(static d => $"{d.m_sort}:{d.m_param}")));
        Util.quickSort(data, false);
        Assert.Equal([3, 3, 2, 1, 1], data.Select(static d => d.m_sort));
        int[] values = [5, 4, 3, 2, 1];
        // Both bounds are inclusive: places 1 to 3 are sorted, the 5 and the 1 outside stay.
        Util.quickSort(values, 1, 3, true);
        Assert.Equal([5, 2, 3, 4, 1], values);
    }

    [Fact]
    public void Bits_and_chances()
    {
        // Only a value with exactly one bit set has an index; 0 and 3 give -1.
        Assert.Equal((0, 31, -1, -1), (Util.getBitIndex(1), Util.getBitIndex(int.MinValue), Util.getBitIndex(0), Util.getBitIndex(3)));
        // Draws from 1 to 2, both included. With 200 draws, missing one of them by chance is
        // practically impossible.
        Assert.Equal([1, 2], Enumerable.Range(0, 200).Select(static _ => Util.nextRnd(2, true, false)).Distinct().Order());
        // The first is within 0.1 of its aim and jumps onto it. The second goes half of the
        // remaining 8, from 2 to 6. The third would reach 20 at rate 2 and is held at 10.
        Assert.Equal((10f, 6f, 10f),
            (Utilzq3d.calcAimByRate(9.95f, 10, 0.1f, 0.5f), Utilzq3d.calcAimByRate(2, 10, 0.1f, 0.5f), Utilzq3d.calcAimByRate(0, 10, 0.1f, 2)));
        // Adding 2^32 to the seed changes nothing in the first number drawn.
        Assert.Equal(new wrap.Random(5).nextInt(), new wrap.Random(5 + (1L << 32)).nextInt());
    }

    /// <summary>
    /// Expected pieces read as colour, colon, text or # with the line's number, and | for a line
    /// break. A colour change ends a piece without a break, and six digits gain FF as alpha. Raw
    /// line ends vanish. An incomplete colour code stays as text without its first @. Empty text
    /// gives null.
    /// </summary>
    [Theory]
    [InlineData("a@nb", "0:a| 0:b|")]
    [InlineData("@cFF0000x\r\ny", "FFFF0000:xy|")]
    [InlineData("a@c00ff00b@n@nc", "0:a FF00FF00:b| FF00FF00:| FF00FF00:c|")]
    [InlineData("@l@l@cFF0000@l", "0:#0| 0:#1| FFFF0000:#2|")]
    [InlineData("@c12@x@", "0:c12@x@|")]
    [InlineData("", "none")]
    [InlineData("@n@n@n@n@n@n@n@n@n", "0:| 0:| 0:| 0:| 0:| 0:| 0:| 0:|")]
    public void Quest_texts_are_cut_into_pieces_of_one_colour(string text, string expected)
    {
        // At most eight pieces come back, so the nine breaks in the last case are cut off there.
        Util.TextFormat[]? pieces = Util.QuestDetailConvertFormattedTextEx(text, 8);
        string told = string.Join(' ', (pieces ?? []).Select(static p => $"{p.m_fonrColor:X}:{(p.m_line ? "#" + p.m_dec : p.m_str)}{(p.m_break ? "|" : "")}"));
        Assert.Equal(expected, pieces is null ? "none" : told);
    }

    [Fact]
    public void Delayed_calls_come_in_time_and_a_failing_one_comes_once()
    {
        var manager = new DelayProcessManager();
        var calls = new Calls(manager);
        manager.add("a", 0.5f, calls, 1);
        manager.add("b", 0.3f, calls, 2);
        manager.proceed(0.2f);
        manager.proceed(0.2f);
        // After 0.4 seconds b (0.3) is due. Its callback adds c with 0.1, which still runs within
        // the same proceed call; a has 0.1 left.
        Assert.Equal("b2 c3 ", calls.Told);
        // The exception leaves proceed, but a is already taken out, so the long step below does
        // not call it again.
        Assert.Throws<InvalidOperationException>(() => manager.proceed(0.2f));
        manager.proceed(9);
        Assert.Equal("b2 c3 a1 ", calls.Told);
    }

    [Fact]
    public void Messages_are_found_by_number_and_label()
    {
        Assert.Equal(("", "def", false), (Util.getGameMessage(1), Util.getGameMessageFromLabel("x", "def"), Util.isEnableGameMessage()));
        var table = new CGameMessageData();
        byte[] good = MessageTable.Of((17, "MES_ERROR", "a,b"), (186, "", "つながりません"));
        // In order: no file, one byte short, one byte too many, a huge and a negative leading
        // number, a number used twice, a label used twice.
        byte[]?[] damaged =
        [
            null, good[..^1], [.. good, 0], [0x7F, 0xFF, 0xFF, 0xFF, .. good[4..]], [0xFF, 0xFF, 0xFF, 0xFF],
            MessageTable.Of((17, "", "a"), (17, "", "b")), MessageTable.Of((17, "A", "a"), (18, "A", "b")),
        ];
        // A refused file leaves the table empty, and the same object can still take a good one
        // afterwards.
        Assert.All(damaged, file => Assert.Equal((false, ""), (table.Setup(file), table.GetGameMessageBufferFromIndex(17))));
        Assert.True(table.Setup(good));
        InstanceManager.getInstance().setInstance(table, INSTANCEID.GAME_MESSAGE_DATA);
        Assert.Equal(("つながりません", "a,b", "", "def"),
            (Util.getGameMessage(186), Util.getGameMessageFromLabel("MES_ERROR"), Util.getGameMessage(5), Util.getGameMessageFromLabel("y", "def")));
        // An instance fetched under the wrong type raises an exception and does not come back as
        // null.
        Assert.Throws<InvalidCastException>(() => InstanceManager.getInstance().getInstance<GameDataSet>(INSTANCEID.GAME_MESSAGE_DATA));
    }

    [Fact]
    public void The_log_keeps_its_latest_lines_for_the_game()
    {
        // The setter returns the former level, which is put back below.
        int level = Utilzq3d.setLogLevel(Utilzq3d.LOG_INFO);
        BootOption.setDebugDispViewMode(true);
        for (int i = 0; i < 150; i++)
        {
            Utilzq3d.log(Utilzq3d.LOG_INFO, Utilzq3d.LOG_USER_NORMAL, $"{i}");
            Utilzq3d.log(Utilzq3d.LOG_INFO, Utilzq3d.LOG_USER_SOUND, "of someone else");
            Utilzq3d.log(Utilzq3d.LOG_DEBUG, Utilzq3d.LOG_USER_NORMAL, "too low");
        }
        BootOption.setDebugDispViewMode(false);
        Utilzq3d.setLogLevel(level);
        List<string> lines = [];
        // getLogStr takes out the oldest line and returns null when none is left.
        while (Utilzq3d.getLogStr() is { } line)
        {
            lines.Add(line);
        }
        // 101 lines are kept, so of 0 to 149 the first 49 are gone. Lines for the sound user and
        // lines below the level are not among them.
        Assert.Equal((101, "##info:49", "##info:149"), (lines.Count, lines[0], lines[^1]));
    }

    private sealed class Calls(DelayProcessManager manager) : IDelayProcessObserver
    {
        public string Told = "";

        public void delayProceed(object? obj, int id)
        {
            Told += $"{obj}{id} ";
            if (id == 2)
            {
                // Adds to the manager while it is going through its calls.
                manager.add("c", 0.1f, this, 3);
            }
            if (id == 1)
            {
                throw new InvalidOperationException();
            }
        }
    }
}
