/*
 * Turns a received event id into one guide entry: the switch picks a registering method of
 * m_menuNavi, which is then called with the text under "message" in exList, or with an empty text
 * when there is none. An id without an arm, such as PEP_EFFECT, does nothing.
 */
namespace yxMobile;

/// <summary>Something happens to the player for the first time, and the guide explains it.</summary>
public sealed partial class GameDataSet
{
    /// <summary>
    /// Numbered apart from the NOTICE_EVENT_ID constants: 0x2001 is a registered item here but a
    /// dropped item there, so an id must not pass from one handler to the other.
    /// </summary>
    public enum FirstNotice
    {
        BOOK_FLAG_GET = 0x1001,
        BOOK_PAGE_COMPLETE = 0x1002,
        ITEM_COLLECT_REGIST = 0x2001,
        INVITED_PARTY = 0x3001,
        SKILL_RANK_UP = 0x4001,
        MONSTER_COLLECT_REGIST = 0x5001,
        PEP_EFFECT = 0x6001,
        FRIENDS_POWER = 0x7001,
    }

    public void recvFirstNoticeEventNotify(int eventId, Dictionary<string, string> exList, string exParam)
    {
        MenuNavi guide = m_gameMenu.m_menuNavi;
        Action<string>? explain = (FirstNotice)eventId switch
        {
            FirstNotice.BOOK_FLAG_GET => guide.registerBookSeelNavi,
            FirstNotice.BOOK_PAGE_COMPLETE => guide.registerBookMysteryNavi,
            FirstNotice.ITEM_COLLECT_REGIST => guide.registerItemGuideNavi,
            FirstNotice.INVITED_PARTY => guide.registerPartyNavi,
            FirstNotice.SKILL_RANK_UP when m_enableSkillTree => _ => guide.registerSkillRankNavi(),
            FirstNotice.MONSTER_COLLECT_REGIST => guide.registerMonsterGuideNavi,
            FirstNotice.FRIENDS_POWER => guide.registerFriendsPowerNavi,
            _ => null,
        };
        explain?.Invoke(exList.GetValueOrDefault("message", ""));
    }
}
