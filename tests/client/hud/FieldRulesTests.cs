/*
 * Checks the arithmetic behind text fitting, the guide arrow and character positions without
 * opening a scene. The text and arrow tests call static helpers with literal input and compare
 * what comes back. The character test holds state: it feeds packed reports into one
 * CharaPosManager, lets time pass with proceed and watches the monster entry that it fetched after
 * the first report.
 */
using Wire;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>The rules of the field display that need no screen.</summary>
public sealed class FieldRulesTests
{
    [Theory]
    [InlineData("short", 1)]
    [InlineData("あいうえおかきくけこさしす", 3)]
    [InlineData("defence rises by ten for a while", 4)]
    public void AnEffectTextIsPagedWithoutLosingALetter(string text, int count)
    {
        // At 20 a letter, a width of 100 takes five full-width letters, so the thirteen Japanese
        // ones need pages of 5, 5 and 3.
        string[] pages = BuffDetailsListItem.Paginate(text, width: 100, letterWidth: 20);
        Assert.Equal(count, pages.Length);
        // Spaces are left out of the comparison because a page break may fall on one; the letters
        // must survive in order.
        Assert.Equal(text.Replace(" ", ""), string.Concat(pages).Replace(" ", ""));
        Assert.All(pages, static page => Assert.InRange(drawLib.Font.getBBoxWidth(page, 20), 1, 100));
    }

    /// <summary>
    /// Eight full-width letters measure 128, 16 each; a ninth cuts the name to eight letters and
    /// two dots at 144. The compact face stays 50 wide and keeps seven letters.
    /// </summary>
    [Theory]
    [InlineData("Chat", true, "Chat", 50)]
    [InlineData("abcdefghijklm", false, "abcdefghijklm", 120)]
    [InlineData("あいうえおかきく", false, "あいうえおかきく", 128)]
    [InlineData("あいうえおかきくけ", false, "あいうえおかきく..", 144)]
    [InlineData("あいうえおかきくけこ", false, "あいうえおかきく..", 144)]
    [InlineData("あいうえおかきくけこ", true, "あいうえおかき..", 50)]
    public void TheChatTargetIsCutAndScaledToItsFace(string name, bool compact, string text, int width) =>
        Assert.Equal((text, width), gameMainParts.CMainUI.FitChatTarget(name, compact));

    /// <summary>
    /// Wide angles close by an eighth per step (80 gives 10, 160 gives 20), 12 degrees moves 2
    /// rather than 1.5, and 5 is covered at once.
    /// </summary>
    [Theory]
    [InlineData(5, 5)]
    [InlineData(12, 2)]
    [InlineData(-80, -10)]
    [InlineData(160, 20)]
    public void TheGuideArrowSwingsTowardsANewPoint(float off, float turned)
    {
        Vector3 aim = Vector3.Transform(new Vector3(0, 0, 300), Matrix4x4.CreateRotationY(float.DegreesToRadians(off)));
        Vector3 now = TrackingArrowManager.interpolate(aim, Vector3.UnitZ, Vector3.Zero, speed: 1 / 30f);
        Assert.Equal(turned, float.RadiansToDegrees(MathF.Atan2(now.X, now.Z)), 0.05);
        Assert.Equal(300, now.Length(), 0.05);
    }

    /// <summary>The way comes down along a wall on the right and turns around its end, in the cell from (0, 0) to (200, -200).</summary>
    [Theory]
    [InlineData(170, 20)]
    [InlineData(30, 150)]
    [InlineData(100, 900)]
    public void TheGuideArrowNeverPointsAwayFromWhereTheWayGoesOn(float x, float z)
    {
        // From x = 170 the turn at x = 100 already lies behind, so aiming at the turn itself would
        // point backwards and fail the range below.
        Vector3 aim = TrackingArrowManager.roundTurn(new(x, 0, z), turn: new(100, 0, -100), after: new(700, 0, -100));
        Assert.InRange(aim.X, x, 200);
        Assert.Equal(-100, aim.Z);
    }

    [Fact]
    public void ReportedCharactersGlideAndAReportReplacesOnlyItsLists()
    {
        const int Monsters = 1, PlayersAndPeople = 0;
        var places = new CharaPosManager();
        Report(PlayersAndPeople, count: 1, group: 1, z: 1000);
        Report(Monsters, count: 1, group: 16, z: 1000);
        places.deadChara(16, 7);
        CharaPosManager.CharaPosData monster = Assert.Single(places.getCharaPosList(CharaPosManager.CHARAPOS_LIST_IDX_MONSTER)!);
        Assert.Equal(CharaPosManager.DeadFlag, monster.m_flags);

        Report(Monsters, count: 1, group: 16, z: 1200);
        // The count promises far more entries than the body holds; the monster must keep gliding
        // to 1200 instead of taking z = 0.
        Report(Monsters, count: int.MaxValue, group: 16, z: 0);
        places.proceed(1);
        Assert.Equal((1100, 0), (monster.m_nowPos.m_value.Z, monster.m_flags));
        // The first second covered 100 of the 200 units. At that pace 0.995 seconds would end at
        // 1199.5, yet the monster must stand exactly on 1200 with no speed left.
        places.proceed(0.995f);
        Assert.Equal((1200, 0), (monster.m_nowPos.m_value.Z, monster.m_speed));
        Assert.Single(places.getCharaPosList(CharaPosManager.CHARAPOS_LIST_IDX_PC)!);

        void Report(int kind, int count, int group, int z)
        {
            var body = new ByteWriter();
            body.I32(kind).I32(2500).I32(count).U8(group).I32(7).U16(1000).U16(z).I32(0);
            byte[] bytes = body.Written.ToArray();
            places.renewCharaPosList(bytes, bytes.Length);
        }
    }
}
