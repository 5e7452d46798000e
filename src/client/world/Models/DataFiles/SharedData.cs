using System.Globalization;

namespace zq3d;

/// <summary>The pools of a data file. A value code names one entry: its type in the low four bits, its index above them.</summary>
public sealed class SharedData
{
    private const int TypeBits = 4, TypeMask = 15;
    private const int LastInt = 2, LastShort = 5, Fixed27 = 6, Fixed19 = 7, Fixed15 = 8, Text = 9;

    // Null when the file has none of the kind.
    public int[]? arrayInt;
    public short[]? arrayShort;
    public string[]? arrayText;

    public int getInt(int code, int def) => Number(code, "getInt:") is { } number ? (int)number : def;

    public float getFloat(int code, float def) => Number(code, "getFloat:") is { } number ? (float)number : def;

    public string? getRefText(int code, string? def)
    {
        if ((code & TypeMask) == Text)
        {
            return Holds(arrayText, code, "getRefText:") ? arrayText![code >> TypeBits] : def;
        }
        if (Number(code, "getRefText:") is not { } number)
        {
            return def;
        }
        return (code & TypeMask) <= LastShort
            ? ((int)number).ToString(CultureInfo.InvariantCulture)
            : ((float)number).ToString(CultureInfo.InvariantCulture);
    }

    /// <returns>Null outside the pool.</returns>
    internal string? TextAt(int index) => arrayText is not null && (uint)index < arrayText.Length ? arrayText[index] : null;

    /// <summary>A double holds every integer and every float of the pools exactly.</summary>
    private double? Number(int code, string caller)
    {
        int type = code & TypeMask, index = code >> TypeBits;
        if (type is > LastInt and <= LastShort)
        {
            return Holds(arrayShort, code, caller) ? arrayShort![index] : null;
        }
        if (type >= Text || !Holds(arrayInt, code, caller))
        {
            return null;
        }
        int stored = arrayInt![index];
        return type switch
        {
            Fixed27 => (double)MathF.ScaleB(stored, -27),
            Fixed19 => (double)MathF.ScaleB(stored, -19),
            Fixed15 => (double)MathF.ScaleB(stored, -15),
            _ => stored,
        };
    }

    private static bool Holds(Array? pool, int code, string caller)
    {
        int index = code >> TypeBits;
        if (pool is not null && (uint)index < pool.Length)
        {
            return true;
        }
        Utilzq3d.trace(caller + index);
        return false;
    }
}
