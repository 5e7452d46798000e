namespace Server;

/// <summary>The way from the world to one client.</summary>
internal interface ILine
{
    /// <param name="frame">A whole server frame.</param>
    void Send(ReadOnlySpan<byte> frame);

    /// <summary>False while so much waits for the client that it should take that before it gets more answers.</summary>
    bool HasRoom { get; }

    /// <summary>Silence and damages on this line alone.</summary>
    Faults Faults { get; }

    /// <summary>A player goes on over it.</summary>
    void Keep();

    /// <summary>Its player has gone, or goes on over another one.</summary>
    void Release();

    /// <summary>Ends it without a word.</summary>
    void Drop();
}
