namespace yxMobile;

/// <summary>Makes the music that the server ordered the music of the field as soon as it is there.</summary>
public sealed class SoundChanger : IResourceManagerObserver
{
    public void resourcesReady(long id, ResourceIdDataSet[] idList, IDownloadResource?[] datas)
    {
        InstanceManager im = InstanceManager.getInstance();
        if (idList.Length == 0 || datas.Length == 0 || datas[0] is not { } music || im.getInstance<MusicManager>(INSTANCEID.MUSIC_MANAGER) is not { } player)
        {
            return;
        }
        player.setCommonSound(idList[0].m_id, music);
        if (player.loadResource(SoundData.MUSIC_GAMEMAIN_NORMAL, music))
        {
            im.getInstance<GameDataSet>(INSTANCEID.GAMEDATASET)?.setGameMainNormalMusicId(SoundData.MUSIC_GAMEMAIN_NORMAL);
            player.play(SoundData.MUSIC_GAMEMAIN_NORMAL, 0, -1, -1, 0);
        }
    }

    public void requestDeleted(long id, ResourceIdDataSet[] idList)
    {
    }
}
