/*
 * Writes an achievement list byte by byte, hands it to the window whole and then cut short, and
 * checks that the entries of the whole one remain.
 */
using Wire;
using Xunit;
using yxMobile;
using static yxMobile.CAchievementWindow;

namespace ClientTests;

public sealed class AchievementTests : IDisposable
{
    private readonly GameBench _bench = new();

    public void Dispose() => _bench.Dispose();

    [Fact]
    public void A_list_replaces_the_old_one_unless_it_is_damaged()
    {
        CAchievementWindow window = _bench.Game.m_achievementWindow;
        byte[] list = HandWritten.BytesOf(static to =>
        {
            to.U16(3);
            Write(to, 7, "a@nb", AchievementStatus.ACHIEVE);
            // An entry with id -1 consists of the id alone. It counts towards the 3 announced but
            // yields no achievement, so reading must go on with 8 right after it.
            to.I32(-1);
            Write(to, 8, "", AchievementStatus.ACTIVE);
        });
        window.recvAchievementList(new(list, 0, list.Length));
        // The missing byte belongs to entry 8. Were entries taken over while reading, 7 would now
        // stand alone.
        window.recvAchievementList(new(list, 0, list.Length - 1));
        Assert.Equal([7, 8], window.m_achievementDataList.Select(static one => one.m_achievementId));
        Assert.Equal(("t@n", "a\nb", 3), (window.m_achievementDataList[0].m_title, window.m_achievementDataList[0].m_description,
            window.m_achievementDataList[0].m_rewardItemList.Single().m_num));
    }

    private static void Write(ByteWriter to, int id, string about, AchievementStatus status) => to
        .I32(id).Text32("t@n").I32(1).Text32(about).Text32("").U16(1).Text32("Berry").U16(3).U16(0).U8((int)status).U16(5).U16(2);
}
