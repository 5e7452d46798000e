namespace yxMobile;

/// <summary>The camera preset of one view mode. Angles are degrees, index 0 the pitch and index 1 the yaw; places are game coordinates.</summary>
/// <remarks>A field ending in "Aim" is the goal toward which the battle or event camera moves its namesake. "Complement" means easing.</remarks>
public sealed class CameraConfig
{
    /// <summary>The zoom limits in landscape.</summary>
    public const float m_minDistance = 116, m_maxDistance = 600;

    /// <summary>Values of <see cref="m_lookType"/>: the camera orbits its anchor, or stands at <see cref="m_lookPos"/>.</summary>
    public const int LookFromOrbit = 0, LookFromPoint = 1;

    /// <summary>
    /// Values of <see cref="m_atType"/>: the camera looks at the own character, the target or <see cref="m_atPos"/>, or circles
    /// <see cref="m_lookPos"/>.
    /// </summary>
    public const int AtMe = 0, AtTarget = 1, AtPoint = 2, AtCircledPoint = 3;

    /// <summary>The distance of a camera that the player has not zoomed yet.</summary>
    public static int m_firstDistance = 240;

    private const int HighResolutionDistance = 230;

    private static bool m_checkedDeviceModel, m_isHighResolution;

    /// <summary>The camera keeps this far above the ground.</summary>
    public float m_minHeight = 10;

    public float m_defaultDistanceCfg = m_firstDistance;
    public float m_defaultDistance = m_firstDistance;

    /// <summary>In the battle preset also the stored battle distance; 0 when none was chosen yet.</summary>
    public float m_defaultDistanceAim = m_firstDistance;

    /// <summary>The battle camera is zooming in at the start of a battle.</summary>
    public bool m_battleInAnime;
    public float m_battleInAnimeSpeed;

    public float m_baseAngX, m_minAngX, m_maxAngX;
    public readonly float[] m_ang = new float[2], m_angAim = new float[2];

    /// <summary>Turns the view after the camera is placed.</summary>
    public readonly float[] m_rot = new float[2];

    /// <summary>Index 1 of these: the direction and the length of a sideways shift of the look point.</summary>
    public readonly float[] m_atAng = new float[2], m_atAngAim = new float[2], m_atVec = new float[2], m_atVecAim = new float[2];

    /// <summary>Raise the camera and the look point.</summary>
    public float m_posOfsY, m_posOfsAimY, m_atOfsY, m_atOfsAimY;

    public readonly float[] m_lookPos = new float[3], m_atPos = new float[3];
    public float m_rate = 1;

    /// <summary>While false, the next placement is taken at once.</summary>
    public bool m_complement;

    /// <summary>When the easing began, in milliseconds of the client's clock.</summary>
    public long m_firstComplementTimer;

    /// <summary>This preset never eases.</summary>
    public bool m_noComplementType;

    public bool m_syncCharaRotate;
    public int m_lookType, m_atType;
    public bool m_isDrawMe, m_isDrawOtherPc, m_isDrawNpc, m_isDrawForceTarget, m_isTargetNameOnly;

    /// <summary>The height of the look point above the feet.</summary>
    public float m_defaultBaseOfsY, m_baseOfsY, m_baseOfsAimY = 50;

    /// <summary>From afar the camera looks higher: the least height, and what each unit of distance adds.</summary>
    public bool m_baseOfsY_affectedByDefaultDistance;
    public float m_baseOfsY_affectedByDefaultDistanceMin = 30, m_baseOfsY_affectedByDefaultDistanceRate = 0.185f;

    /// <summary>Shifts camera and look point together: sideways, up, forward.</summary>
    public readonly float[] m_moveOfs = new float[3], m_moveOfsAim = new float[3];

    public float m_complementSpeed = 0.5f, m_firstComplementSpeed = 0.25f;
    public bool m_fastComplement;

    /// <summary>Frames left in which the camera covers at least half of its way.</summary>
    public int m_forceFastComplement;

