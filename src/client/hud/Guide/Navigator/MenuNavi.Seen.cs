namespace drawLib;

public sealed partial class MenuNavi
{
    /// <summary>The message ids with which the server is told that a guidance was seen.</summary>
    public enum Seen
    {
        Menu = 100001,
        Minimap = 100002,
        SkillButton = 100003,
        AutoRunButton = 100004,
        AdventureNote = 100005,
        BookSeel = 100006,
        BookMystery = 100007,
        Party = 100008,
        ItemGuide = 100009,
        MonsterGuide = 100010,
        FriendsPower = 100013,
        Quest = 100014,
        NewSkill = 100015,
        RaidBoss = 100016,
        DefensiveWar = 100017,
        ResultWin = 100019,
        ResultDraw = 100020,
        ResultLose = 100021,
    }
}
