/*
 * Builds a column of class rows and two answer buttons over the hidden icon grid. Choosing a class
 * writes its mask to the grid window, shows the grid again, destroys this node and has the icons
 * sorted anew. Back returns without a change, while Close ends the whole book window.
 */
namespace yxMobile;

/// <summary>Takes the place of the icons while the player chooses a class.</summary>
public sealed class BookClassFilterWindow : Behaviour
{
    private static readonly (int Class, int Text)[] CLASS_FILTER = [(GameDataSet.CLASS_BIT_ALL, 2116), (1, 657), (2, 658), (4, 659), (16, 661)];

    private readonly BookListWindowController _window;
    private readonly BookClassFilterWidget[] m_filterWidgetList;

    private BookClassFilterWindow(Flow column, BookListWindowController window)
    {
        _window = window;
        column.Text("Title", Texts.BOOK_FILTER, TextStyle.Button, Tone.Title);
        Flow classes = column.Column("Classes");
        // The index is captured for each row and later looks up the mask in the same array.
        m_filterWidgetList = [.. CLASS_FILTER.Select((entry, index) =>
            BookClassFilterWidget.Create(classes, entry.Class, Util.getGameMessage(entry.Text), () => OnClickedFilter(index)))];
        Flow answers = column.Row("Answers", Sizes.BetweenButtons);
        Button back = answers.Button("Back", Texts.HINT_BACK);
        back.OnClick.Add(OnClickedBackButton);
        answers.Button("Close", Texts.MES_INDEX_COMMON_CLOSE_STR).OnClick.Add(OnClickedCloseButton);
        // Needs the finished array, since each row links to both neighbours. Modulo closes the
        // ring: with 5 rows, row 0 has (0 + 5 - 1) % 5 = 4 above, and row 4 has 0 below.
        for (int i = 0; i < m_filterWidgetList.Length; i++)
        {
            int count = m_filterWidgetList.Length;
            m_filterWidgetList[i].Link(m_filterWidgetList[(i + count - 1) % count].Node, m_filterWidgetList[(i + 1) % count].Node, back.Node);
        }
        ZQUIKeyNavigation.SetFocus(m_filterWidgetList[0].Node);
    }

    public void OnClickedFilter(int index)
    {
        _window.classFilter = m_filterWidgetList[index].classFilter;
        OnClickedBackButton(); // the icons must show before one of them can have the keys
        _window.SortBookIcon();
    }

    public void OnClickedBackButton()
    {
        _window.ActiveWindow(true);
        Scene.Destroy(Node);
    }

    public void OnClickedCloseButton()
    {
        _window.CloseFromFilter();
        Scene.Destroy(Node);
    }

    internal static BookClassFilterWindow Create(Flow body, BookListWindowController window)
    {
        Flow column = body.Column("ClassFilter", Sizes.BetweenButtons).Aligned(Pivot.Centre);
        return column.Node.Add(new BookClassFilterWindow(column, window));
    }
}