    public bool m_atComplement = true;

    /// <summary>The battle or event camera sets itself up in its next frame.</summary>
    public bool m_needInit;

    /// <summary>Of the circling camera: degrees a second, the current angle, the radius.</summary>
    public int m_rotCamSec;
    public float m_nowRot, m_nowRotDist;

    /// <summary>How far the player has slid the battle camera up or down.</summary>
    public float m_slideAtOfsY;

    /// <summary>What shaking effects add to the camera and to the look point.</summary>
    public readonly float[] m_effectMovePos = new float[3], m_effectMoveAt = new float[3];

    public CameraConfig(
        bool syncCharaRotate, float baseOfsY, float baseAngX, float minAngX, float maxAngX,
        bool noComplementType, bool isDrawMe, bool isDrawOtherPc, bool isDrawNpc)
    {
        m_syncCharaRotate = syncCharaRotate;
        m_defaultBaseOfsY = m_baseOfsY = baseOfsY;
        (m_baseAngX, m_minAngX, m_maxAngX) = (baseAngX, minAngX, maxAngX);
        m_noComplementType = noComplementType;
        (m_isDrawMe, m_isDrawOtherPc, m_isDrawNpc) = (isDrawMe, isDrawOtherPc, isDrawNpc);
        if (isHighResolution())
        {
            m_firstDistance = HighResolutionDistance;
        }
        setDefaultDistanceCfg(m_firstDistance);
    }

    /// <summary>A copy that places the camera in the same way. The state of easing and animations is not copied.</summary>
    public CameraConfig(CameraConfig src)
        : this(src.m_syncCharaRotate, src.m_baseOfsY, src.m_baseAngX, src.m_minAngX, src.m_maxAngX,
            src.m_noComplementType, src.m_isDrawMe, src.m_isDrawOtherPc, src.m_isDrawNpc)
    {
        (m_lookType, m_atType) = (src.m_lookType, src.m_atType);
        (m_isDrawForceTarget, m_isTargetNameOnly) = (src.m_isDrawForceTarget, src.m_isTargetNameOnly);
        m_defaultBaseOfsY = src.m_defaultBaseOfsY;
        m_defaultDistanceCfg = src.m_defaultDistanceCfg;
        m_defaultDistance = src.m_defaultDistance;
        m_defaultDistanceAim = src.m_defaultDistanceAim;
        m_baseOfsY_affectedByDefaultDistance = src.m_baseOfsY_affectedByDefaultDistance;
        (m_posOfsY, m_posOfsAimY) = (src.m_posOfsY, src.m_posOfsAimY);
        (m_atOfsY, m_atOfsAimY) = (src.m_atOfsY, src.m_atOfsAimY);
        m_slideAtOfsY = src.m_slideAtOfsY;
        foreach ((float[] from, float[] to) in src.Arrays.Zip(Arrays))
        {
            from.CopyTo(to, 0);
        }
    }

    private float[][] Arrays =>
        [
            m_ang, m_rot, m_atAng, m_atVec, m_angAim, m_atAngAim, m_atVecAim,
            m_lookPos, m_atPos, m_moveOfs, m_moveOfsAim, m_effectMovePos, m_effectMoveAt,
        ];

    public static bool isHighResolution()
    {
        if (!m_checkedDeviceModel)
        {
            m_checkedDeviceModel = true;
            m_isHighResolution = Device.Model.Contains("iPad");
        }
        return m_isHighResolution;
    }

    public void reset()
    {
        Array.Clear(m_ang);
        Array.Clear(m_rot);
        (m_complement, m_rate, m_firstComplementTimer) = (false, 1, 0);
    }

    public void setDefaultBaseOfsY(float ofsY) => m_defaultBaseOfsY = m_baseOfsY = m_baseOfsAimY = ofsY;

    public void setDefaultDistanceCfg(float distance) => m_defaultDistanceCfg = m_defaultDistance = m_defaultDistanceAim = distance;
}
