/*
 * Answers whether a window of which one is open at a time is showing, and with what number. The
 * questions about open layers share one walk below the root of the interface, which stops at the
 * first match.
 */
namespace yxMobile;

/// <summary>Windows of which one is open at a time carry a <see cref="ZQUIExclusiveLayer"/>.</summary>
public static partial class ZQUITools
{
    [Spare]
    public static bool IsExclusiveLayer(Node? obj) => obj.Live() && obj.Get<ZQUIExclusiveLayer>() is not null;

    [Spare]
    public static int GetExclusiveLayerId(Node? obj) => obj.Live() ? obj.Get<ZQUIExclusiveLayer>()?.ExclusiveLayerId ?? 0 : 0;

    [Spare]
    public static bool IsOpenedExclusiveLayer() => FindLayer(FindUIRoot(false), int.MinValue) is not null;

    /// <returns>0 when none with a number is open.</returns>
    [Spare]
    public static int GetOpenedExclusiveLayerId() => FindLayer(FindUIRoot(false), 1)?.ExclusiveLayerId ?? 0;

    /// <summary>
    /// Depth first, and an inactive node hides all below it. A layer numbered under leastId is
    /// passed over but still searched: with 1, an active layer 0 that holds an active layer 7 gives
    /// 7; int.MinValue takes the 0.
    /// </summary>
    private static ZQUIExclusiveLayer? FindLayer(Node? above, int leastId)
    {
        if (above is null)
        {
            return null;
        }
        foreach (Node node in above.Children)
        {
            if (node.Active && (node.Get<ZQUIExclusiveLayer>() is { } layer && layer.ExclusiveLayerId >= leastId
                ? layer
                : FindLayer(node, leastId)) is { } found)
            {
                return found;
            }
        }
        return null;
    }
}
