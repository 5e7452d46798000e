namespace yxMobile;

/// <summary>
/// What the ground is made of, for the dust and sound of steps. Its material tells: by a map of attributes, by its blend mask, or as one
/// number.
/// </summary>
public sealed partial class DrawObjectManager
{
    private static readonly Property s_attributeMap = "_AttrTex", s_blendMask = "_blemd_mask", s_baseAttribute = "_AttrBase";

    public static void SetGroundAttribute(DrawObjectManagerObject dobj, in Hit hit) =>
        SetGroundAttribute(dobj.getTransform(), dobj.m_sprite?.getStompSmokeComponent(), hit);

    /// <param name="obj">The model whose steps these are.</param>
    public static void SetGroundAttribute(Node? obj, StompSmoke? ss, in Hit hit) => ReadSurface(obj is null ? null : ss, hit, roughly: false);

    /// <param name="roughly">A colour of the map that means nothing counts as the nearest pure one.</param>
    private static void ReadSurface(StompSmoke? steps, in Hit hit, bool roughly)
    {
        if (steps is not null && hit.Collider?.Node.Get<Renderer>()?.Shared is [{ } material, ..] && AttributeOf(material, hit, roughly) is { } attribute)
        {
            steps.SetAttribute(attribute);
        }
    }

    /// <returns>Null when the picture that would tell cannot be read.</returns>
    private static GroundAttribute? AttributeOf(Material material, in Hit hit, bool roughly)
    {
        if (material.GetTexture(s_attributeMap) is { } map)
        {
            if (PixelAt(map, hit.Uv) is not { } pixel)
            {
                return null;
            }
            GroundAttribute exact = StompSmoke.GetGroundAttributeMapFromColor(pixel);
            return roughly && exact == GroundAttribute.None
                ? StompSmoke.GetGroundAttributeMapFromColor(new(MathF.Round(pixel.R), MathF.Round(pixel.G), MathF.Round(pixel.B)))
                : exact;
        }
        if (material.GetTexture(s_blendMask) is { } mask)
        {
            return PixelAt(mask, hit.Uv2) is { } weights ? StompSmoke.GetGroundAttributeMapFromColor2(weights, material) : null;
        }
        return material.Has(s_baseAttribute) ? (GroundAttribute)material.GetInt(s_baseAttribute) : GroundAttribute.None;
    }

    private static Colour? PixelAt(Texture picture, Vector2 uv) => picture.Readable
        ? picture.GetPixel(Math.Clamp((int)(uv.X * picture.Width), 0, picture.Width - 1), Math.Clamp((int)(uv.Y * picture.Height), 0, picture.Height - 1))
        : null;
}
