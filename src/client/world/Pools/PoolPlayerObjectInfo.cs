/*
 * Hands out infos, reused or newly added, and runs initialize on both alike.
 */
namespace zq3d;

public sealed class PoolPlayerObjectInfo : InstancePool<PlayerObjectInfo>
{
    public PlayerObjectInfo alloc()
    {
        PlayerObjectInfo info = get() ?? add(new());
        info.initialize();
        return info;
    }
}
