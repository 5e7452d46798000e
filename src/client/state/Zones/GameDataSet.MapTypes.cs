/*
 * Answers what kind of zone the character is in, from one bit mask that EnterZone stores through
 * setMapTypeFlags. The zone questions test their bits through IsMapType. The tutorial core time
 * flag and the challenge map state are kept outside the mask and have their own setters, so a new
 * mask leaves them alone; recvZoneInNotify2 clears the core time flag itself once the zone is
 * entered.
 */
namespace yxMobile;

/// <summary>What kind of zone the character is in.</summary>
public sealed partial class GameDataSet
{
    /// <summary>
    /// Each flag is a single bit, so one zone can carry several: 0x6 is a town without sky.
    /// </summary>
    public const int MAPTYPE_FLAG_TEMPORARY1 = 0x1;
    public const int MAPTYPE_FLAG_TOWN = 0x2;
    public const int MAPTYPE_FLAG_NO_SKY = 0x4;
    public const int MAPTYPE_FLAG_TUTORIAL = 0x8;
    public const int MAPTYPE_FLAG_NO_AUTO_PARTY = 0x20;
    public const int MAPTYPE_FLAG_NO_AUTO_PARTY_DIALOG = 0x40;
    public const int MAPTYPE_FLAG_RAIDBOSS = 0x80;
    public const int MAPTYPE_FLAG_NEAR_NAME_RANGE = 0x100;
    public const int MAPTYPE_FLAG_NO_ZONE_SAVE = 0x200;
    public const int MAPTYPE_FLAG_WE_ZONE = 0x400;
    public const int MAPTYPE_FLAG_DISABLE_WARP_MENU = 0x2000;
    public const int MAPTYPE_FLAG_NOT_PLAY_BATTLE_BGM = 0x4000;
    public const int MAPTYPE_FLAG_VINDARA_ZONE = 0x10000;
    public const int MAPTYPE_FLAG_PVP_ZONE = 0x20000;
    public const int MAPTYPE_FLAG_DISABLE_DRAGON_TOWER_MENU = 0x100000;
    public const int MAPTYPE_FLAG_PVP_BATTLE_ARENA = 0x1000000;
    public const int MAPTYPE_FLAG_LAND = 0x4000000;

    public const int CHALLENGE_MAP_ZONE_TYPE_NONE = 0, CHALLENGE_MAP_ZONE_TYPE_LW = 1, CHALLENGE_MAP_ZONE_TYPE_BA = 2;

    /// <summary>MAPTYPE_FLAG bits.</summary>
    public int m_mapTypeFlags { get; private set; }
    private bool m_tutorialCoreTimeFlag;
    /// <summary>
    /// Mode and zone type are set independently; switching the mode off leaves the type as it was.
    /// </summary>
    private bool m_challengeMapMode;
    private int m_challengeMapZoneType;

    /// <summary>
    /// Replaces the whole mask, so bits of the previous zone do not linger. Passing a single flag
    /// would drop the others.
    /// </summary>
    public void setMapTypeFlags(int flags) => m_mapTypeFlags = flags;

    /// <summary>
    /// Either bit is enough: a zone with only 0x4 gives 0x4 &amp; 0x104 = 0x4, which is not zero.
    /// </summary>
    public bool isNearNameRange() => IsMapType(MAPTYPE_FLAG_NO_SKY | MAPTYPE_FLAG_NEAR_NAME_RANGE);

    public bool isTutorialZone() => IsMapType(MAPTYPE_FLAG_TUTORIAL);

    public bool isNoAutoPartyZone() => IsMapType(MAPTYPE_FLAG_NO_AUTO_PARTY);

    public bool isNoAutoPartyDialgZone() => IsMapType(MAPTYPE_FLAG_NO_AUTO_PARTY_DIALOG);

    public bool isRaidBossZone() => IsMapType(MAPTYPE_FLAG_RAIDBOSS);

    /// <summary>The place in it is not remembered.</summary>
    public bool isNoZoneSave() => IsMapType(MAPTYPE_FLAG_NO_ZONE_SAVE);

    public bool isWorldEventZone() => IsMapType(MAPTYPE_FLAG_WE_ZONE);

    [Spare]
    public bool isDisableWarpMenuZone() => IsMapType(MAPTYPE_FLAG_DISABLE_WARP_MENU);

    public bool isNotPlayBattleBGM() => IsMapType(MAPTYPE_FLAG_NOT_PLAY_BATTLE_BGM);

    public bool isVindaraZone() => IsMapType(MAPTYPE_FLAG_VINDARA_ZONE);

    public bool isPvpZone() => IsMapType(MAPTYPE_FLAG_PVP_ZONE);

    public bool isDisableDragonTowerWarpMenuZone() => IsMapType(MAPTYPE_FLAG_DISABLE_DRAGON_TOWER_MENU);

    [Spare]
    public bool isPvpBattleArenaZone() => IsMapType(MAPTYPE_FLAG_PVP_BATTLE_ARENA);

    /// <summary>A player has made the zone.</summary>
    [Spare]
    public bool isLand() => IsMapType(MAPTYPE_FLAG_LAND);

    /// <summary>
    /// In a tutorial zone this holds whatever the flag says, so clearing the flag has no effect on
    /// it until the character leaves such a zone.
    /// </summary>
    public bool isTutorialCoreTime() => isTutorialZone() || m_tutorialCoreTimeFlag;

    public bool getTutorialCoreTimeFlag() => m_tutorialCoreTimeFlag;

    public void setTutorialCoreTimeFlag(bool flag) => m_tutorialCoreTimeFlag = flag;

    public bool isChallengeMapMode() => m_challengeMapMode;

    public void setChallengeMapMode(bool mode) => m_challengeMapMode = mode;

    public int getChallengeMapZoneType() => m_challengeMapZoneType;

    public void setChallengeMapZoneType(int type) => m_challengeMapZoneType = type;

    /// <summary>
    /// Tests for "not none" instead of a known type: a value of 3 is true here, while the LW and BA
    /// tests both answer false.
    /// </summary>
    public bool isChallengeMapZoneType() => m_challengeMapZoneType != CHALLENGE_MAP_ZONE_TYPE_NONE;

    public bool isChallengeMapZoneType_LW() => m_challengeMapZoneType == CHALLENGE_MAP_ZONE_TYPE_LW;

    public bool isChallengeMapZoneType_BA() => m_challengeMapZoneType == CHALLENGE_MAP_ZONE_TYPE_BA;

    /// <summary>
    /// True as soon as one of the given bits is set. Callers that pass several flags ask for any of
    /// them, not for all.
    /// </summary>
    private bool IsMapType(int flags) => (m_mapTypeFlags & flags) != 0;
}
