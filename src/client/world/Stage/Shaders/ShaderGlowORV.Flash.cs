namespace yxMobile;

/// <summary>The flash of a hit. It runs whether the outline is on or not.</summary>
public sealed partial class ShaderGlowORV
{
    private static readonly Property s_emissive = "_Emissive", s_emissiveColour = "_EmissiveColor";

    private List<Material> m_materialList = [];
    private Colour m_flashColor = Colour.White;

    /// <summary>Seconds that are left, and seconds in all.</summary>
    private float m_flashTime, m_flashFadeTime;

    /// <summary>Begins a flash that fades over <paramref name="time"/> seconds, or ends it.</summary>
    public void SetDamageFlash(Colour color, bool show, float time)
    {
        m_flashColor = color;
        UpdateMaterialInfo();
        foreach (Material material in m_materialList)
        {
            material.Set(s_emissive, show ? 1 : 0);
            material.Set(s_emissiveColour, color);
        }
        if (show)
        {
            m_flashTime = m_flashFadeTime = time;
        }
    }

    public void SetDamageFlashAlpha()
    {
        UpdateMaterialInfo();
        float alpha = m_flashTime > 0 ? m_flashColor.A * m_flashTime / m_flashFadeTime : 0;
        foreach (Material material in m_materialList)
        {
            material.Set(s_emissiveColour, alpha > 0 ? m_flashColor.WithAlpha(alpha) : m_flashColor);
        }
    }

    /// <summary>Only a flash asks for it: a model that is never hit keeps its shared materials.</summary>
    public void UpdateMaterialInfo()
    {
        m_materialList.Clear();
        Node.CollectBelow(ms_renderersWork);
        foreach (Renderer renderer in ms_renderersWork)
        {
            foreach (Material? material in renderer is SkinRenderer or MeshRenderer ? renderer.Own : [])
            {
                if (material.Live())
                {
                    m_materialList.Add(material);
                }
            }
        }
        ms_renderersWork.Clear();
    }

    protected override void Copied() => m_materialList = [];

    private void FadeFlash()
    {
        if (m_flashTime <= 0)
        {
            return;
        }
        m_flashTime = Math.Max(0, m_flashTime - FrameTime.Delta);
        if (m_flashTime > 0)
        {
            SetDamageFlashAlpha();
        }
        else
        {
            SetDamageFlash(Colour.White, show: false, 0);
        }
    }
}
