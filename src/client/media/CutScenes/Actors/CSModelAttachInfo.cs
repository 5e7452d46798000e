namespace cutscene;

/// <summary>One thing that an actor wears or holds.</summary>
public sealed class CSModelAttachInfo
{
    /// <summary>The slot.</summary>
    public int m_attachId;

    public int m_model, m_texture;
}
