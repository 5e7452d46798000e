namespace yxMobile;

/// <summary>Points of the account, which the server tells.</summary>
public sealed partial class GameDataSet
{
    public const int PAYITEM_VENDOR_ID_ZQ = 1000001, PAYITEM_VENDOR_ID_KETO = 1000002;

    /// <summary>Until when the player has subscribed, as the server counts; 0 without.</summary>
    private long m_subscribeInfo;

    public void recvAccountPointFromByte(BinaryAdapter body)
    {
        m_myStatus.m_miniKxPoint = new(body.readInt64(), body.readInt64());
        if (body.leftSize() >= 1)
        {
            m_myStatus.SetMiniKorbPoint(new(body.readInt64(), body.readInt64()));
        }
    }

    /// <summary>Who came back from a web page sees the new points. Who is still there has not come back.</summary>
    public void onRecvAccountPoint() => m_resumePhase = m_resumePhase == ResumePhase.OPEN_WEB ? ResumePhase.OPEN_WEB : ResumePhase.FINISH;

    /// <summary>The server cannot tell the points.</summary>
    public void onRecvAccountPointRequest(int code)
    {
        if (code == 0 && m_resumePhase is (ResumePhase.BEGIN or ResumePhase.CONNECTING or ResumePhase.ESHOP_BEGIN))
        {
            m_resumePhase = ResumePhase.ERROR;
        }
    }

    public void recvSubscribeInfo(BinaryAdapter body)
    {
        BinaryAdapter.ChunkBlock chunk = body.chunkBlockStart();
        m_subscribeInfo = body.readInt64();
        chunk.end();
    }

    public string getAccountPointName() => BootOption.isAppPlatformTypeKETO() ? ACCOUNT_POINT_NAME_KETO : ACCOUNT_POINT_NAME_ZQ;

    public string getAccountPointUnitName() => BootOption.isAppPlatformTypeKETO() ? ACCOUNT_POINT_UNIT_NAME_KETO : ACCOUNT_POINT_UNIT_NAME_ZQ;

    /// <returns>The vendor who takes account points.</returns>
    public int getPayItemVendorId() =>
        BootOption.isAppPlatformTypeZQ() || BootOption.isAppPlatformTypeCONNECT() ? PAYITEM_VENDOR_ID_ZQ : PAYITEM_VENDOR_ID_KETO;
}
