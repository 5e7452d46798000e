namespace mainMode;

/// <summary>How long the client waits for the server: as long as something still arrives.</summary>
internal static class Patience
{
    /// <param name="since">When something last moved, in milliseconds of the client's clock. Starts anew when something arrives.</param>
    /// <param name="limit">Milliseconds.</param>
    public static bool IsOver(IRMQ rmq, ref long since, int limit)
    {
        long now = JavaSystem.currentTimeMillisStatic();
        if (now - since < limit)
        {
            return false;
        }
        bool moves = rmq.isNowResourceDownloading() && rmq.getStopResourceDownloadTime() < limit || rmq.getProgress() > 0 && rmq.getStopProgressTime() < limit;
        if (moves)
        {
            since = now;
        }
        return !moves;
    }
}
