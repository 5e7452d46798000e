namespace observer;

/// <summary>Takes messages of the game server that it asked for with <see cref="RecvMessage.addRecvProcMap"/>. Main thread.</summary>
public interface IRecvMessageObserver
{
    /// <param name="binAdp">Stands at the start of the body, at index 0 of its array. Read it now: the array is filled again.</param>
    void recvMessage(int protocolType, BinaryAdapter binAdp);

    /// <summary>The same with the bytes themselves; only observers call it on themselves.</summary>
    void recvMessage(int protocolType, byte[] data, int dataLength)
    {
    }

    /// <summary>A request got no answer.</summary>
    void recvError(int protocolType, long requestId)
    {
    }

    /// <returns>True when the resource was wanted.</returns>
    bool recvMessage(string resourceId, IDownloadResource dlRes) => false;
}
