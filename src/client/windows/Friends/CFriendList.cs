namespace yxMobile;

/// <summary>Friends of one kind.</summary>
public sealed partial class CFriendList
{
    public void cleanup() => NotBuilt.Yet();
}
