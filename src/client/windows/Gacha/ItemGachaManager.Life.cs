/*
 * Declares the manager's entry points for cleanup and for a RecvMessage.
 */
namespace yxMobile;

public sealed partial class ItemGachaManager
{
    public void cleanup() => NotBuilt.Yet();

    public void registerRecvMessage(RecvMessage rm) => NotBuilt.Yet();
}
