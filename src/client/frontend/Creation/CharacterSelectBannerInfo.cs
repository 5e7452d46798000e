namespace yxMobile;

/// <summary>Pictures beside the list of characters.</summary>
public sealed partial class CharacterSelectBannerInfo
{
    public void registerRecvMessage(RecvMessage rm) => NotBuilt.Yet();
}
