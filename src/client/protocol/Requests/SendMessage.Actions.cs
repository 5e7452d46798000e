namespace yxMobile;

public sealed partial class SendMessage
{
    public bool clientActionCommandNotify(Vector3D pos, int jumpCounter, int groupActionId, int actionId, int actionParam, string actionName) => NotBuilt.Yet<bool>();

    public bool clientActionCommandNotifyNetOnly(Vector3D pos, int jumpCounter, int groupActionId, int actionId, int actionParam, int targetGroup, int targetId) => NotBuilt.Yet<bool>();

    public bool clientActionCommandExNotifyNetOnly(Vector3D pos, int jumpCounter, int groupActionId, int actionId, int actionParam1, int actionParam2, int actionParam3, int actionParam4, int targetGroup, int targetId, int camX, int camY, string exParam) => NotBuilt.Yet<bool>();

    public bool clientItemCommandNotify(int itemCommand, long itemId, int param1, int param2, int reqNo) => NotBuilt.Yet<bool>();

    /// <summary>The fallen player pays to get up on the spot.</summary>
    public bool clientBuyReviveCommandNotify() => NotBuilt.Yet<bool>();

    public void clearChangedAttackMode() => NotBuilt.Yet();
}
