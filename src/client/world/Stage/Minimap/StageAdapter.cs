namespace gameMainParts;

/// <summary>The zone and its maps.</summary>
public sealed partial class StageAdapter : IModeGameMainObserver
{
    public bool isWorldMapOpened() => NotBuilt.Yet<bool>();

    public void ChangeMiniMap(MiniMapType type) => NotBuilt.Yet();

    public void rotateSetting() => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    public void proceed(float flameTime) => NotBuilt.Yet();

    public void exit() => NotBuilt.Yet();

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl) => NotBuilt.Yet();

    public void draw(Graphics g, int drawType, int dcFlags) => NotBuilt.Yet();

    /// <summary>Closes the large map.</summary>
    public void TapCloseButtonInWorldMap() => NotBuilt.Yet();

    public void initMiniMapMask(byte[] bytes, int length) => NotBuilt.Yet();

    public void recvWorldMapData(byte[] bytes, int length) => NotBuilt.Yet();

    public void SetMiniMapType(MiniMapType tp) => NotBuilt.Yet();
}
