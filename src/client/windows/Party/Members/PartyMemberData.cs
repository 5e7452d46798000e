namespace yxMobile;

/// <summary>A member of the party, as windows show it.</summary>
public sealed class PartyMemberData
{
    public int m_characterId;
    public string m_name = "", m_nameId = "", m_className = "";
    public int m_level;

    /// <summary>Present and most.</summary>
    public readonly int[] m_hp = new int[2], m_mp = new int[2];

    public int m_atk, m_def, m_magicAtk;
    public bool m_leader, m_onmap, m_hidePos;
    public int m_zoneId;
    public string m_zoneName = "";
    public int m_posX, m_posZ;
    public int m_modelId, m_modelScale, m_faceNo, m_hairType, m_hairColor;
    public Colour m_skinBaseColor, m_skinShadowColor;
    public ORVPlayerCharacter.EquipItemInfo[]? m_equipItems;
    public string m_platformViewId = "";

    internal static PartyMemberData Of(PlayerDataSet member)
    {
        var data = new PartyMemberData
        {
            m_characterId = member.GetCharacterID(),
            m_name = member.GetName(),
            m_nameId = member.GetNameId(),
            m_className = member.GetClassName(fullName: true),
            m_level = member.GetLevel(),
            m_atk = member.GetAttackPoint(),
            m_def = member.GetDefensePoint(),
            m_magicAtk = member.GetMATK(),
            m_leader = member.GetCharacterID() == Game.m_partyLeaderId,
            m_onmap = member.isOnMap,
            m_hidePos = member.isHidePos,
            m_zoneId = member.zoneId,
            m_zoneName = member.GetZoneName(),
            m_posX = member.GetPosX(),
            m_posZ = member.GetPosZ(),
            m_modelId = member.GetModelId(),
            m_modelScale = member.GetModelScale(),
            m_faceNo = member.GetFace(),
            m_hairType = member.GetHairType(),
            m_hairColor = member.GetHairColor(),
            m_skinBaseColor = member.GetSkinBaseColor(),
            m_skinShadowColor = member.GetSkinShadowColor(),
            m_equipItems = member.itemEquip is { } worn ? [.. worn.OfType<ItemDataSet>().Select(ToEquipment)] : null,
            m_platformViewId = member.GetPlatformViewId(),
        };
        (data.m_hp[0], data.m_hp[1]) = (member.m_nHP, member.GetMaxHP());
        (data.m_mp[0], data.m_mp[1]) = (member.m_nMana, member.GetMaxMana());
        return data;
    }

    private static ORVPlayerCharacter.EquipItemInfo ToEquipment(ItemDataSet item) => new()
    {
        m_attachId = item.nAttachId,
        m_modelId = item.nEquipDispModelId,
        m_headFlag = item.nEquipDispModelHeadFlag,
        m_texId = item.nEquipDispTextureId,
        m_weaponType = item.nWeaponType,
        m_equipType = item.nEquipType,
        m_ugcResourceName = item.stUgcResourceName,
    };
}
