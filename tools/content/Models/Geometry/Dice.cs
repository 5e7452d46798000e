namespace ContentBuilder.Models.Geometry;

/// <summary>Random numbers that are the same on every machine, so that the same sources give the same content.</summary>
public sealed class Dice(int seed)
{
    private uint _state = seed == 0 ? 1 : (uint)seed;

    /// <summary>0 to 1, without 1.</summary>
    public double Next()
    {
        _state ^= _state << 13;
        _state ^= _state >> 17;
        _state ^= _state << 5;
        return _state / 4294967296.0;
    }

    public double Between(double low, double high) => low + (high - low) * Next();

    /// <summary>-0.5 to 0.5.</summary>
    public double Off() => Next() - 0.5;
}
