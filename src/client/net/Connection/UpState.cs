namespace RMQ;

/// <summary>How far a session is on its way to a game server.</summary>
public static class UpState
{
    public const int UPST_UNKNOWN = 0;

    /// <summary>A game server will be asked for.</summary>
    public const int UPST_CONNECT_GS = 1;
    public const int UPST_CONNECT_GS_WAIT = 2;

    /// <summary>Game data flows.</summary>
    public const int UPST_CONNECTED = 3;

    /// <summary>Waits until another game server may be asked for.</summary>
    public const int UPST_SECOND_REQUEST = 4;
}
