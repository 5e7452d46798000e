/*
 * Describes one member of a recruitment as the server last told it: who it is, its values, its
 * looks and equipment, and how far it is with departing. RecruitDetailInfo.Read calls Read once
 * for each member and passes its own message version on. The fields carry no marks in the message,
 * so the order of the reads is the format, and a read too many or too few shifts the rest of this
 * member and the members after it.
 */
using static orvParty.PartyRecruitManager;

namespace orvParty;

/// <summary>A member of a recruitment.</summary>
public sealed class PartyRecruitMemberDataSet
{
    public int m_characterId;
    public string m_name = "";
    public string m_nameId = "";
    public int m_classId;
    public int m_level;
    public int m_zoneId;
    public string m_zoneName = "";
    public int m_posX;
    public int m_posZ;
    public int m_maxHP;
    public int m_maxMP;
    public int m_paramATK;
    public int m_paramDEF;
    public int m_paramMATK;
    public int m_paramGUARD;
    public string m_title = "";
    public int m_modelId;

    /// <summary>Percent.</summary>
    public int m_modelScale;

    public int m_faceNo;
    public int m_hairType;
    public int m_hairColor;

    /// <summary>Never sent.</summary>
    public Colour m_skinBaseColor, m_skinShadowColor;

    public ORVPlayerCharacter.EquipItemInfo[] m_equipParams = [];
    /// <summary>
    /// This and the flags below are true only when the message holds exactly 1.
    /// </summary>
    public bool m_ready;
    public bool m_enableWarp;
    public bool m_warped;

    /// <summary>False between two zones.</summary>
    public bool m_onmap;

    /// <summary>The others are to know the zone only.</summary>
    public bool m_hidePos;

    public QuestState m_questState;
    public string m_platformAccountId = "";
    public string m_platformViewId = "";

    /// <summary>
    /// Later versions only add to the end, so the checks below build on each other. Version 3, for
    /// example, reads the blocks for 2 and 3, while m_hidePos stays false and the two platform ids
    /// stay empty.
    /// </summary>
    internal static PartyRecruitMemberDataSet Read(BinaryAdapter body, int version)
    {
        var member = new PartyRecruitMemberDataSet();
        member.m_characterId = body.readInt32();
        member.m_name = body.readString8S();
        member.m_nameId = body.readString8S();
        member.m_classId = body.readInt8();
        member.m_level = body.readInt8();
        member.m_zoneId = body.readInt32();
        member.m_zoneName = body.readString8S();
        member.m_maxHP = body.readInt16();
        member.m_maxMP = body.readInt16();
        member.m_paramATK = body.readInt16();
        member.m_paramDEF = body.readInt16();
        member.m_paramMATK = body.readInt16();
        member.m_paramGUARD = body.readInt16();
        member.m_title = body.readString8S();
        member.m_modelId = body.readInt32();
        member.m_modelScale = body.readInt16();
        member.m_faceNo = body.readInt16();
        member.m_hairType = body.readInt16();
        member.m_hairColor = body.readInt16();
        // The count is read first, as the argument, and then the items. A null list becomes an
        // empty one, so m_equipParams is not null after reading.
        member.m_equipParams = body.ReadList(body.readInt8(), ReadEquipment) ?? [];
        member.m_ready = body.readInt8() == 1;
        if (version >= 2)
        {
            member.m_enableWarp = body.readInt8() == 1;
        }
        if (version >= 3)
        {
            member.m_warped = body.readInt8() == 1;
            // The cast checks nothing: a number that QuestState does not name is kept as it is.
            member.m_questState = (QuestState)body.readInt8();
            member.m_onmap = body.readInt8() == 1;
            member.m_posX = body.readInt32();
            member.m_posZ = body.readInt32();
        }
        if (version >= 4)
        {
            member.m_hidePos = body.readInt8() == 1;
        }
        if (version >= 5)
        {
            member.m_platformAccountId = body.readString8S();
            member.m_platformViewId = body.readString8S();
        }
        return member;
    }

    /// <summary>
    /// Takes four 16-bit numbers for each item. The head flag is a constant set between them and
    /// takes nothing from the message.
    /// </summary>
    private static ORVPlayerCharacter.EquipItemInfo ReadEquipment(BinaryAdapter body)
    {
        var item = new ORVPlayerCharacter.EquipItemInfo();
        item.m_attachId = body.readInt16();
        item.m_modelId = body.readInt16();
        item.m_headFlag = ORVPlayerCharacter.HEADFLAG_MODELINFO; // the message has none
        item.m_texId = body.readInt16();
        item.m_weaponType = body.readInt16();
        return item;
    }
}
