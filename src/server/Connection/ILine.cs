namespace Server;

/// <summary>The way from the world to one client.</summary>
internal interface ILine
{
    /// <param name="frame">A whole server frame.</param>
    void Send(ReadOnlySpan<byte> frame);

    /// <summary>Ends it without a word.</summary>
    void Drop();
}
