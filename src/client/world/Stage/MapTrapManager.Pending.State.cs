/*
 * Passes the call that adds a trap to NotBuilt.Yet, without its arguments.
 */
namespace gameMainParts;

public partial class MapTrapManager
{
    public void addMapTrap(int id, int eventGroupId, int sx, int sz, int ex, int ez, int[] param, int paramSize) => NotBuilt.Yet();
}
