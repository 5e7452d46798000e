namespace yxMobile;

/// <summary>Music of the world.</summary>
public sealed partial class GameDataSet
{
    /// <summary>Plays when no fight goes on.</summary>
    private int m_musicGameMainNormal;
    private bool m_playBattleBGM = true;
    public readonly SoundChanger m_soundChanger = new();

    public void setGameMainNormalMusicId(int musicId) => m_musicGameMainNormal = musicId;

    public int getGameMainNormalMusicId() => m_musicGameMainNormal;

    /// <summary>The screens on the way into the world have their own music; others let it go on. A zone starts its own when it opens.</summary>
    private static void PlayMusicOf(GAMEMODE mode)
    {
        int music = mode switch { GAMEMODE.CONNECT_ACCOUNT => SoundData.MUSIC_TITLE, GAMEMODE.CHARASEL2 => SoundData.MUSIC_CHARASEL, _ => -1 };
        if (music >= 0)
        {
            Music.initialize();
            Music.play(music, 0, -1, -1, 0);
        }
    }
}
