/*
 * Answers the result and notification of deposits and of the history with NotBuilt.Yet, without
 * reading their bodies or keeping any state.
 */
namespace yxMobile;

/// <summary>The fund of a guild.</summary>
public sealed partial class GuildFundPaymentWindow : Behaviour
{
    public void recvGuildFundDepositNotify(BinaryAdapter body) => NotBuilt.Yet();

    public void recvGuildFundDepositResult(BinaryAdapter body) => NotBuilt.Yet();

    public void recvGuildFundHistoryNotify(BinaryAdapter body) => NotBuilt.Yet();

    public void recvGuildFundHistoryResult(BinaryAdapter body) => NotBuilt.Yet();
}
