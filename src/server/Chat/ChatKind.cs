namespace Server;

/// <summary>Who hears a line. The numbers are the client's message types.</summary>
public enum ChatKind
{
    Public = 2,
    Party = 3,
    Near = 5,
    Whisper = 6,
    Guild = 7,
    Channel = 8,
}
