namespace yxMobile;

/// <summary>Small notices of the server that windows ask for later.</summary>
public sealed partial class GameDataSet
{
    /// <summary>How much mail waits.</summary>
    public bool recvMiniMailFromByte(byte[] bytes, int length)
    {
        if (length < 1)
        {
            return false;
        }
        m_miniMailRecvNum = new BinaryAdapter(bytes, 0, length).readInt16();
        return true;
    }

    /// <summary>What the player has gained until the logout.</summary>
    public bool recvGameResultData(BinaryAdapter body)
    {
        GameResultData result = m_gameResultData;
        result.cleanup();
        result.m_miniKorb = new(body.readInt64(), body.readInt64());
        (result.m_todayProofNum, result.m_totalProofNum, result.m_ticketType) = (body.readInt32(), body.readInt32(), body.readInt32());
        result.m_gainMiniKorb = body.readInt64();
        if (body.leftSize() >= 1)
        {
            (result.m_gainItem, result.m_killEnemy) = (body.readInt32(), body.readInt32());
        }
        return true;
    }
}
