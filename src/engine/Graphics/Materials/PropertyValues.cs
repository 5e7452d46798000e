/*
 * Keeps a small set of values by property in two arrays, one for vectors and one for textures.
 * Colours, floats and ints are packed into a Vector4, so the kind is not remembered and a float
 * can be read back as a colour. Setting searches by Property.Id, then replaces in place or
 * appends. Version grows when something differs, which lets holders of derived results compare a
 * number instead of the values. Material overrides the lookup of numbers to add defaults.
 */
namespace Engine;

/// <summary>Named values for a shader: numbers, vectors, colours and textures.</summary>
/// <remarks>A handful of entries, so they are searched one by one. What was never set reads as zero or null.</remarks>
public abstract class PropertyValues : EngineObject
{
    /// <summary>
    /// Only the entries below the count are valid; after ClearValues old numbers still lie behind
    /// it.
    /// </summary>
    private (int Id, Vector4 Value)[] _numbers = [];
    private (int Id, Texture? Value)[] _textures = [];
    private int _numberCount, _textureCount;

    /// <summary>Grows with each real change.</summary>
    internal int Version { get; private protected set; }

    public void Set(Property property, Colour value) => Set(property, value.ToVector());

    public void Set(Property property, float value) => Set(property, new Vector4(value, 0, 0, 0));

    /// <summary>
    /// Whole numbers pass through a float, so they are exact only up to 16777216 either way from
    /// zero.
    /// </summary>
    public void Set(Property property, int value) => Set(property, (float)value);

    public void Set(Property property, Vector4 value)
    {
        for (int i = 0; i < _numberCount; i++)
        {
            if (_numbers[i].Id == property.Id)
            {
                if (_numbers[i].Value != value)
                {
                    _numbers[i].Value = value;
                    Version++;
                }
                return;
            }
        }
        Add(ref _numbers, ref _numberCount, (property.Id, value));
        Version++;
    }

    /// <summary>
    /// Null is stored as an entry of its own, and TryGet then returns true. In Overrides this hides
    /// the material's texture instead of letting it through.
    /// </summary>
    public void Set(Property property, Texture? value)
    {
        for (int i = 0; i < _textureCount; i++)
        {
            if (_textures[i].Id == property.Id)
            {
                if (_textures[i].Value != value)
                {
                    _textures[i].Value = value;
                    Version++;
                }
                return;
            }
        }
        Add(ref _textures, ref _textureCount, (property.Id, value));
        Version++;
    }

    public Colour GetColour(Property property)
    {
        Vector4 v = GetVector(property);
        return new(v.X, v.Y, v.Z, v.W);
    }

    public float GetFloat(Property property) => GetVector(property).X;

    public int GetInt(Property property) => (int)GetVector(property).X;

    public Vector4 GetVector(Property property) => TryGet(property, out Vector4 value) ? value : default;

    public Texture? GetTexture(Property property) => TryGet(property, out Texture? value) ? value : null;

    internal virtual bool TryGet(Property property, out Vector4 value)
    {
        for (int i = 0; i < _numberCount; i++)
        {
            if (_numbers[i].Id == property.Id)
            {
                value = _numbers[i].Value;
                return true;
            }
        }
        value = default;
        return false;
    }

    internal bool TryGet(Property property, out Texture? value)
    {
        for (int i = 0; i < _textureCount; i++)
        {
            if (_textures[i].Id == property.Id)
            {
                value = _textures[i].Value;
                return true;
            }
        }
        value = null;
        return false;
    }

    private protected void ClearValues()
    {
        Version += _numberCount + _textureCount == 0 ? 0 : 1;
        // Drops the references so that the textures can be collected. The numbers hold none, so
        // resetting their count is enough.
        Array.Clear(_textures);
        (_numberCount, _textureCount) = (0, 0);
    }

    /// <summary>Costs next to nothing when all is as before: some set the same values in every frame.</summary>
    private protected void CopyValues(PropertyValues other)
    {
        // Order counts: the same values set in another order are copied again. The early return
        // also protects a copy onto itself, which ClearValues would empty.
        if (_numbers.AsSpan(0, _numberCount).SequenceEqual(other._numbers.AsSpan(0, other._numberCount))
            && _textures.AsSpan(0, _textureCount).SequenceEqual(other._textures.AsSpan(0, other._textureCount)))
        {
            return;
        }
        // The copy replaces and does not merge, so names that the other lacks are gone afterwards.
        ClearValues();
        for (int i = 0; i < other._numberCount; i++)
        {
            Add(ref _numbers, ref _numberCount, other._numbers[i]);
        }
        for (int i = 0; i < other._textureCount; i++)
        {
            Add(ref _textures, ref _textureCount, other._textures[i]);
        }
        // Needed when this was empty before, as ClearValues then leaves Version alone. Otherwise
        // Version grows by two, which is harmless because readers only test for equality.
        Version++;
    }

    private static void Add<T>(ref T[] items, ref int count, T item)
    {
        if (count == items.Length)
        {
            // Capacity goes 0, 4, 8, 16, so an object without values allocates no room for them.
            Array.Resize(ref items, Math.Max(4, count * 2));
        }
        items[count++] = item;
    }
}
