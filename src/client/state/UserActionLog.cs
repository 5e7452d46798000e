namespace yxMobile;

/// <summary>What the player did last; the server asks for it.</summary>
public sealed partial class UserActionLog
{
    public void addUserActionLog(int type, int p1, int p2, int p3, string memo) => NotBuilt.Yet();
}
