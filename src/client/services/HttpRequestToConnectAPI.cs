namespace yxMobile;

/// <summary>Asks the portal for items and points.</summary>
public sealed partial class HttpRequestToConnectAPI
{
    public enum ConnectApi
    {
        GetItemList = 0, UpdateORVPoint = 1
    }

    public enum NetworkStat
    {
        None, Communicate, Result, Exit, Error
    }

    public enum Result
    {
        None, Success, Failed
    }

    public NetworkStat m_stat;
    public Result m_result;
    public int m_errorCode = -1;

    /// <summary>Only while nothing else runs.</summary>
    public void ConnectAPI(ConnectApi api, bool option) => NotBuilt.Yet();
}
