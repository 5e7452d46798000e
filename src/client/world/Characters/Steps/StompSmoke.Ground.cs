/*
 * Finds out what the ground under a character is made of and translates between that and the type
 * of stomp effect. LookAtGround casts a ray down and passes a hit with a usable material to
 * DrawObjectManager, along with this object. The two colour readers turn a texture pixel into an
 * attribute, either directly or through numbers stored in the material.
 */
namespace gameMainParts;

/// <summary>Reads from a map's material what the ground is made of.</summary>
public sealed partial class StompSmoke
{
    /// <summary>
    /// Starting above the place lets the ray meet ground that lies level with it or slightly
    /// higher.
    /// </summary>
    private const float RayAbove = 10;
    private const float RayLength = 20000;

    /// <summary>
    /// The order matters: the index of the strongest weight picks the name, with the base first,
    /// then red, green and blue.
    /// </summary>
    private static readonly Property[] GroundAttributePropertyNames = ["_AttrBase", "_AttrR", "_AttrG", "_AttrB"];

    /// <summary>For a pixel of an attribute texture. Its channels count in tenths.</summary>
    public static GroundAttribute GetGroundAttributeMapFromColor(Colour c) => (MathF.Round(c.R * 10), MathF.Round(c.G * 10), MathF.Round(c.B * 10)) switch
    {
        (0, 0, 10) => GroundAttribute.Gravel,
        (0, 10, 0) => GroundAttribute.Grass,
        (10, 0, 0) => GroundAttribute.Stone,
        (10, 10, 0) => GroundAttribute.Wood,
        (0, 10, 10) => GroundAttribute.Sand,
        (10, 0, 10) => GroundAttribute.Iron,
        (0, 10, 5) => GroundAttribute.Water,
        (10, 10, 10) => GroundAttribute.Carpet,
        (0, 5, 10) => GroundAttribute.Snow,
        _ => GroundAttribute.None,
    };

    /// <summary>For a pixel of a blend mask: its strongest channel above one half picks one of the material's attributes.</summary>
    public static GroundAttribute GetGroundAttributeMapFromColor2(Colour c, Material material)
    {
        if (!material.Has(GroundAttributePropertyNames[0]))
        {
            return GroundAttribute.None;
        }
        // The base enters with 0.5, so a channel must exceed that to win, and a tie keeps the
        // earlier entry. For (0.6, 0.8, 0.1) index 2 wins and _AttrG is read; for (0.5, 0.2, 0) it
        // stays _AttrBase.
        ReadOnlySpan<float> weights = [0.5f, c.R, c.G, c.B];
        int strongest = 0;
        for (int i = 1; i < weights.Length; i++)
        {
            strongest = weights[i] > weights[strongest] ? i : strongest;
        }
        return (GroundAttribute)material.GetInt(GroundAttributePropertyNames[strongest]);
    }

    /// <summary>
    /// Iron and Carpet, like None and Unknown, raise no effect.
    /// </summary>
    private static StompType GroundAttributeToStompMap(GroundAttribute ground) => ground switch
    {
        GroundAttribute.Sand or GroundAttribute.Gravel => StompType.DASH_SMOKE,
        GroundAttribute.Grass => StompType.GRASS,
        GroundAttribute.Stone or GroundAttribute.Wood => StompType.STONE,
        GroundAttribute.Snow => StompType.SNOW,
        GroundAttribute.Water => StompType.SPLASHSMALL,
        _ => StompType.NONE,
    };

    /// <summary>
    /// Not an exact inverse: Sand becomes DASH_SMOKE and returns as Gravel, and Wood returns as
    /// Stone.
    /// </summary>
    private static GroundAttribute StompToGroundAttributeMap(StompType type) => type switch
    {
        StompType.DASH_SMOKE => GroundAttribute.Gravel,
        StompType.SPLASH or StompType.SPLASHSMALL => GroundAttribute.Water,
        StompType.GRASS => GroundAttribute.Grass,
        StompType.STONE => GroundAttribute.Stone,
        StompType.SNOW => GroundAttribute.Snow,
        _ => GroundAttribute.None,
    };

    private void LookAtGround(Vector3 place)
    {
        if (!Casts.Ray(place + Vector3.UnitY * RayAbove, -Vector3.UnitY, out Hit hit, RayLength, DrawObjectManager.WalkableMask))
        {
            // With no walkable ground below, the attribute set earlier stays.
            return;
        }
        // Needs a renderer whose first shared material exists; otherwise the ground counts as
        // None.
        if (hit.Collider.Node.Get<Renderer>()?.Shared is [not null, ..])
        {
            DrawObjectManager.SetGroundAttribute(Node, this, hit);
        }
        else
        {
            SetAttribute(GroundAttribute.None);
        }
    }
}
