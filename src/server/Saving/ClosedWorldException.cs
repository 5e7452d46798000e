namespace Server;

/// <summary>The world's file cannot be used at present. It stays as it is.</summary>
/// <param name="reason">What the player reads.</param>
internal sealed class ClosedWorldException(Words reason, Exception? cause = null) : Exception(reason.En, cause)
{
    public Words Reason => reason;
}
