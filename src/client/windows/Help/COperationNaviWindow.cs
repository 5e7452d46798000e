namespace yxMobile;

/// <summary>How to play, by doing it.</summary>
public sealed partial class COperationNaviWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_OPERATION_NAVI_WINDOW, "OperationNaviWindow")
{
    public void cleanup() => NotBuilt.Yet();

    public bool isOpenNavi() => NotBuilt.Yet<bool>();

    public void keyEventProceedForNavi(MultiKeyInput keys) => NotBuilt.Yet();
}
