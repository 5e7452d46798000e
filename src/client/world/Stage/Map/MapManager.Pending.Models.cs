/*
 * Turns a missing node sequence into an empty one, so callers can loop.
 */
namespace yxLibTest;

public sealed partial class MapManager
{
    public static IEnumerable<Node> ActiveNodes(Node map) => NotBuilt.Yet<IEnumerable<Node>?>() ?? [];

    public static bool IsFlattened(Node node) => NotBuilt.Yet<bool>();
}
