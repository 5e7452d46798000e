namespace yxMobile;

/// <summary>Values that the scene may change. Distances are units of the world, times seconds.</summary>
public sealed partial class GuiManager
{
    /// <summary>Nearer than the first, the arrow to a quest hides; beyond the second it shows again.</summary>
    public int m_trackingQuestArrowHideDistance, m_trackingQuestArrowHideResetDistance;

    public bool m_showPartyRewordRange;
    public int m_partyRewardDistance = 2400;

    // How the camera shakes: its end, and how much its place and its aim take part.
    public float m_shakeFadeoutScale = 0.3f, m_shakeBiasPosX = 0.1f, m_shakeBiasPosY = 0.5f, m_shakeBiasAtX, m_shakeBiasAtY = 0.1f;

    // The mask of the small map: speeds at the start and by step, and how long a step takes.
    public float m_mmMaskRotateAccInit = 1080, m_mmMaskRotateAccStep = 720, m_mmMaskScaleAccInit = 5, m_mmMaskAlphaAccInit = 2;
    public float m_mmMaskRotateStepTime = 0.3f, m_mmMaskScaleStepTime = 2;

    /// <summary>Shows the fields of that mask.</summary>
    public bool mmDispArea;
}
