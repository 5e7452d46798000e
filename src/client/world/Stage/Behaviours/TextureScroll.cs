namespace yxMobile;

/// <summary>What the behaviours share that slide a texture over their node's mesh.</summary>
public abstract class TextureScroll : Behaviour
{
    /// <summary>Widths and heights of the texture in a second.</summary>
    public Vector2 uvAnimationRate = Vector2.UnitX;

    public string textureName = "_MainTex";

    /// <summary>Null while the node is not drawn.</summary>
    protected Renderer? Drawn => Node.Get<Renderer>() is { Enabled: true } renderer ? renderer : null;

    /// <summary>An offset one frame later. It keeps its sign.</summary>
    protected Vector2 Advanced(Vector2 offset)
    {
        offset += uvAnimationRate * FrameTime.Delta;
        return new(offset.X % 1, offset.Y % 1);
    }

    protected void Show(Renderer renderer, int material, Vector2 offset)
    {
        if ((uint)material < renderer.Own.Length)
        {
            renderer.Own[material]?.SetOffset(textureName, offset);
        }
    }
}
