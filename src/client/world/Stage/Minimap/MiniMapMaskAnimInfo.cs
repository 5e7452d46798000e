/*
 * Animates one fog block as it opens. StageAdapter calls Advance while isEnabled holds, then drops
 * the entry, and reads m_alpha for the fog's strength.
 */
namespace gameMainParts;

/// <summary>The fog of one block as it goes: it spins and fades, then shrinks.</summary>
public sealed class MiniMapMaskAnimInfo
{
    /// <summary>
    /// Runs on through both steps without a reset, so both time limits count from the start.
    /// </summary>
    public float m_animTime;

    /// <summary>Degrees from -180 to 180.</summary>
    public float m_rotate;

    public float m_alpha = 1, m_scale = 1;

    /// <summary>Changes in a second.</summary>
    public float m_rotateAcc = 1, m_alphaAcc = 1, m_scaleAcc = 1;

    public STEP m_step;

    public enum STEP
    {
        /// <summary>
        /// The order matters, as Advance moves on by adding one.
        /// </summary>
        INIT, ROTATE, SCALE, END
    }

    public bool isEnabled => m_step != STEP.END;

    /// <summary>
    /// Call it while isEnabled holds: a step past END would make that true again.
    /// </summary>
    public void Advance(float seconds, GuiManager tuning)
    {
        if (m_step == STEP.INIT)
        {
            m_step = STEP.ROTATE;
            m_rotateAcc = tuning.m_mmMaskRotateAccInit;
            m_alphaAcc = tuning.m_mmMaskAlphaAccInit;
            m_scaleAcc = tuning.m_mmMaskScaleAccInit;
        }
        // Wraps the angle: 190 becomes -170.
        m_rotate = MathF.IEEERemainder(m_rotate + m_rotateAcc * seconds, 360);
        m_rotateAcc += tuning.m_mmMaskRotateAccStep * seconds;
        m_alpha = Math.Max(0, m_alpha - m_alphaAcc * seconds);
        if (m_step == STEP.SCALE)
        {
            m_scale = Math.Max(0, m_scale - m_scaleAcc * seconds);
            m_scaleAcc += m_alphaAcc * seconds;
        }
        if (m_animTime > (m_step == STEP.ROTATE ? tuning.m_mmMaskRotateStepTime : tuning.m_mmMaskScaleStepTime))
        {
            m_step++;
        }
        m_animTime += seconds;
    }
}
