/*
 * Handles notices: recvNoticeEventNotify picks a case by event id and turns the text values in
 * exList into effects, log lines, system messages and guide entries. The helpers below it read
 * those values through NumberIn, which tells a missing number from an unreadable one. State kept
 * between calls is the last completed page, which openNoticeBookPageComplete looks up, and the
 * monster counts of the map. setMyMapCollectMonsterNum sets those counts as a pair, while
 * NoticeMonster later changes only the number left.
 */
namespace yxMobile;

/// <summary>Notices of what the player has found, learned and completed. One whose numbers cannot be read ends there.</summary>
public sealed partial class GameDataSet
{
    public const int NOTICE_EVENT_ID_BOOK_FLAG_GET = 0x1001;
    public const int NOTICE_EVENT_ID_BOOK_PAGE_COMPLETE = 0x1002;
    public const int NOTICE_EVENT_ID_BOOK_CHAPTER_COMPLETE = 0x1003;
    public const int NOTICE_EVENT_ID_ITEM_DROP_GET = 0x2001;
    public const int NOTICE_EVENT_ID_ITEM_COLLECT_REGIST = 0x2002;
    public const int NOTICE_EVENT_ID_MONEY_DROP_GET = 0x3001;
    public const int NOTICE_EVENT_ID_SKILL_LEARN = 0x4001;
    public const int NOTICE_EVENT_ID_QUEST_COMPLETE = 0x5001;
    public const int NOTICE_EVENT_ID_QUEST_COMPLETE_SATISFY = 0x5002;
    public const int NOTICE_EVENT_ID_QUEST_NAVI = 0x5003;
    public const int NOTICE_EVENT_ID_MONSTER_COLLECT_REGIST = 0x6002;
    public const int NOTICE_EVENT_ID_MINIMAP_MASK_COMPLETE = 0x7001;
    public const int NOTICE_EVENT_ID_MAP_FIRST_IN = 0x7002;
    public const int NOTICE_EVENT_ID_EQUIP_ITEM_LEVEL_UP = 0x8001;

    /// <summary>A treasure box appears, and its effect.</summary>
    public const int NOTICE_EVENT_ID_TRESURE_BOX_POP = 0x9001;
    public const int NOTICE_EVENT_ID_TRESURE_BOX_EFFECT = 0x9002;
    public const int NOTICE_EVENT_ID_GACHA_POINT_GET = 0xA000;
    public const int NOTICE_EVENT_ID_ACHIEVEMENT_EFFECT = 0xB000;
    public const int NOTICE_EVENT_ID_BATTLE_SCORE = 0xC000;

    /// <summary>Of the page that was completed last.</summary>
    private int m_lastCompletePageId;

    /// <summary>Monsters of this map: still to find, and all; -1 for none.</summary>
    public int m_myMapLeftCollectMonsterNum { get; private set; } = -1;
    /// <summary>
    /// NoticeMonster does not write this one, so once a map is completed it can still hold the
    /// total while the left count is already -1.
    /// </summary>
    public int m_myMapCollectMonsterNum { get; private set; } = -1;

    /// <summary>How many of how many are left; -1 for both when there is nothing to collect.</summary>
    public void setMyMapCollectMonsterNum(int left, int all) =>
        (m_myMapLeftCollectMonsterNum, m_myMapCollectMonsterNum) = all < 1 || all < left ? (-1, -1) : (left, all);

    /// <summary>Registered since the character was chosen.</summary>
    private int m_updateCollectCount_Monster;

    /// <summary>
    /// Reads two 16-bit numbers, items first and then monsters, and adds them to the running
    /// counts. They are increments: a count of 4 and a body holding 2 give 6, so handling the same
    /// body twice counts it twice.
    /// </summary>
    public void recvUpdateCollectDataFromByte(byte[] bytes, int length)
    {
        var body = new BinaryAdapter(bytes, 0, length);
        m_updateCollectCount_Item += body.readInt16();
        m_updateCollectCount_Monster += body.readInt16();
    }

