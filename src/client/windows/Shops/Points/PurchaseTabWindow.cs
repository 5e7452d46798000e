/*
 * Lets the tab keys walk through the store's pages in a ring; Turn gives back the node of the tab
 * it has opened.
 */
namespace yxMobile;

/// <summary>The pages of the point store.</summary>
public sealed class PurchaseTabWindow : ArrowTabWindow
{
    public const int TAB_INDEX_MINI_KX = 0, TAB_INDEX_KORB = 1;

    protected override void Created()
    {
        InitTabButtons();
        Node.Add(new TabKeys { Turn = Turn });
    }

    private Node Turn(int steps)
    {
        // Adding the length keeps a step back from going negative: with three tabs, (0 - 1 + 3) %
        // 3 = 2.
        ChangeTab((m_activeTabIdx + steps + m_tabButtons.Length) % m_tabButtons.Length);
        return m_tabButtons[m_activeTabIdx].Node;
    }
}
