namespace yxMobile;

/// <summary>Hears from the motion of the scene, and tells the window.</summary>
public sealed class Gacha2AnimeEventHandler : Behaviour
{
    private static Gacha2WindowController? Window => Game.m_gacha2Window.m_gacha2Window;

    public void AnimEvent_Damage() => Window?.DamageAnim();

    public void AnimEvent_Finish() => Window?.FinishAnim();

    public void AnimEvent_FinalCut() => Window?.FinalCut();
}