    /// <param name="exList">The values in <paramref name="exParam"/>, by name.</param>
    public void recvNoticeEventNotify(int eventId, long param, Dictionary<string, string> exList, string exParam)
    {
        // Keeps the low 32 bits and does not throw on a larger value: 0x100000005 becomes 5. The
        // cases use the result as a page, skill or quest id.
        int id = unchecked((int)param);
        // An id without a case, such as NOTICE_EVENT_ID_MONEY_DROP_GET, has no effect, and neither
        // has one whose "when" condition fails.
        switch (eventId)
        {
            case NOTICE_EVENT_ID_BOOK_FLAG_GET:
                m_AdventureNotifier.notifyBookGet(EffectText(exList));
                // A reload that was already asked for stays asked for. MonsterCounts is null only
                // when a value is present but unreadable, so a notice that carries no counts at
                // all also asks for a reload.
                m_adventureNoteWindow.setReload(m_adventureNoteWindow.isReload() | (MonsterCounts(exList) is not null));
                break;
            case NOTICE_EVENT_ID_BOOK_PAGE_COMPLETE:
                // Must be set before the next call, which takes no argument and finds the page
                // through this field.
                m_lastCompletePageId = id;
                openNoticeBookPageComplete();
                setReloadAdventureNote();
                break;
            case NOTICE_EVENT_ID_ITEM_DROP_GET:
                NoticeDrop(exList);
                break;
            case NOTICE_EVENT_ID_ITEM_COLLECT_REGIST when exList.GetValueOrDefault("itemName") is { Length: > 0 } name:
                m_AdventureNotifier.notifyRegistItem(EffectText(exList));
                addSystemMessage(Texts.ITEM_REGISTERED.Replace("<ITEM_NAME>", name));
                break;
            case NOTICE_EVENT_ID_SKILL_LEARN:
                NoticeSkill(id);
                break;
            case NOTICE_EVENT_ID_QUEST_COMPLETE:
                setReloadAdventureNote();
                m_AdventureNotifier.notifyQuestClearSet();
                break;
            case NOTICE_EVENT_ID_QUEST_COMPLETE_SATISFY:
                m_AdventureNotifier.notifyQuestTargetSet(EffectText(exList));
                // A quest already active as satisfied or complete is not set again, but the notice
                // above goes out either way.
                if (!m_adventureNoteWindow.isActiveSatisfy(id) && !m_adventureNoteWindow.isActiveComplete(id))
                {
                    m_adventureNoteWindow.setActiveSatisfy(id);
                }
                break;
            case NOTICE_EVENT_ID_QUEST_NAVI when !isTutorialZone() && Options.getAdventureNoteNotice():
                m_gameMenu.m_menuNavi.registerQuestNavi(QuestGuidanceDelay, skip_icon_anim: false);
                break;
            case NOTICE_EVENT_ID_MONSTER_COLLECT_REGIST when exList.GetValueOrDefault("monsterName") is { Length: > 0 } name:
                NoticeMonster(name, exList);
                break;
            case NOTICE_EVENT_ID_TRESURE_BOX_EFFECT:
                NoticeTreasureBox(exList);
                break;
            case NOTICE_EVENT_ID_GACHA_POINT_GET:
                m_MainUI.addItemLogList(Texts.GACHA_JEWEL_GOT, ItemDataSet.RareNameId.SuperRare, isTreasureBox: false, extraEffect: 1);
                m_gameMenu.m_menuNavi.registerGachaJewelGet();
                break;
            case NOTICE_EVENT_ID_ACHIEVEMENT_EFFECT:
                string achieved = Texts.ACHIEVEMENT_EFFECT_GOT + (exParam.Length > 0 ? ":" + exParam : "");
                m_MainUI.addItemLogList(achieved, itemRareNameId: 0, isTreasureBox: false, extraEffect: 2);
                break;
        }
    }

    /// <summary>Says from whom something came.</summary>
    /// <param name="type">2: the player beat the monster. 3: another player did.</param>
    /// <returns>Null when there is nothing to say.</returns>
    public static string? makeEffectStr(int type, string lootName, string monsterName) => type switch
    {
        _ when monsterName.Length == 0 => null,
        2 => Texts.ITEM_FROM_MONSTER.Replace("<MONSTER_NAME>", monsterName),
        3 when lootName.Length > 0 =>
            Texts.ITEM_FROM_PLAYERS_MONSTER.Replace("<PLAYER_NAME>", lootName).Replace("<MONSTER_NAME>", monsterName),
        _ => null,
    };

    public void openNoticeBookPageComplete()
    {
        // When the book finds no event for the page, the method ends before touching the window,
        // so an open book stays open.
        if (!m_BookWindow.searchPageCompleteEvent(m_lastCompletePageId))
        {
            return;
        }
        if (m_BookWindow.m_openFlag)
        {
            m_BookWindow.closeLayer();
        }
        m_AdventureNotifier.notifyBookComplete();
    }

    /// <summary>
    /// A missing or unreadable lootType becomes 0, for which makeEffectStr returns null. The
    /// monsterName argument stands in only when lootMonsterName is missing; a lootMonsterName that
    /// is present but empty stays empty and also gives null.
    /// </summary>
    private static string? EffectText(Dictionary<string, string> values, string monsterName = "") => makeEffectStr(
        NumberIn(values, "lootType") ?? 0, values.GetValueOrDefault("lootName", ""), values.GetValueOrDefault("lootMonsterName", monsterName));

