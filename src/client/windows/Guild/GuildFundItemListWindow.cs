/*
 * Numbers the kinds of offer and answers both purchase messages with NotBuilt.Yet, without reading
 * their bodies or keeping any state.
 */
namespace yxMobile;

/// <summary>What a guild can buy from its fund.</summary>
public sealed partial class GuildFundItemListWindow : Behaviour
{
    public enum FundType
    {
        None = 0, AddMemberNum = 10, ADDSubMasterNum = 20, ChangeGuildName = 30, ChangeGuildIcon = 40
    }

    public void recvGuildFundItemBuyNotyfy(BinaryAdapter body) => NotBuilt.Yet();

    public void recvGuildFundItemBuyResult(BinaryAdapter body) => NotBuilt.Yet();
}
