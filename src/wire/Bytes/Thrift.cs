namespace Wire;

/// <summary>Tells a buffer that has grown for one long message when to give the memory back: after many short ones in a row.</summary>
public struct Thrift
{
    /// <summary>Bytes that a buffer may always keep, and begins anew with.</summary>
    public const int Usual = 1 << 16;

    private const int ManyUses = 12;

    private int _shortUses;

    /// <summary>Call it once for each message.</summary>
    /// <param name="length">Of the buffer.</param>
    /// <param name="used">Bytes that the message needed of it.</param>
    public bool IsTooLong(int length, int used)
    {
        _shortUses = length > 2 * Usual && used <= Usual ? _shortUses + 1 : 0;
        return _shortUses >= ManyUses;
    }
}
