/*
 * Runs the skill tree screen as a layer: openLayer builds the view, slides it in and asks the
 * server for the progress, and proceed watches it in each frame. The answer arrives through
 * Game.m_skillTreeStatus, which takes the mode from WAIT to MAIN. When the view reports IsClose or
 * no longer exists, proceed calls closeLayer, which detaches the view at once and lets it finish
 * leaving by itself.
 */
namespace yxMobile;

/// <summary>Opens the screen of the skill tree, asks the server how far the character is, and closes it when it wants to.</summary>
public sealed class CSkillTreeWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_SKILL_TREE_WINDOW, "SkillTreeWindow")
{
    /// <summary>Seconds: the screen slides in, and may finish leaving.</summary>
    private const float SlideTime = 0.3f, LeaveTime = 0.5f;

    /// <summary>
    /// Kept apart from View, so that proceed can notice a view that was destroyed while the layer
    /// still counts as open.
    /// </summary>
    private bool m_openLayerFlag;
    private MODE m_mode;
    private SkillSphereController? m_skillSphereController;

    public enum MODE
    {
        INIT, WAIT, MAIN, EXIT, ERROR
    }

    /// <summary>Of this frame.</summary>
    public MultiKeyInput? KeyInput { get; private set; }

    public SkillSphereController? View => m_skillSphereController.Live() ? m_skillSphereController : null;

    public override bool isOpenLayer() => m_openLayerFlag;

    public override bool openLayer(int param)
    {
        // Refuses a second opening, and one without a UI root, before anything is built or
        // requested.
        if (m_openLayerFlag || ZQUITools.FindUIRoot(true) is not { } safeArea)
        {
            return false;
        }
        Node view = ZQUITools.OpenPrefab(null, Template.Find(SkillSphereController.Path), addDepth: Sizes.WindowDepth)!;
        // Starts one screen height away from its place, and the tween brings it to zero.
        view.LocalPosition = new(0, UiRoot.ScreenSize.Y, 0);
        MoveTween.Begin(view, SlideTime, Vector3.Zero).Curve = Times.EaseOut;
        m_openLayerFlag = true;
        m_skillSphereController = view.Get<SkillSphereController>()!;
        m_skillSphereController.SetRootSafeArea(safeArea);
        m_skillSphereController.m_parentWindow = this;
        Game.setSkillTreeStatus(null); // only what comes from now on counts
        m_mode = MODE.INIT;
        Requests.clientSkillTreeInfoRequest(Game.generateSkillTreeCommandReqNo());
        return true;
    }

    public override void closeLayer()
    {
        if (View is { } view)
        {
            view.RestoreCameraMask();
            view.Close();
            view.Node.Get<FocusScope>()!.Enabled = false; // the field has the input while it leaves
            // Touch areas are switched off as well, because the node lives on for LeaveTime and
            // would still take touches.
            List<TouchArea> areas = [];
            view.Node.CollectBelow(areas);
            areas.ForEach(static area => area.Enabled = false);
            Scene.Destroy(view.Node, LeaveTime);
        }
        // Forgotten at once, though the node is destroyed later, so the layer can be opened again
        // while the old view is leaving.
        m_skillSphereController = null;
        m_openLayerFlag = false;
    }

    public override void exitLayer() => closeLayer();

    public override bool keyEventProceed(MultiKeyInput mkeyInput)
    {
        KeyInput = mkeyInput;
        return m_openLayerFlag;
    }

    public override bool proceed(float oneFrameSpeed)
    {
        if (!m_openLayerFlag)
        {
            return false;
        }
        // One step a frame: the first call only reaches WAIT, so MAIN comes with the second at the
        // earliest, and not before the status is there.
        m_mode = m_mode switch
        {
            MODE.INIT => MODE.WAIT,
            MODE.WAIT when Game.m_skillTreeStatus is not null => MODE.MAIN,
            _ => m_mode,
        };
        // A missing view counts as closed, so the layer cannot stay open without a screen.
        if (View is { IsClose: false })
        {
            return true;
        }
        closeLayer();
        return false;
    }
}
