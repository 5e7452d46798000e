namespace cutscene;

/// <summary>What covers the picture: while the cut-scene is made ready, where its timeline wants a colour, and at its end.</summary>
public sealed partial class CutsceneManager
{
    /// <summary>Messages stand over the timeline's own colours, but not over the darkness before it.</summary>
    private const int DEPTH_LOADING_BACKGROUND = 0, DEPTH_MESSAGE_BACKGROUND = -2;

    /// <summary>Frames of the timeline that are drawn behind the mask, so that nothing half made is seen.</summary>
    private const int MaskedFrames = 2;

    private readonly UI_EffectFade m_effectFadeInOut = new(), m_effectScreenMask = new(), m_effectEndScreenMask = new();

    private int m_effectScreenMaskDrawOffCount;

    /// <summary>Until then the timeline's colour stays, also after the cut-scene. 0 for not at all.</summary>
    private long m_effectFadeDrawExtendTime;

    /// <summary>A cut-scene darkens the screen.</summary>
    public bool isScreenMask() => m_effectScreenMask.IsOn();

    public void ScreenMaskOn() => Cover(m_effectScreenMask, Tones.Curtain, DEPTH_LOADING_BACKGROUND);

    public void ScreenMaskOff()
    {
        m_effectScreenMask.End();
        m_effectScreenMaskDrawOffCount = 0;
        m_effectScreenMask.DestroyObj();
    }

    /// <summary>The event is over: what still covers the screen goes.</summary>
    public void closeLayer()
    {
        if (m_effectFadeDrawExtendTime != 0)
        {
            m_effectFadeDrawExtendTime = Now - 1;
        }
    }

    public void draw(Graphics g, int drawType, int dcFlags)
    {
        m_effectFadeInOut.Draw();
        if (m_effectFadeDrawExtendTime != 0 && Now > m_effectFadeDrawExtendTime)
        {
            m_effectFadeDrawExtendTime = 0;
            Uncover(m_effectFadeInOut, destroy: true);
        }
        m_effectScreenMask.Draw();
        m_effectEndScreenMask.Draw();
        if (m_scriptSkipButton.Live() && m_mode != Step.PLAY_PLAY)
        {
            HideSkipButtons();
        }
    }

    private static void Cover(UI_EffectFade effect, Colour colour, int depth)
    {
        effect.End();
        effect.Clear(UI_EffectFade.EF_TYPE_FADE, 0);
        effect.SetColor(colour);
        effect.SetDepth(depth);
        effect.Start();
    }

    private static void Uncover(UI_EffectFade effect, bool destroy)
    {
        effect.End();
        if (destroy)
        {
            effect.DestroyObj();
        }
    }

    private void DarkenScreen(bool atOnce)
    {
        UI_EffectFade mask = m_effectScreenMask;
        mask.End();
        mask.Clear(UI_EffectFade.EF_TYPE_FADEOUT, 1);
        mask.SetColor(Tones.Curtain);
        mask.SetDepth(DEPTH_LOADING_BACKGROUND);
        (mask.m_nEffectCount, mask.m_nMoveCount) = atOnce ? (Opaque, Opaque + 1) : (0, MaskStep);
        mask.Start();
    }
}
