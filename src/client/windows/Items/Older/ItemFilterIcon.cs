/*
 * Adds to a counted tab the filter id that a click reports and a flag that tells whether it was
 * marked last.
 */
namespace yxMobile;

/// <summary>One choice of the filter panel.</summary>
public sealed class ItemFilterIcon(Flow grid, string name) : CountedTab(grid, name)
{
    public int filterId { get; set; } = -1;

    public bool m_dispCursor { get; private set; }

    protected override int Id => filterId;

    [Spare]
    public void dispCursor(bool shown)
    {
        m_dispCursor = shown;
        Mark(shown);
    }
}
