namespace yxMobile;

/// <summary>What the server tells of other players.</summary>
public sealed partial class GameDataSet
{
    public void EmoteDataDisplayUpdate() => NotBuilt.Yet();

    public void recvFriendSetMemoResult(BinaryAdapter body) => NotBuilt.Yet();

    public void recvScreenshotEmoteDataNotify_V2(BinaryAdapter body) => NotBuilt.Yet();

    public void renewFriendCommandNotify3FromByte(BinaryAdapter body) => NotBuilt.Yet();

    public void renewFriendList3FromByte(BinaryAdapter body) => NotBuilt.Yet();

    public void renewGuildListFromByte(byte[] bytes, int length) => NotBuilt.Yet();

    public void renewPartyMemberFromByte(byte[] bytes, int length) => NotBuilt.Yet();

    /// <summary>An emote with a line of its own.</summary>
    /// <param name="inner">The player made it.</param>
    public void recvEmoteMessageNotify(int emoteMsgId, string fromName, string tgtName, bool inner) => NotBuilt.Yet();

    public void recvEmoteTargetMessageNotify(string message, string fromName, string tgtName) => NotBuilt.Yet();
}
