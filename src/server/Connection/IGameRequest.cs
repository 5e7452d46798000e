namespace Server;

/// <summary>One kind of message that the client sends. A class that implements it is found by itself.</summary>
public interface IGameRequest
{
    /// <summary>A CL_ number of <see cref="Wire.ProtocolIds"/>.</summary>
    int Id { get; }

    /// <summary>Reads all fields, then does what they ask. Nothing else moves in the world meanwhile.</summary>
    void Answer(ref MessageFields fields, Player player);
}
