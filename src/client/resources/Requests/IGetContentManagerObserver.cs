namespace yxMobile;

/// <summary>Asked for content.</summary>
public interface IGetContentManagerObserver
{
    /// <param name="resultCode">0 when it is there.</param>
    /// <param name="data">Null when there is none.</param>
    void getContent(int key, int resultCode, int type, int id, int param, string uri, int mimeType, byte[]? data);
}
