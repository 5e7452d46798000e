namespace yxMobile;

/// <summary>Gets resources from the cache or the server.</summary>
public sealed partial class ResourceManager
{
    /// <summary>Bytes that one request asks for.</summary>
    public static int m_requestBlockSizeMax;

    public int m_requestBlockSize;

    public void setRequestBlockSizeMax(int size) => m_requestBlockSizeMax = size;

    public void proceed(float oneFrameSpeed) => NotBuilt.Yet();
}
