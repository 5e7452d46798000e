/*
 * Joins a shader with the values set for it, and with a queue and keywords of its own. A number is
 * looked up among the material's values first and then among the shader's defaults; textures have
 * no such second step. Changes of shader, queue, keywords and values raise one Version, which
 * Surface.Refresh compares to learn when its results are stale.
 */
namespace Engine;

/// <summary>A shader with the values that it is drawn with.</summary>
public sealed class Material : PropertyValues
{
    internal static readonly Property ColourProperty = "_Color", MainTextureProperty = "_MainTex";

    private readonly HashSet<string> _keywords = [];
    private Shader _shader;
    private int? _queue;

    public Material(Shader shader, string name = "")
    {
        _shader = shader;
        Name = name;
    }

    /// <summary>A copy with the same values.</summary>
    public Material(Material other)
    {
        // The copy gets its own keyword set and values, so later changes on one side do not reach
        // the other. Its Version counts for itself.
        _shader = other._shader;
        _queue = other._queue;
        Name = other.Name;
        _keywords.UnionWith(other._keywords);
        CopyValues(other);
    }

    public Shader Shader
    {
        get => _shader;
        set
        {
            if (_shader != value)
            {
                _shader = value;
                Version++;
            }
        }
    }

    /// <summary>Lower is drawn first; from 2501 on back to front. The shader's own until it is set.</summary>
    public int Queue
    {
        get => _queue ?? _shader.Queue;
        set
        {
            // Compares with the stored number, not the one in force: setting 2000 on a shader of
            // queue 2000 pins it, and it stays when the shader changes.
            if (_queue != value)
            {
                _queue = value;
                Version++;
            }
        }
    }

    public Texture? MainTexture
    {
        get => GetTexture(MainTextureProperty);
        set => Set(MainTextureProperty, value);
    }

    public Colour Colour
    {
        get => GetColour(ColourProperty);
        set => Set(ColourProperty, value);
    }

    /// <summary>True for what the shader uses and for what was set by hand.</summary>
    public bool Has(Property property) => TryGet(property, out Vector4 _) || TryGet(property, out Texture? _) || _shader.Uses(property);

    public void SetScale(Property texture, Vector2 scale)
    {
        // Scale and offset share one vector, so the other half must be read and written back.
        Vector4 now = PlacementOf(texture, out Property place);
        Set(place, new Vector4(scale, now.Z, now.W));
    }

    public void SetOffset(Property texture, Vector2 offset)
    {
        Vector4 now = PlacementOf(texture, out Property place);
        Set(place, new Vector4(now.X, now.Y, offset.X, offset.Y));
    }

    public Vector2 GetScale(Property texture)
    {
        Vector4 now = PlacementOf(texture, out _);
        return new(now.X, now.Y);
    }

    public Vector2 GetOffset(Property texture)
    {
        Vector4 now = PlacementOf(texture, out _);
        return new(now.Z, now.W);
    }

    public void Switch(string keyword, bool on)
    {
        // Add and Remove return true only when the set changed, so repeating a switch leaves
        // Version alone.
        if (on ? _keywords.Add(keyword) : _keywords.Remove(keyword))
        {
            Version++;
        }
    }

    public bool IsSwitched(string keyword) => _keywords.Contains(keyword);

    /// <summary>
    /// GetVector calls this, so GetColour, GetFloat and GetInt fall back to the shader's defaults
    /// as well.
    /// </summary>
    internal override bool TryGet(Property property, out Vector4 value) => base.TryGet(property, out value) || _shader.Default(property, out value);

    private Vector4 PlacementOf(Property texture, out Property place)
    {
        place = texture.Placement;
        // Without a stored placement a texture counts as unscaled and unmoved: SetOffset with
        // (0.5, 0) then stores (1, 1, 0.5, 0).
        return TryGet(place, out Vector4 value) ? value : new(1, 1, 0, 0);
    }
}
