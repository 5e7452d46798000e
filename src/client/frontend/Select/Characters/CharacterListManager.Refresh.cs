namespace yxMobile;

/// <summary>Follows the character in the world, so that the next start shows it as it was.</summary>
public sealed partial class CharacterListManager
{
    /// <summary>Two colours are the same below this sum of squares.</summary>
    private const float SameColour = 9.9999994e-11f;

    /// <param name="checkEquip">Its clothes too.</param>
    public void updateCharaSelDataFromMainGame(bool checkEquip)
    {
        if (m_charaSelData is not { } list || m_iGDS is not { m_nowGameMode: GameDataSet.GAMEMODE.MAIN } game || list.findCharaSelOne(game.m_myCharacterId) is not { } one)
        {
            return;
        }
        bool changed = false;
        if (!game.isRaidBossZone() && !game.isNoZoneSave() && !game.isChallengeMapZoneType_BA())
        {
            changed |= Set(ref one.m_zoneId, game.m_zoneId) | Set(ref one.m_zoneName, game.m_mapName) | Set(ref one.m_gsId, game.m_gsId);
            one.m_zoneImageId = game.m_zoneImageId;
        }
        if (game.m_myStatus is { } status)
        {
            changed |= Set(ref one.m_level, status.GetLevel()) | Set(ref one.m_hairType, game.m_myHairType) | Set(ref one.m_hairColor, game.m_myHairColor)
                | Set(ref one.m_sex, game.m_mySex) | Set(ref one.m_face, game.m_myFace)
                | Set(ref one.m_skinBaseColor, game.m_mySkinBaseColor) | Set(ref one.m_skinShadowColor, game.m_mySkinShadowColor);
        }
        if (changed)
        {
            saveStorageCharaSelData(list);
        }
    }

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
