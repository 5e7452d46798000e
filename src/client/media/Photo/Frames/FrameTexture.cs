namespace ScreenShot;

/// <summary>A corner or a side of the frame. It shows only while it has a picture.</summary>
public sealed class FrameTexture : Behaviour
{
    private Picture m_picture = null!;

    internal Picture Picture => m_picture;

    public static FrameTexture Create(Node parent, string name)
    {
        Node node = parent.Add(name);
        Picture picture = node.Picture(null);
        node.Active = false;
        return node.Add(new FrameTexture { m_picture = picture });
    }

    public void SetTexture(Texture? texture, int depth)
    {
        if (texture is not null)
        {
            m_picture.Depth = depth;
        }
        m_picture.Texture = texture;
        Node.Active = texture is not null;
    }

    /// <returns>Pixels; 0 without a picture.</returns>
    public int GetTextureWidth() => m_picture.Texture?.Width ?? 0;

    public int GetTextureHeight() => m_picture.Texture?.Height ?? 0;

    public bool IsActive() => Node.Active;
}
