/*
 * Each member hands its call to NotBuilt.Yet and touches neither its arguments nor the source,
 * clip and number that play and stop use.
 */
namespace dozUtil;

public sealed partial class MusicManager
{
    public void resume() => NotBuilt.Yet();

    public string getPlayingResID(int slot) => NotBuilt.Yet<string>();

    public bool loadResource(int slot, IDownloadResource resource) => NotBuilt.Yet<bool>();

    public bool loadResource(int slot, object[] resources) => NotBuilt.Yet<bool>();

    public bool setCommonSound(string id, IDownloadResource resource) => NotBuilt.Yet<bool>();

    public void clearChangeBGM() => NotBuilt.Yet();
}
