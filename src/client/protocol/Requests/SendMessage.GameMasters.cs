namespace yxMobile;

/// <summary>Tools for game masters.</summary>
public sealed partial class SendMessage
{
    /// <summary>For the target inspector.</summary>
    public bool clientGMTargetInfoRequest(int targetGroupId, int targetId) => Begin(CL_GM_TARGET_INFO_REQUEST).Int32(targetGroupId).Int32(targetId).Send();
}
