/*
 * Checks two tools for developers: the command that sets the menu level, and the inspector's
 * report about a target. The first test sends the command text through the client's action handler
 * and reads back the player's levels and those of the guidance. The second writes a report byte by
 * byte with ByteWriter, has TargetReport read it and compares the full description, then cuts the
 * bytes short. Block wraps fields in the length prefix the reader expects.
 */
using drawLib;
using gameMainParts;
using Wire;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>What developers type and what the server tells them.</summary>
public sealed class GameMasterTests : IDisposable
{
    private readonly GameBench _bench = new();

    public void Dispose() => _bench.Dispose();

    /// <param name="level">Of the character; 3, 3 is what it was.</param>
    /// <param name="seen">What guidance takes for the last one; 3, 3 is what it was.</param>
    [Theory]
    [InlineData("5", 5, 0, 4, 99999)]
    [InlineData("1:0", 1, 0, 0, 0)]
    [InlineData("4:2", 4, 2, 4, 1)]
    [InlineData("4:2:false", 4, 2, 3, 3)]
    [InlineData("9%3A7", 9, 0, 8, 99999)]
    [InlineData("0:100", 0, 100, 0, 0)]
    [InlineData("10:1", 3, 3, 3, 3)]
    [InlineData("", 3, 3, 3, 3)]
    public void AMenuLevelIsSetAndGuidanceBeginsBelowIt(string text, int level, int subLevel, int seen, int subSeen)
    {
        PlayerDataSet me = _bench.Game.m_myStatus;
        // 3 is a mark for "untouched": "10:1" and an empty text must leave it everywhere, and
        // "4:2:false" leaves it in the guidance.
        me.SetMenuLevel(3);
        me.SetMenuSubLevel(3);
        (MenuNavi.Level, MenuNavi.SubLevel) = (3, 3);
        Assert.False(new AttackKeepAndEffect().clientActionCommandNotifyEx(0x20100710, 1, 0, 0, 0, 0, 0, 0, "action_param_string=" + text, ""));
        // Guidance is put just below the new level: 4:2 gives 4:1, and 5:0 gives 4:99999, past the
        // sub levels of 4. Levels 0 and 1:0 both give 0:0.
        Assert.Equal((level, subLevel, seen, subSeen), (me.GetMenuLevel(), me.GetMenuSubLevel(), MenuNavi.Level, MenuNavi.SubLevel));
    }

    [Fact]
    public void TheInspectorReadsAnOldServersReportAndRefusesADamagedOne()
    {
        var message = new ByteWriter();
        // The report carries no field names, so the order of the writes here is the format. 16 and
        // 7 return as "Boar(16:7)".
        message.U8(0).I32(16).I32(7);
        Block(message, static target =>
        {
            target.Sz("Boar").I32(4).I64(1234).I64(5000).I32(0).I32(0).I32(1).I32(9).Sz("Mira");
            for (int place = 1; place <= 3; place++)
            {
                // Positions are sent in thousandths: 1500 reads as 1.50 and -250 as -0.25. The
                // three rounds give the present position, the goal and the move target.
                target.I32(place * 1500).I32(0).I32(-250).I32(place).I32(0).U8(1);
            }
            target.U8(1).U8(0).U8(1);
        });
        message.I32(1).U8(1);
        Block(message, static hate => hate.I32(1).I32(9).I32(30).Sz("Mira"));
        message.I32(1);
        // Rates are sent with 10000000 for one percent, so 5000000 reads as 0.5000% and the
        // 2500000 below as 0.2500%.
        Block(message, static part => part.I32(9).Sz("Mira").Sz("0009").I32(0).I64(30).I32(2).I64(5000000).I64(0).I64(10000000));
        Block(message, static drops => drops.I64(2500000));
        byte[] bytes = message.Written.ToArray();

        // Without a local character its position counts as zero, so the difference is the server's
        // position with its signs turned.
        string text = TargetReport.Read(new(bytes, 0, bytes.Length))!.Describe(null);
        Assert.Equal("""
            Boar(16:7) Lv.4
            HP:1234/5000 24.68% MP:0/0
            Target:Mira(1:9)
            NowPos:(1.50, 0.00, -0.25)c(1, 0) mf:1
            GoalPos:(3.00, 0.00, -0.25)c(2, 0) mf:1 gtf:1
            MoveTgt:(4.50, 0.00, -0.25) c(3, 0) mf:1 mtf:0 use
            LocalPos:(0.00, 0.00, 0.00) diff:(-1.50, 0.00, 0.25)
            LocalRot:0 SvRot:0 diff:0
            AveDropOreRate:0.2500% AveBonusRate:100
            HateNum:1 hateId:0
            1:30 Mira(1:9)

            DpsNum:0

            ContributeNum:1
            1:0.5000%/2 Mira(0009)(9) S;30 P:0 B:100 [0.0000-1.0000%] 100.00%

            """, text);
        // The last block takes 12 bytes with its length, so cutting 20 also damages the one before
        // it. The whole report is refused instead of being half read.
        Assert.Null(TargetReport.Read(new(bytes, 0, bytes.Length - 20)));
    }

    private static void Block(ByteWriter to, Action<ByteWriter> fields)
    {
        // The fields go to a writer of their own first, because their length has to stand in front
        // of them.
        var block = new ByteWriter();
        fields(block);
        to.I32(block.Written.Length).Bytes(block.Written.ToArray());
    }
}
