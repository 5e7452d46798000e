namespace yxMobile;

/// <summary>Follows the character in the world, so that the next start shows it as it was.</summary>
public sealed partial class CharacterListManager
{
    /// <summary>Two colours are the same below this sum of squares.</summary>
    private const float SameColour = 9.9999994e-11f;

    /// <summary>How the character in the world looks now. One that was just made stands in no list yet. Without an id before its clothes are known.</summary>
    public CharaSelOne Played { get; } = new();

    public void RefreshPlayed()
    {
        (Played.m_characterId, Played.m_classId) = (Game.m_myCharacterId, Game.m_myStatus.GetClassID());
        TakeLooks(Played, Game);
        TakeEquipment(Played, Game);
    }

    /// <param name="checkEquip">Its clothes too.</param>
    public void updateCharaSelDataFromMainGame(bool checkEquip)
    {
        if (m_charaSelData is not { } list || Game is not { m_nowGameMode: GameDataSet.GAMEMODE.MAIN }
            || list.findCharaSelOne(Game.m_myCharacterId) is not { } one)
        {
            return;
        }
        bool changed = false;
        if (!Game.isRaidBossZone() && !Game.isNoZoneSave() && !Game.isChallengeMapZoneType_BA())
        {
            changed |= Set(ref one.m_zoneId, Game.m_zoneId) | Set(ref one.m_zoneName, Game.m_mapName) | Set(ref one.m_gsId, Game.m_gsId);
            one.m_zoneImageId = Game.m_zoneImageId;
        }
        if (Game.m_myStatus is { } status)
        {
            Span<int> experience = stackalloc int[2];
            status.GetExp(experience);
            one.m_exp = experience[0];
            changed |= Set(ref one.m_level, status.GetLevel());
            changed |= Set(ref one.m_classId, status.GetClassID());
            changed |= TakeLooks(one, Game);
            changed |= checkEquip && TakeEquipment(one, Game);
        }
        if (changed)
        {
            saveStorageCharaSelData(list);
        }
    }

    private static bool TakeLooks(CharaSelOne one, GameDataSet game) =>
        Set(ref one.m_hairType, game.m_myHairType)
        | Set(ref one.m_hairColor, game.m_myHairColor)
        | Set(ref one.m_sex, game.m_mySex)
        | Set(ref one.m_face, game.m_myFace)
        | Set(ref one.m_skinBaseColor, game.m_mySkinBaseColor)
        | Set(ref one.m_skinShadowColor, game.m_mySkinShadowColor);

    /// <returns>False when the character wears the same, in whatever order.</returns>
    private static bool TakeEquipment(CharaSelOne one, GameDataSet game)
    {
        List<EquipOne> worn = [];
        foreach (ORVPlayerCharacter.EquipItemInfo part in game.MyAttachList().Used)
        {
            worn.Add(new(GameDataSet.getEquipSlotNoFromAttachId(part.m_attachId), part.m_attachId, part.m_modelId, part.m_headFlag,
                part.m_texId, part.m_weaponType, part.m_equipType, part.m_ugcResourceName ?? ""));
        }
        if (one.m_equip is { } known && known.Length == worn.Count && worn.TrueForAll(piece => known.Any(other => LookAlike(piece, other))))
        {
            return false;
        }
        one.m_equip = [.. worn];
        return true;
    }

    private static bool LookAlike(EquipOne a, EquipOne b) =>
        (a.m_attachId, a.m_modelId, a.m_texId, a.m_ugcResourceName) == (b.m_attachId, b.m_modelId, b.m_texId, b.m_ugcResourceName);

    private static bool Set<T>(ref T value, T now) where T : IEquatable<T>
    {
        if (value.Equals(now))
        {
            return false;
        }
        value = now;
        return true;
    }

    private static bool Set(ref Colour value, Colour now)
    {
        Vector4 gap = new Vector4(now.R, now.G, now.B, now.A) - new Vector4(value.R, value.G, value.B, value.A);
        if (gap.LengthSquared() < SameColour)
        {
            return false;
        }
        value = now;
        return true;
    }
}
