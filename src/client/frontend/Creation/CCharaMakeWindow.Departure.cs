/*
 * Plays the farewell before the game begins, as a small state machine. StartGameAnim sets the
 * sparks, the motion and the sound going; the window's proceed then calls updateStartGameAnim in
 * each frame until it returns false, and closes the window.
 */
namespace yxMobile;

/// <summary>The new character fades away in sparks, and then the screen does.</summary>
public sealed partial class CCharaMakeWindow
{
    /// <summary>Of the character's opacity, in a second.</summary>
    private const float FadeSpeed = 0.4f;

    private ModeParticleAnim m_animMode = ModeParticleAnim.Nop;

    /// <summary>How far the character has faded, 0 to 1.</summary>
    private float m_animTimer;

    private enum ModeParticleAnim
    {
        Nop = -1, Start, Wait, End
    }

    private void StartGameAnim()
    {
        (m_animMode, m_animTimer) = (ModeParticleAnim.Start, 0);
        View.particleAnimStart();
        m_modelCharaCreate?.changeAction(ORVPlayerCharacter.MOTION_CHARAMAKE, repeat: false, force: true);
        View.PlayStartGameWarpSE();
    }

    /// <returns>False when it is over.</returns>
    private bool updateStartGameAnim(float seconds)
    {
        View.changeCharaViewNormal(resetFlag: true);
        switch (m_animMode)
        {
            case ModeParticleAnim.Nop:
                return false;
            case ModeParticleAnim.Start:
                m_animMode = ModeParticleAnim.Wait;
                break;
            case ModeParticleAnim.Wait when View.isParticleAnim():
                // At 0.4 a second the fade takes 2.5 seconds: after one second the timer is 0.4
                // and the opacity 0.6. A finished motion completes the fade at once.
                m_animTimer = m_modelCharaCreate?.isActionEnd() == true ? 1 : Math.Min(m_animTimer + FadeSpeed * seconds, 1);
                View.setCharaViewAlpha(1 - m_animTimer);
                break;
            case ModeParticleAnim.Wait:
                View.setCharaViewAlpha(0);
                View.startFadeOut();
                m_animMode = ModeParticleAnim.End;
                break;
            case ModeParticleAnim.End when !View.isFadeOut():
                // This call still returns true; the next one finds Nop and returns false.
                m_animMode = ModeParticleAnim.Nop;
                break;
        }
        return true;
    }
}
