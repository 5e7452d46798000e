namespace util;

/// <summary>Reads the payload of a server message.</summary>
public sealed class BinaryAdapter
{
    public string readSz2() => NotBuilt.Yet<string>();
}
