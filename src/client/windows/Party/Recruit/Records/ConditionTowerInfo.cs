/*
 * Holds one tower that a party can be looked for, filled by Read in the order of the message;
 * ConditionData later finds it by m_towerId.
 */
namespace orvParty;

public sealed class ConditionTowerInfo
{
    public int m_towerId;
    public int m_recommendLevel;
    public int m_minLevel;
    public string m_name = "";
    public string m_explain = "";
    public int m_imageId;
    public bool m_cleared;
    public bool m_available;

    internal static ConditionTowerInfo Read(BinaryAdapter body)
    {
        var tower = new ConditionTowerInfo();
        tower.m_towerId = body.readInt32();
        tower.m_recommendLevel = body.readInt8();
        tower.m_minLevel = body.readInt8();
        tower.m_name = body.readString8S();
        // Uses the 16S reader, unlike the name; the wrong one would misread what follows.
        tower.m_explain = body.readString16S();
        tower.m_imageId = body.readInt32();
        tower.m_cleared = body.readInt8() == 1;
        tower.m_available = body.readInt8() == 1;
        return tower;
    }
}
