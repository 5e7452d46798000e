namespace yxMobile;

/// <summary>Asks the game server for contents by their addresses, such as pictures. It keeps nothing. Main thread.</summary>
public sealed class GetContentManager : IRecvMessageObserver
{
    private readonly List<RequestElm> m_request_que = [];
    private int m_nextKey = 1;

    /// <summary>What a content is.</summary>
    public enum MimeType
    {
        Text, Binary, Gif, Png, Jpeg
    }

    public bool initialize()
    {
        m_nextKey = 1;
        return cleanup();
    }

    /// <summary>Forgets all requests and tells nobody.</summary>
    public bool cleanup()
    {
        m_request_que.Clear();
        return true;
    }

    public void registerRecvMessage(RecvMessage rm) => rm.addRecvProcMap(PROTOCOL_ID.SV_GET_CONTENT_RESPONSE, this, GameDataSet.GAMEMODE.NONE, "GetContentManager");

    /// <returns>1 and up; never 0, which stands for no request.</returns>
    public int nextKey()
    {
        int key = m_nextKey == int.MaxValue ? 1 : m_nextKey;
        m_nextKey = key + 1;
        return key;
    }

    /// <param name="type">The asker's own; the answer brings it back.</param>
    /// <returns>The request's key; 0 when the connection takes nothing.</returns>
    public int getContent(string uri, int type, int id, int param, IGetContentManagerObserver? obs)
    {
        int key = nextKey();
        if (!Requests.clientGetContentRequest(uri, key, id, param))
        {
            return 0;
        }
        m_request_que.Add(new(uri, type, id, param, obs, key));
        return key;
    }

    /// <summary>The answer will be ignored.</summary>
    public void cancelContent(int key) => m_request_que.RemoveAll(r => r.m_key == key);

    public void recvMessage(int protocolType, BinaryAdapter binAdp)
    {
        int key = binAdp.readInt32(), resultCode = binAdp.readInt32();
        if (m_request_que.Find(r => r.m_key == key) is not { } request)
        {
            return;
        }
        m_request_que.Remove(request);
        binAdp.skipString(); // the address
        binAdp.skipInt32();
        binAdp.skipInt64();
        int mimeType = binAdp.readInt32();
        byte[]? data = resultCode == 0 ? binAdp.readBin32() : null;
        request.m_obs?.getContent(key, resultCode, request.m_type, request.m_id, request.m_param, request.m_uri, mimeType, data is [] ? null : data);
    }

    [Spare]
    public void recvMessage(int protocolType, byte[] data, int dataLength) => recvMessage(protocolType, new BinaryAdapter(data, 0, dataLength));

    public bool recvMessage(string resourceId, IDownloadResource dlRes) => true;

    private sealed record RequestElm(string m_uri, int m_type, int m_id, int m_param, IGetContentManagerObserver? m_obs, int m_key);
}
