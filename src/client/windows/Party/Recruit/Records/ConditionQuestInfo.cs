/*
 * Holds one quest that a party can be looked for, filled by Read in the order of the message;
 * ConditionData later finds it by m_questId.
 */
namespace orvParty;

public sealed class ConditionQuestInfo
{
    public int m_questId;
    public string m_questName = "";
    public int m_zoneId;
    public string m_zoneName = "";
    public int m_lvMin;
    public int m_lvMax;
    public bool m_warpEnable;

    internal static ConditionQuestInfo Read(BinaryAdapter body)
    {
        var quest = new ConditionQuestInfo();
        quest.m_questId = body.readInt32();
        quest.m_questName = body.readString8S();
        quest.m_zoneId = body.readInt32();
        quest.m_zoneName = body.readString8S();
        quest.m_lvMin = body.readInt8();
        quest.m_lvMax = body.readInt8();
        // Only 1 counts as true; other numbers give false.
        quest.m_warpEnable = body.readInt8() == 1;
        return quest;
    }
}
