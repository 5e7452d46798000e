namespace yxMobile;

/// <summary>How to play, by doing it: the player chooses a control, and its hint stays over the field after the window has closed.</summary>
public sealed class COperationNaviWindow() : WindowLayer<OperationHelpWindowControl>(GameDataSet.CTRLMODE_OPERATION_NAVI_WINDOW, "OperationNaviWindow")
{
    private EasyMoveNaviControl? m_naviCon;

    protected override bool ToleratesSecondOpen => true;

    /// <summary>For the hints, which also show without the window.</summary>
    public static void CloseIfOpen() => Game.m_operationNaviWindow.closeLayer();

    public void cleanup() => closeLayer();

    public bool isOpenNavi() => !isOpenLayer() && m_naviCon.Live() && m_naviCon.IsOn;

    public void keyEventProceedForNavi(MultiKeyInput keys)
    {
        if (!isOpenNavi())
        {
            return;
        }
        bool asked = InputPoller.CountPoint == 1 && InputPoller.isSimpleTouchDown() || keys.oneCheckBack() || keys.oneCheckKey(DisplayKeyCode.KEY_SELECT)
            || keys.oneCheckKey(DisplayKeyCode.PAD_EAST) || keys.oneCheckKey(DisplayKeyCode.PAD_SOUTH);
        if (asked && m_naviCon!.Close())
        {
            m_naviCon = null;
        }
    }

    protected override OperationHelpWindowControl Open(int param)
    {
        if (Stage.isMinimapOpened())
        {
            Stage.SetMiniMapType(MiniMapType.MiniMap);
        }
        OperationHelpWindowControl view = OpenTemplate(OperationHelpWindowControl.Path);
        view.NaviShown += hint => m_naviCon = hint;
        return view;
    }
}
