/*
 * Describes one object on a player's land: its ids, position, rotation, scale and text properties.
 * The constructor derives the pedestal from two of the properties once, so later changes to
 * m_property do not reach it.
 */
namespace yxMobile;

/// <summary>Where one object stands on a player's land.</summary>
public sealed class LandLayoutDataSet
{
    public readonly string m_layoutId, m_resourceId;
    public readonly Vector3 m_position;
    public readonly Quaternion m_rotation;
    public readonly float m_scale;
    public readonly Dictionary<string, string> m_property;

    /// <summary>The object that carries it, and the node of that object's model; both empty without one.</summary>
    public readonly string m_pedestalResourceId = "", m_pedestalNodePath = "";

    public LandLayoutDataSet(
        string layoutId, string resourceId,
        float posX, float posY, float posZ,
        float rotX, float rotY, float rotZ, float rotW,
        float scale, Dictionary<string, string>? property)
    {
        m_layoutId = layoutId;
        m_resourceId = resourceId;
        m_position = new(posX, posY, posZ);
        m_rotation = new(rotX, rotY, rotZ, rotW);
        m_scale = scale;
        // The caller's dictionary is kept, not copied. Null becomes an empty one, so GetProperty
        // needs no check.
        m_property = property ?? [];
        // Both values must be there and not empty; with only one of them, both pedestal fields
        // stay empty.
        if (GetProperty("attach_resource_id") is { Length: > 0 } pedestal && GetProperty("attach_node_path") is { Length: > 0 } node)
        {
            m_pedestalResourceId = pedestal;
            m_pedestalNodePath = node;
        }
    }

    public string resourceId => m_resourceId;

    /// <summary>
    /// Null when the key is missing.
    /// </summary>
    public string? GetProperty(string key) => m_property.GetValueOrDefault(key);
}
