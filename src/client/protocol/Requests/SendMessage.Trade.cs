/*
 * Writes trade commands that share one head: Trade begins the message with the command as a byte
 * and reqNo after it, and each caller appends its own fields before Send.
 */
namespace yxMobile;

/// <summary>Trade between two players.</summary>
public sealed partial class SendMessage
{
    [Spare]
    public void clientTradeCommandNotify2(int reqNo, int tradeCommand, int characterGroupId, int characterId, int tradeId,
        int cancelType) => Trade(reqNo, tradeCommand).Send();

    [Spare]
    public void clientTradeCommandNotify2_UpdateInfo(int reqNo, int tradeCommand, int tradeId, int opState) =>
        Trade(reqNo, tradeCommand).Int32(tradeId).Int32(opState).Send();

    /// <param name="stackNumList">How many of each.</param>
    [Spare]
    public void clientTradeCommandNotify2_Update(int reqNo, int tradeCommand, int tradeId, int opState, long money, int itemDataNum,
        long[]? idList, int[]? stackNumList)
    {
        GameRequest request = Trade(reqNo, tradeCommand).Int32(tradeId).Int32(opState).Int64(money).Int32(itemDataNum);
        // Pairs are written only when both lists are given. The loop runs by idList, so
        // stackNumList must be at least as long; ids 7 and 9 with counts 5 and 1 go out as 7, 5,
        // 9, 1.
        for (int i = 0; idList is not null && stackNumList is not null && i < idList.Length; i++)
        {
            request.Int64(idList[i]).Int32(stackNumList[i]);
        }
        request.Send();
    }

    [Spare]
    private GameRequest Trade(int reqNo, int tradeCommand) => Begin(CL_TRADE_COMMAND_NOTIFY2).Byte(tradeCommand).Int32(reqNo);
}
