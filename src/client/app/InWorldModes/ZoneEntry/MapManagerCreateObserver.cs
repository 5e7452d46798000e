namespace mainMode;

/// <summary>Keeps the connection alive while a zone is built.</summary>
public sealed class MapManagerCreateObserver(SendMessage? sender) : IProgressObserver
{
    private int _progress;

    public void addProgress(int step) => _progress += step;

    public void setLabel(string label) { }

    public void poll() => sender?.sendSafeHeartBeatNotify();
}
