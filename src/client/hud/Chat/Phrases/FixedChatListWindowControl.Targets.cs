/*
 * Collects the characters that a phrase can name, grouped by target category. LoadTargetList runs
 * from Init and again whenever SetMode enters TARGET, so the lists show who is there at that
 * moment. Categories() then reads m_tgtDataList: an empty list greys its category, and a missing
 * one means that nobody is named.
 */
namespace yxMobile;

/// <summary>Whom a phrase can name.</summary>
public sealed partial class FixedChatListWindowControl
{
    private const int Players = 1, PartyMembers = 2, Monsters = 3, People = 4, Nobody = 5;

    /// <summary>The name of each target category is this message plus its id.</summary>
    private const int TARGET_CATALOG = 2161;

    /// <summary>
    /// Range takes a start and a count, so (1, 5) gives the ids 1 to 5, named by messages 2162 to
    /// 2166.
    /// </summary>
    private readonly List<CategoryData> m_TargetCategoryList =
        [.. Enumerable.Range(Players, Nobody).Select(static id => new CategoryData(id, Util.getGameMessage(TARGET_CATALOG + id)))];

    /// <summary>By target category; "nobody" has no list.</summary>
    private readonly Dictionary<int, List<TargetData>> m_tgtDataList = [];

    private bool m_PartyUse;

    private static List<TargetData> Around(int group)
    {
        // Of several characters with the same cleaned name only the first is kept, so three
        // monsters of one name make one row.
        return
        [
            .. Enumerable.Range(0, Objects.getCharaListNum()).Select(i => Objects.getCharaByIndex(i)!)
                .Where(one => one.m_characterGroupId == group)
                .Select(one => new TargetData(group, one.m_characterId, ChatText.OneLine(one.m_name, ChatText.LongestName)))
                .DistinctBy(static target => target.m_name),
        ];
    }

    private void LoadTargetList()
    {
        m_PartyUse = Game.availablePartyMemberIdList && Game.m_partyMemberInfo is not null;
        m_tgtDataList[Players] = Around(GameDataSet.OBJECT_GROUP_PC);
        m_tgtDataList[Monsters] = Around(GameDataSet.OBJECT_GROUP_MONSTER);
        m_tgtDataList[People] = Around(GameDataSet.OBJECT_GROUP_NPC);
        m_tgtDataList[PartyMembers] =
        [
            .. (Game.m_partyMemberInfo ?? []).Take(Game.partyMemberIdListNum)
                .Where(member => member.m_nCharacterID != Game.m_myCharacterId)
                .Select(static member => new TargetData(
                    GameDataSet.OBJECT_GROUP_PC, member.m_nCharacterID, ChatText.OneLine(member.GetName(), ChatText.LongestName))),
        ];
        m_ButtonParty.SetShown(m_PartyUse);
    }
}
