using static yxMobile.SoundData;

namespace gameMainParts;

/// <summary>The music of a fight goes by the enemy and the zone.</summary>
public sealed partial class AttackKeepAndEffect
{
    /// <summary>Seconds; the usual fade is the music manager's.</summary>
    private const float BattleFade = 0.2f;
    private const int MusicSlot = 0;

    /// <summary>Levels above the player's.</summary>
    private const int StrongEnemy = 3, VeryStrongEnemy = 5;

    /// <summary>The battle music is chosen anew at the next check.</summary>
    public bool m_startBattleMusicFlag { get; private set; } = true;

    /// <param name="code">The enemy's: 0 goes by its level, 2 to 4 are special pieces, from 11 on it names a piece.</param>
    /// <returns>Null when the music is to stay.</returns>
    public static int? BattleMusicOf(int code, int levelsAbove, bool isVindaraZone) => code switch
    {
        COMMAND_DIRECT_NO_BATTLE_BGM => null,
        >= BEGIN_COMMAND_DIRECT_BATTLE_BGM when code - BEGIN_COMMAND_DIRECT_BATTLE_BGM < m_directBattleBgmTable.Length =>
            m_directBattleBgmTable[code - BEGIN_COMMAND_DIRECT_BATTLE_BGM],
        2 => isVindaraZone ? MUSIC_GAMEMAIN_ONBATTLE_VINDARA2 : MUSIC_GAMEMAIN_ONBATTLE7,
        3 => isVindaraZone ? MUSIC_GAMEMAIN_ONBATTLE_VINDARA3 : MUSIC_GAMEMAIN_ONBATTLE8,
        4 => isVindaraZone ? MUSIC_GAMEMAIN_ONBATTLE_VINDARA4 : MUSIC_GAMEMAIN_ONBATTLE9,
        _ when code != 0 || levelsAbove >= VeryStrongEnemy => isVindaraZone ? MUSIC_GAMEMAIN_ONBATTLE_VINDARA1 : MUSIC_GAMEMAIN_ONBATTLE3,
        _ when isVindaraZone => MUSIC_GAMEMAIN_ONBATTLE_VINDARA4,
        _ => levelsAbove >= StrongEnemy ? MUSIC_GAMEMAIN_ONBATTLE2 : MUSIC_GAMEMAIN_ONBATTLE1,
    };

    public void setStartBattleMusicFlag(bool flag) => m_startBattleMusicFlag = flag;

    /// <summary>Each frame of a fight.</summary>
    public void battleMusicProceed()
    {
        if (m_startBattleMusicFlag)
        {
            startBattleMusic();
        }
    }

    public void startBattleMusic()
    {
        int? music = Objects.getSelect() is not { } enemy || !enemy.isEnableAttackTo() ? MUSIC_GAMEMAIN_ONBATTLE1
            : Game.isRaidBossZone() || Game.isChallengeMapZoneType() ? MUSIC_GAMEMAIN_EX_BATTLE
            : BattleMusicOf(enemy.m_battleBGM, enemy.m_level - Game.m_myStatus.GetLevel(), Game.isVindaraZone());
        if (music is not null)
        {
            ChangeMusic(music.Value, BattleFade, delay: BattleFade);
        }
        m_startBattleMusicFlag = false;
    }

    private void ChangeMusic(int music, float fade, float delay)
    {
        if (Music.getPlayingMusicId(MusicSlot) != music)
        {
            Music.play(music, MusicSlot, fade, fade, delay);
        }
    }
}
