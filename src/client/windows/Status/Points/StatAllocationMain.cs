using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Puts the screen together: the character, the chart, the buttons and the effects; and hides the world behind it.</summary>
public sealed class StatAllocationMain : BaseFrameBehaviour
{
    public const string Path = "prefabs/orvLUMO/StatAllocation/StatAllocationMain";

    private const int SkyDepth = -20, CircleSize = 470, TutorialAbove = 5;

    /// <summary>Who opened the screen.</summary>
    public static StatAllocationExclusiveLayer? m_exclusiveLayer;

    private Camera? m_mainCamera, m_skyCamera;
    private uint m_cullingMask, m_cullingMaskSkyCamera;
    private bool m_hideMainCamera;

    public StatAllocationControl? m_StatAllocationControl { get; private set; }

    public StatAllocationCharaViewControl? m_CharaViewControl { get; private set; }

    public StatAllocationTutorial? m_Tutorial { get; private set; }

    public void ResultStatAllocationCommand(PlayerDataSet.StatAllocationResult res, SendMessage.StatAllocationCommandId cmd) =>
        m_StatAllocationControl?.ResultStatAllocationCommand(res, cmd);

    public void OnClose() => m_exclusiveLayer?.closeLayer();

    public void HideMainCamera()
    {
        if (m_hideMainCamera)
        {
            return;
        }
        m_hideMainCamera = true;
        (m_mainCamera, m_skyCamera) = (Camera.Main, MainCameraUtil.getSkyCameraObject()?.Get<Camera>());
        m_cullingMask = Hide(m_mainCamera);
        m_cullingMaskSkyCamera = Hide(m_skyCamera);
    }

    public void RestoreMainCamera()
    {
        if (m_mainCamera.Live())
        {
            m_mainCamera.Mask = m_cullingMask;
        }
        if (m_skyCamera.Live())
        {
            m_skyCamera.Mask = m_cullingMaskSkyCamera;
        }
        (m_mainCamera, m_skyCamera) = (null, null);
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        root.Panel();
        root.Add(new StatAllocationMain());
    });

    protected override void Started()
    {
        if (m_exclusiveLayer is null)
        {
            return;
        }
        Node.Add("Sky").Add(new Box { Colour = Tones.InkDeep, Depth = SkyDepth }).Fill().Touch();
        Sprite backdrop = Node.Add("Backdrop").Sprite("glow", SkyDepth + 1);
        backdrop.Colour = Tones.InkLight.WithAlpha(0.7f);
        backdrop.Node.Add(new StatAllocationAutoBgPosition());
        Sprite circle = Node.Add("MagicSquare").Sprite("glow", SkyDepth + 2).At(0, 0, CircleSize * 2, CircleSize * 2);
        circle.Colour = Tones.Plain.WithAlpha(0.6f);
        m_CharaViewControl = StatAllocationCharaViewControl.Create(Node);
        RadarChartControl chart = RadarChartControl.Create(Node);
        StatAllocationControl control = m_StatAllocationControl =
            StatAllocationControl.Create(Node, chart, m_CharaViewControl, StatAllocationPowerupEffect.Create(Node), circle.Node);
        m_CharaViewControl.SetFocusCheckFrame(control);
        bool needsLesson = Game.m_myStatus.isSaModeStatus(Game.m_myStatus.GetClassID()) && Game.m_myStatus.GetLeftStPoint() > 0 // it spends some
            && !Game.getCharacterTutorialStatus().isFinished(TutorialStatusData.Type.STAT_ALLOCATION);
        if (needsLesson)
        {
            m_Tutorial = ZQUITools.OpenPrefab(Node, Template.Find(StatAllocationTutorial.Path), addDepth: TutorialAbove)!.Get<StatAllocationTutorial>();
            control.SetTutorialControl(m_Tutorial);
        }
        control.delegateClose = OnClose;
        control.InitUI();
        control.Open();
    }

    protected override void Frame()
    {
        if (m_StatAllocationControl is not null)
        {
            HideMainCamera();
        }
    }

    protected override void Destroyed() => RestoreMainCamera();

    private static uint Hide(Camera? camera)
    {
        uint mask = camera?.Mask ?? 0;
        camera?.Mask = 0;
        return mask;
    }
}
