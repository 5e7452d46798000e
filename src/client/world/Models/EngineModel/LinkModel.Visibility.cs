namespace zq3d;

/// <summary>Whether and how the engine object is seen.</summary>
public sealed partial class LinkModel
{
    private const string NoTag = "Untagged";

    /// <summary>The plain legs, which wear no skirt.</summary>
    private const string PlainLegs = "pc01_m_bodylw_000";

    /// <summary>As it was set last.</summary>
    public bool visible = true;

    public Renderer? m_rendererSkirt;

    private Material? m_materialSkirt;
    private bool m_shadowOnly;

    /// <summary>The node's own tag, else that of the nearest node above it that has one.</summary>
    public static string getTag(Node? o)
    {
        while (o is { Tag: "" or NoTag })
        {
            o = o.Parent;
        }
        return o?.Tag ?? NoTag;
    }

    /// <summary>A model that can fade comes in softly.</summary>
    public void setVisible(bool f)
    {
        if (engineObject is null)
        {
            return;
        }
        if (f)
        {
            FadeTo(1, atOnce: false);
        }
        visible = f;
        if (targetCircle.Live())
        {
            targetCircle.Active = f;
            return;
        }
        foreach (Renderer renderer in renderers)
        {
            if (renderer.Live() && !NameHas(renderer.Node, "null_c_"))
            {
                renderer.Enabled = f && (effectVisible || !IsEffect(renderer));
            }
        }
        setRendererSkirt(true);
    }

    /// <summary>The skirt shows only with legs that have one.</summary>
    public void setRendererSkirt(bool f)
    {
        if (m_rendererSkirt.Live() && m_materialSkirt is not null)
        {
            m_rendererSkirt.Enabled = f && visible && m_materialSkirt.MainTexture?.Name.Contains(PlainLegs) == false;
        }
    }

    public void fadeoutAlpha(bool nowZeroAlpha)
    {
        if (engineObject is { Active: true })
        {
            FadeTo(0, nowZeroAlpha);
            targetCircle?.Active = false;
        }
    }

    public float getColorAlpha() => FirstBehaviour?.getCharaCurrentAlpha() ?? 1;

    public void setShadowOnly(bool shadowOnly)
    {
        m_shadowOnly = shadowOnly;
        foreach (Renderer renderer in renderers)
        {
            if (renderer.Shadow is ShadowMode.On or ShadowMode.OnlyShadow)
            {
                renderer.Shadow = shadowOnly ? ShadowMode.OnlyShadow : ShadowMode.On;
            }
        }
        if (shadowOnly)
        {
            stopParticle();
        }
        else
        {
            playParticle();
        }
        pauseUpdateParticleEmitterController(shadowOnly);
    }

    /// <summary>For the parts that it has now; a model that is still loading needs another call.</summary>
    public void ShowShadow(bool show)
    {
        showShadow = show;
        foreach (Renderer renderer in renderers)
        {
            renderer.ShadowPaused = !show;
        }
    }

    private void FadeTo(float alpha, bool atOnce)
    {
        foreach (ModelBehaviour behaviour in behaviours)
        {
            if (behaviour.isShaderCharacterAlpha())
            {
                behaviour.SetCharaCurrentAlpha(alpha, atOnce);
            }
        }
    }
}
