namespace yxMobile;

/// <summary>The generations of status messages. Servers of all three are understood.</summary>
internal enum StatusLayout
{
    /// <summary>Its chunks are known as version 2.</summary>
    Layout10 = 10,
    Layout11,
    Layout12
}
