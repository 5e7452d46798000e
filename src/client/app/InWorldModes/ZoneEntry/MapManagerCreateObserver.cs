namespace mainMode;

/// <summary>Keeps the connection alive while a zone is built.</summary>
public sealed class MapManagerCreateObserver(SendMessage? sender) : IProgressObserver
{
    public void poll() => sender?.sendSafeHeartBeatNotify();
}
