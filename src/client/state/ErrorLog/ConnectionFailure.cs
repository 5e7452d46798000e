namespace yxMobile;

/// <summary>The connection to the game server at the moment when it failed, for the error log.</summary>
public sealed record ConnectionFailure
{
    /// <summary>One of the IRMQ_STATE constants.</summary>
    public int State { get; init; }
    public IRMQState.ERROR_REASON Reason { get; init; }
    public string ReasonMemo { get; init; } = "";
    public string Date { get; init; } = "";

    /// <summary>When the connection was asked for.</summary>
    public string RequestDate { get; init; } = "";
    public string LastSendDate { get; init; } = "";
    public string LastRecvDate { get; init; } = "";
    public bool IsNetworkEnabled { get; init; }
    public long SentBytes { get; init; }
    public long ReceivedBytes { get; init; }

    /// <summary>Of the last minute: averages, and how long the messages took.</summary>
    public string RecentBytes { get; init; } = "";
    public string RecentTimes { get; init; } = "";

    /// <summary>How far the login was: one of the LASTGAMEMODESUB constants.</summary>
    public int LoginStep { get; init; }
    public GameDataSet.GAMEMODE Mode { get; init; }

    /// <returns>The same without its reason: it has been reported.</returns>
    public ConnectionFailure Forgotten() => this with { Reason = IRMQState.ERROR_REASON.NONE, ReasonMemo = "", Date = "" };
}