    /// <summary>
    /// The pattern matches only when all three values are numbers. Missing ones count as 0, so an
    /// empty dictionary gives (0, 0, false) and not null, while leftNum "x" gives null. Only a
    /// mapComplete of exactly 1 means complete.
    /// </summary>
    private static (int Left, int Total, bool Complete)? MonsterCounts(Dictionary<string, string> values) =>
        (NumberIn(values, "leftNum"), NumberIn(values, "mapMonsterNum"), NumberIn(values, "mapComplete")) is (int left, int total, int complete)
            ? (left, total, complete == 1)
            : null;

    private void NoticeDrop(Dictionary<string, string> values)
    {
        // The category has to be there: missing gives -1 and unreadable gives null, and both stop
        // the notice. A missing itemRare is accepted as 0, and only an unreadable one stops it.
        // Nothing is listed without a name or in the tutorial zone.
        if (NumberIn(values, "itemCategory", whenMissing: -1) is not (null or -1) && NumberIn(values, "itemRare") is { } rarity
            && values.GetValueOrDefault("itemName") is { Length: > 0 } name && !isTutorialZone())
        {
            string line = Texts.ITEM_GOT.Replace("<ITEM_NAME>", name);
            m_MainUI.addItemLogList(line, (ItemDataSet.RareNameId)rarity, isTreasureBox: values.GetValueOrDefault("sid") == "3", extraEffect: 0);
            m_oreSearchingWindow.noticeFind(line); // the list waits until no window is open
        }
    }

    /// <summary>
    /// The skill is offered to the shortcuts in both cases. In the tutorial zone the shortcuts are
    /// then saved at once and no guide entry is made; elsewhere the guide entry is made and nothing
    /// is saved here.
    /// </summary>
    private void NoticeSkill(int skillId)
    {
        m_MainUI.m_shortcutManager2.setAutoShortcutSkill(skillId);
        if (isTutorialZone())
        {
            m_MainUI.m_shortcutManager2.save(saveServerMode: true);
        }
        else
        {
            m_gameMenu.m_menuNavi.registerNewSkill();
        }
    }

    private void NoticeMonster(string name, Dictionary<string, string> values)
    {
        addSystemMessage(Texts.MONSTER_REGISTERED.Replace("<MONSTER_NAME>", name));
        // The registration message above is sent whatever the counts say. Unreadable counts, or
        // none left without the complete flag, match neither case and add nothing more.
        switch (MonsterCounts(values))
        {
            // Tested first, so the complete flag wins even when leftNum is still above 0. The left
            // count then goes to -1, the same mark as for a map with nothing to collect.
            case { Complete: true }:
                m_myMapLeftCollectMonsterNum = -1;
                addSystemMessage(Texts.MONSTERS_ALL_REGISTERED);
                m_AdventureNotifier.notifyCompleteMonster(EffectText(values, name));
                break;
            // Only a positive number left is stored, so a notice without counts, read as 0, does
            // not overwrite the known value.
            case ( > 0 and int left, int total, _):
                m_myMapLeftCollectMonsterNum = left;
                // MIN is the number already found, not a lower limit: with 3 left of 10, NUM is 3,
                // MIN is 7 and MAX is 10.
                addSystemMessage(Texts.MONSTERS_REGISTERED
                    .Replace("<NUM>", $"{left}").Replace("<MIN>", $"{total - left}").Replace("<MAX>", $"{total}"));
                m_AdventureNotifier.notifyRegistMonster(EffectText(values, name));
                break;
        }
    }

    private static void NoticeTreasureBox(Dictionary<string, string> values)
    {
        // One unreadable value among the five drops the whole notice with a warning. A missing one
        // passes as 0, so a notice without pos_y puts the box at y 0.
        if ((NumberIn(values, "cid"), NumberIn(values, "gid"), NumberIn(values, "pos_x"), NumberIn(values, "pos_y"), NumberIn(values, "pos_z"))
            is not (int cid, int gid, int x, int y, int z))
        {
            Log.Warning("The notice of a treasure box has a value that is no number.");
            return;
        }
        // Without a registered manager the request is silently dropped. The contents are optional:
        // flags count only when the text is exactly "1", and an equip or rank that is missing or
        // unreadable becomes 0.
        Services.Find<TreasureBoxManager>(INSTANCEID.TRESUREBOX_MANAGER)?.requestTreasureBox(cid, gid, x, y, z,
            item0_quest: values.GetValueOrDefault("i0") == "1",
            item1_equip: NumberIn(values, "i1_equip") ?? 0,
            item1_rank: NumberIn(values, "i1_rank") ?? 0,
            item2_money: values.GetValueOrDefault("i2") == "1",
            item3_use: values.GetValueOrDefault("i3") == "1");
    }
}
