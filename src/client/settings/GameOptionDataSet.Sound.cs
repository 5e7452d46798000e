namespace yxMobile;

/// <summary>What can be heard.</summary>
public sealed partial class GameOptionDataSet
{
    public bool isEnableBgm() => Flag(SaveData.ID_BGM_ENABLE);

    public void setEnableBgm(bool on) => Set(SaveData.ID_BGM_ENABLE, on);

    /// <summary>0 to 100.</summary>
    public int getBgmVolume() => Number(SaveData.ID_BGM_VOLUME);

    public void setBgmVolume(int value) => Set(SaveData.ID_BGM_VOLUME, value);

    public bool isSeEnable() => Flag(SaveData.ID_SE_ENABLE);

    /// <summary>0 to 100.</summary>
    public int getSeVolume() => Number(SaveData.ID_SE_VOLUME);

    /// <summary>Of the video boards in the world.</summary>
    public bool isEnableSignageVideoAudio() => Flag(SaveData.ID_SIGNAGE_VIDEO_AUDIO_ENABLE);

    /// <summary>0 to 100.</summary>
    public int getSignageVideoAudioVolume() => Number(SaveData.ID_SIGNAGE_VIDEO_AUDIO_VOLUME);

    /// <summary>Tells the managers of music and sound effects what the player wants to hear.</summary>
    public void applySound()
    {
        InstanceManager im = InstanceManager.getInstance();
        if (im.getInstance<MusicManager>(INSTANCEID.MUSIC_MANAGER) is { } music)
        {
            music.SetVolume(getBgmVolume());
            music.SetFlag(isEnableBgm());
        }
        if (im.getInstance<CSEManager>(INSTANCEID.SE_MANAGER) is { } effects)
        {
            effects.SetVolume(getSeVolume());
            effects.SetFlag(isSeEnable());
        }
    }
}
