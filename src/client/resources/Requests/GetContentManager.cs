namespace yxMobile;

/// <summary>Asks the server for contents.</summary>
public sealed partial class GetContentManager
{
    public void initialize() => NotBuilt.Yet();

    public void registerRecvMessage(RecvMessage rm) => NotBuilt.Yet();
}
