namespace observer;

/// <summary>Hears of requests that got no answer.</summary>
public interface IPacketAnswerObserver
{
    void onError(int packetId, long requestId);
}
