/*
 * Hands out records from get or add, initialized anew each time.
 */
namespace zq3d;

public sealed class PoolRenewObject : InstancePool<RenewObject>
{
    public RenewObject alloc()
    {
        RenewObject record = get() ?? add(new());
        record.initialize();
        return record;
    }
}
