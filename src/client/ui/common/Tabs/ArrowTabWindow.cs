/*
 * Switches between pages under tabs. InitTabButtons ties each button to its index and opens the
 * first page; later clicks pass through OnClickTab to ChangeTab, which closes the other tabs
 * before it opens the chosen one.
 */
namespace yxMobile;

/// <summary>A window of several pages under tabs.</summary>
public class ArrowTabWindow : BaseFrameBehaviour
{
    public ArrowTabButton[] m_tabButtons = [];
    public int m_activeTabIdx;

    /// <summary>One of the tabs is used.</summary>
    public override bool CheckFocus() => Array.Exists(m_tabButtons, static t => t.Live() && (t.Node == EventCamera.Selected || t.Node == EventCamera.Hovered));

    /// <summary>Opens the first.</summary>
    public virtual void InitTabButtons()
    {
        for (int i = 0; i < m_tabButtons.Length; i++)
        {
            // The loop has one i for all handlers; without this copy each would pass the final
            // count.
            int index = i;
            m_tabButtons[i].SetClickAction(() => OnClickTab(index));
        }
        // Goes round OnClickTab, which would ignore 0 because m_activeTabIdx starts there.
        ChangeTab(0);
    }

    public virtual void OnClickTab(int index)
    {
        if (index != m_activeTabIdx && CheckFocus())
        {
            ChangeTab(index);
        }
    }

    public void ChangeTab(int index)
    {
        m_activeTabIdx = index;
        for (int i = 0; i < m_tabButtons.Length; i++)
        {
            if (i != index)
            {
                m_tabButtons[i].Close();
            }
        }
        // An index outside the array, such as -1, leaves all tabs closed.
        if (index >= 0 && index < m_tabButtons.Length)
        {
            m_tabButtons[index].Open();
        }
    }
}
