namespace zq3d;

/// <summary>Fades the materials of a renderer away.</summary>
public sealed class AutoFadeAllMaterials : Behaviour
{
    private Renderer? m_render;
    private float m_alpha;

    /// <summary>Seconds that the whole fade takes; 0 while there is none.</summary>
    private float m_decAlpha;

    /// <param name="time">Seconds.</param>
    public void SetParam(Renderer ren, float time)
    {
        m_render = ren;
        m_alpha = 1;
        m_decAlpha = time;
    }

    protected override void Frame()
    {
        if (m_decAlpha <= 0 || !m_render.Live())
        {
            return;
        }
        m_alpha = Math.Max(0, m_alpha - FrameTime.Delta / m_decAlpha);
        if (m_alpha == 0)
        {
            m_decAlpha = 0;
        }
        foreach (Material? material in m_render.Own)
        {
            material?.Colour = material.Colour.WithAlpha(m_alpha);
        }
    }
}
