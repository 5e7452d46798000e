using System.Globalization;

namespace yxMobile;

/// <summary>The settings that a map's authors write into a node's name, between underscores. "M" stands for a minus sign.</summary>
public readonly struct NameFields(string text)
{
    private readonly string[] _fields = text.Split('_');

    public int Count => _fields.Length;

    public string this[int index] => index < _fields.Length ? _fields[index] : "";

    /// <returns><paramref name="otherwise"/> when the field is missing or no number.</returns>
    public float Number(int index, float otherwise = 0) =>
        float.TryParse(this[index].Replace('M', '-').Replace('m', '-'), NumberStyles.Float, CultureInfo.InvariantCulture, out float value)
        && float.IsFinite(value) ? value : otherwise;

    /// <exception cref="FormatException">The field is missing or no number.</exception>
    public float Required(int index) => Number(index, float.NaN) is var value and not float.NaN
        ? value
        : throw new FormatException($"Field {index} of \"{string.Join('_', _fields)}\" is no number.");

    /// <summary>Three fields from 0 to 255.</summary>
    public Colour Colour(int first, float otherwise = 0) =>
        new(Number(first, otherwise) / 255, Number(first + 1, otherwise) / 255, Number(first + 2, otherwise) / 255);

    public Colour RequiredColour(int first) => new(Required(first) / 255, Required(first + 1) / 255, Required(first + 2) / 255);
}
