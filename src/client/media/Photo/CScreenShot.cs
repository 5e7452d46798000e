namespace yxMobile;

/// <summary>The photo mode for hands, and what the server offers for its pictures. Frames and stamps outlive the view.</summary>
public sealed class CScreenShot() : ExclusiveLayer(GameDataSet.CTRLMODE_SCREEN_SHOT, "ScreenShotMode")
{
    private readonly FrameModel m_frameModel = new();
    private readonly StampModel m_stampModel = new();

    private ScreenShotControl? m_screenShotControl;
    private bool m_isClose;

    public FrameModel GetFrameModel => m_frameModel;

    public StampModel GetStampModel => m_stampModel;

    /// <summary>The own character is drawn.</summary>
    public bool NeedDisplayCharacter { get; set; }

    /// <summary>The feeling that shows over a head must go; whoever takes it away clears this.</summary>
    public bool NeedStopStamp { get; set; }

    public void recvScreenShotFrameDataNotify(BinaryAdapter body) => m_frameModel.MakeData(body);

    public void recvScreenShotStampDataNotify(BinaryAdapter body) => m_stampModel.MakeData(body);

    public override bool isOpenLayer() => m_screenShotControl.Live();

    public override bool openLayer(int param)
    {
        if (Game.isMyDead())
        {
            return false;
        }
        if (isOpenLayer())
        {
            return true;
        }
        if (ZQUITools.FindUIRoot(true) is not { } safeArea || Template.Find(ScreenShotControl.Path) is not { } template)
        {
            return false;
        }
        m_isClose = false;
        ShowFaded(isOpen: true);
        m_screenShotControl = ZQUITools.OpenPrefab(safeArea, template, once: true, addDepth: Sizes.WindowDepth)!.Get<ScreenShotControl>()!;
        m_screenShotControl.Init();
        m_screenShotControl.RotateSetting();
        return true;
    }

    public override void closeLayer()
    {
        if (m_screenShotControl is not { } view)
        {
            return;
        }
        m_screenShotControl = null;
        m_isClose = true;
        if (view.Live())
        {
            view.Release();
            ZQUITools.DestroyGameObject(view);
        }
        ShowFaded(isOpen: false);
    }

    public override void exitLayer() => closeLayer();

    public override bool proceed(float oneFrameSpeed) => isOpenLayer() && !m_isClose;

    public override void rotateSetting() => m_screenShotControl?.RotateSetting();

    /// <summary>What the camera had faded shows again: another camera looks now.</summary>
    internal static void ShowFaded(bool isOpen)
    {
        if (MainCameraBehaviour.Find() is { } camera)
        {
            camera.UpdateFadeObjList(isOpen);
            Game.m_fadeObjList.Clear();
            Game.m_fadeObjListSW.Clear();
        }
    }
}
