/*
 * Holds three entry points for platform friends, each of which only calls NotBuilt.Yet.
 */
namespace yxMobile;

/// <summary>Friends of the platform.</summary>
public sealed partial class SnsFriend
{
    public void cleanup() => NotBuilt.Yet();

    public void proceed() => NotBuilt.Yet();

    public void recvCommandNotify(byte[] bytes, int start, int length) => NotBuilt.Yet();
}
