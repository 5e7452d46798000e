namespace yxMobile;

/// <summary>Music of the world.</summary>
public sealed partial class GameDataSet
{
    /// <summary>Plays when no fight goes on.</summary>
    public int m_musicGameMainNormal;
    public bool m_playBattleBGM = true;
    public readonly SoundChanger m_soundChanger = new();

    public void setGameMainNormalMusicId(int musicId) => m_musicGameMainNormal = musicId;

    public int getGameMainNormalMusicId() => m_musicGameMainNormal;
}
