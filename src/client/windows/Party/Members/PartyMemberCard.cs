using static orvParty.PartyRecruitManager;

namespace yxMobile;

/// <summary>What a <see cref="PartyMemberElement"/> shows, whether it comes from the party or from a recruitment.</summary>
public sealed record PartyMemberCard
{
    public required int CharacterId { get; init; }
    public required string Name { get; init; }
    public required string NameId { get; init; }
    public required string PlatformViewId { get; init; }
    public required string ClassName { get; init; }

    /// <summary>Where the member is.</summary>
    public required string Place { get; init; }

    public required int Level { get; init; }
    public required int Hp { get; init; }
    public required int Mp { get; init; }
    public required int Attack { get; init; }
    public required int Defence { get; init; }
    public required int MagicAttack { get; init; }
    public required bool IsLeader { get; init; }
    public bool IsReady { get; init; }
    public bool EnablesWarp { get; init; }
    public bool IsWarped { get; init; }
    public required int ModelId { get; init; }
    public required int ModelScale { get; init; }
    public required int Face { get; init; }
    public required int HairType { get; init; }
    public required int HairColour { get; init; }
    public required Colour Skin { get; init; }
    public required Colour SkinShadow { get; init; }

    /// <summary>Null or empty for bare.</summary>
    public required ORVPlayerCharacter.EquipItemInfo[]? Equipment { get; init; }

    /// <param name="zoneId">Where the player is.</param>
    public static PartyMemberCard Of(PartyMemberData member, int zoneId) => new()
    {
        CharacterId = member.m_characterId,
        Name = member.m_name,
        NameId = member.m_nameId,
        PlatformViewId = member.m_platformViewId,
        ClassName = member.m_className,
        Place = LabelHelper.labelZoneInfo(zoneId, member.m_zoneId, member.m_zoneName, member.m_posX, member.m_posZ, member.m_onmap, member.m_hidePos),
        Level = member.m_level,
        Hp = member.m_hp[1],
        Mp = member.m_mp[1],
        Attack = member.m_atk,
        Defence = member.m_def,
        MagicAttack = member.m_magicAtk,
        IsLeader = member.m_leader,
        ModelId = member.m_modelId,
        ModelScale = member.m_modelScale,
        Face = member.m_faceNo,
        HairType = member.m_hairType,
        HairColour = member.m_hairColor,
        Skin = member.m_skinBaseColor,
        SkinShadow = member.m_skinShadowColor,
        Equipment = member.m_equipItems,
    };

    /// <param name="joined">The player belongs to the recruitment, and may see who is ready and where.</param>
    public static PartyMemberCard Of(PartyRecruitMemberDataSet member, int leaderId, int zoneId, bool joined) => new()
    {
        CharacterId = member.m_characterId,
        Name = member.m_name,
        NameId = member.m_nameId,
        PlatformViewId = member.m_platformViewId,
        ClassName = GameDataSet.getClassName(member.m_classId, true),
        Place = joined
            ? LabelHelper.labelZoneInfo(zoneId, member.m_zoneId, member.m_zoneName, member.m_posX, member.m_posZ, member.m_onmap, member.m_hidePos)
            : LabelHelper.labelZoneInfoForView(zoneId, member.m_zoneId, member.m_zoneName, member.m_posX, member.m_posZ, member.m_onmap),
        Level = member.m_level,
        Hp = member.m_maxHP,
        Mp = member.m_maxMP,
        Attack = member.m_paramATK,
        Defence = member.m_paramDEF,
        MagicAttack = member.m_paramMATK,
        IsLeader = member.m_characterId == leaderId,
        IsReady = joined && member.m_ready,
        EnablesWarp = member.m_enableWarp,
        IsWarped = member.m_warped,
        ModelId = member.m_modelId,
        ModelScale = member.m_modelScale,
        Face = member.m_faceNo,
        HairType = member.m_hairType,
        HairColour = member.m_hairColor,
        Skin = member.m_skinBaseColor,
        SkinShadow = member.m_skinShadowColor,
        Equipment = member.m_equipParams,
    };
}
