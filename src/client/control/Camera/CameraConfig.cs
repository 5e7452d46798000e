namespace yxMobile;

/// <summary>How the camera stands in one of the views. Angles are degrees, index 0 up and down, index 1 around.</summary>
public sealed partial class CameraConfig(bool syncCharaRotate, float baseOfsY, float baseAngX, float minAngX, float maxAngX, bool noComplementType, bool isDrawMe, bool isDrawOtherPc, bool isDrawNpc)
{
    public bool m_syncCharaRotate = syncCharaRotate;
    public float m_defaultBaseOfsY = baseOfsY, m_baseOfsY = baseOfsY, m_baseOfsAimY = 50;
    public float m_baseAngX = baseAngX, m_minAngX = minAngX, m_maxAngX = maxAngX;

    /// <summary>The camera jumps to its place instead of gliding.</summary>
    public bool m_noComplementType = noComplementType;
    public bool m_isDrawMe = isDrawMe, m_isDrawOtherPc = isDrawOtherPc, m_isDrawNpc = isDrawNpc;

    /// <summary>From afar the camera looks higher.</summary>
    public bool m_baseOfsY_affectedByDefaultDistance;

    public float[] m_ang = new float[2], m_rot = new float[2], m_angAim = new float[2];
    public float m_rate = 1;

    /// <summary>The camera is gliding to its place.</summary>
    public bool m_complement;

    /// <summary>Milliseconds.</summary>
    public long m_firstComplementTimer;

    public void reset()
    {
        Array.Clear(m_ang);
        Array.Clear(m_rot);
        (m_complement, m_rate, m_firstComplementTimer) = (false, 1, 0);
    }

    public void setDefaultBaseOfsY(float ofsY) => m_defaultBaseOfsY = m_baseOfsY = m_baseOfsAimY = ofsY;
}
