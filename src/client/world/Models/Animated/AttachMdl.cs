namespace zq3d;

/// <summary>A model that another one carries: a weapon, a hat, hair.</summary>
public sealed class AttachMdl
{
    /// <summary>The owner's slot.</summary>
    public int m_attachId = -1;

    public MdlBase? m_obj;

    /// <summary>The model is destroyed when the record is replaced or its carrier is destroyed.</summary>
    public bool m_loadedAfterAttachDestroy = true;

    public AttachMdl()
    {
    }

    /// <param name="local">It is copied.</param>
    public AttachMdl(int attachId, int at, MdlBase? obj, Matrix? local, string? ugcResourceName)
    {
        m_attachId = attachId;
        m_obj = obj;
    }

    public void destroy()
    {
        m_obj?.destroy();
        m_obj = null;
    }

    public void setVisible(bool visible) => m_obj?.setVisible(visible);

    public void setVisibleEngine(bool visible) => m_obj?.setVisibleEngine(visible);

    public void setShadowOnly(bool shadowOnly) => m_obj?.setShadowOnly(shadowOnly);

    public void fadeoutAlpha(bool nowZeroAlpha) => m_obj?.fadeoutAlpha(nowZeroAlpha);

    [Spare]
    public int getModelId() => m_obj?.getModelId() ?? 0;

    [Spare]
    public int getModelHeadFlag() => m_obj?.getModelHeadFlag() ?? 0;
}
