namespace yxMobile;

/// <summary>The values of the party's members, which the server keeps up to date with coded images.</summary>
public sealed partial class GameDataSet
{
    /// <summary>In the order of the image; null without any.</summary>
    public PlayerDataSet[]? m_partyMemberInfo;

    /// <summary>The last image, which the next one is a change of. Null until the first arrives.</summary>
    private TbxTransBuf? m_partyStatusTransBuf;

    /// <summary>What the members' buffs do, by skill. Entries are never removed.</summary>
    public readonly Dictionary<int, PartyCommonBuffInfo> m_partyCommonBuffInfo = [];

    private PlayerDataSet[] PartyMembers => m_partyMemberIdS is null ? [] : m_partyMemberInfo ?? [];

    public void setMemberList(byte[] bytes, int length) => TakePartyImage(bytes, length, PartyStatusLayout.Version7);

    public void setMemberList8(byte[] bytes, int length) => TakePartyImage(bytes, length, PartyStatusLayout.Version8);

    public void setMemberList9(byte[] bytes, int length) => TakePartyImage(bytes, length, PartyStatusLayout.Version9);

    public void setMemberList10(byte[] bytes, int length) => TakePartyImage(bytes, length, PartyStatusLayout.Version10);

    public PlayerDataSet? getPartyMemberInfo(int characterId)
    {
        foreach (PlayerDataSet member in PartyMembers)
        {
            if (member.GetCharacterID() == characterId)
            {
                return member;
            }
        }
        return null;
    }

    /// <returns>The place among the other members, from 1; -1 for anybody else.</returns>
    public int getPartyMemberNo(int characterId)
    {
        int number = 0;
        foreach (PlayerDataSet member in PartyMembers)
        {
            if (member.GetCharacterID() != m_myCharacterId)
            {
                number++;
                if (member.GetCharacterID() == characterId)
                {
                    return number;
                }
            }
        }
        return -1;
    }

    /// <summary>How many others are alive in this zone.</summary>
    public int getCMTowerPartyMemberNum() =>
        PartyMembers.Count(member => member.GetCharacterID() != m_myCharacterId && member.m_nHP > 0 && member.zoneId == m_zoneId);

    [Spare]
    public bool isEnablePartyMemberBurstSkill(int index) => getPartyMemberElementalChargeMax(index) > ChargeStock;

    [Spare]
    public int getPartyMemberElementalChargeMax(int index) => Math.Max(PartyMemberAt(index)?.elementalChargeMax ?? 0, ChargeStock);

    public int getPartyMemberElementalChargeStockNum(int index) => Math.Max(PartyMemberAt(index)?.GetElementalCharge() ?? 0, 0) / ChargeStock;

    public string GetPartyBuffName(int skillId) => m_partyCommonBuffInfo.GetValueOrDefault(skillId)?.skillName ?? "";

    private PlayerDataSet? PartyMemberAt(int index) => GetPartyMemberCharacterID(index) != 0 ? PartyMembers.ElementAtOrDefault(index) : null;

    private void TakePartyImage(byte[] bytes, int length, PartyStatusLayout layout)
    {
        TbxTransBuf image = m_partyStatusTransBuf ??= new();
        image.set_data_id(TRANS_BUF_DATA_ID.TRANS_BUF_DATA_ID_PARTY_STATUS_NOTIFY);
        bool taken = image.validate() ? image.recv_modify(bytes, 0, length) >= 0 : image.recv_init(bytes, 0, length) == 0;
        if (!taken)
        {
            Requests.clientPartyStatusRequest();
            return;
        }
        m_partyMemberInfo = layout.ReadMembers(image);
        foreach (PartyCommonBuffInfo buff in m_partyMemberInfo is null ? [] : layout.ReadCommonBuffs(image))
        {
            m_partyCommonBuffInfo[buff.skillId] = buff;
        }
    }

    public sealed record PartyCommonBuffInfo(int skillId, string skillName, string skillExposion);
}
