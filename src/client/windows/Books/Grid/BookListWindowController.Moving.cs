namespace yxMobile;

/// <summary>The way of keys through the icons, and the rows that slide past.</summary>
public sealed partial class BookListWindowController
{
    /// <summary>Seconds.</summary>
    private const float SlideTime = 0.15f;

    /// <summary>The first icon that can be seen. There is room for sixteen.</summary>
    private int m_currentLeftTopIconIndex;

    /// <summary>The cell of an icon while the grid is at its top.</summary>
    public void SetIconPosition(BookIconController icon, int index) => icon.Node.LocalPosition = new(
        m_bookIconFirstPos.X + index % BookIconGrid.Columns * BookIconController.Width,
        m_bookIconFirstPos.Y - index / BookIconGrid.Columns * BookIconController.Height, 0);

    public void IconListSlideUp(bool playAnim) => Slide(-1, playAnim);

    public void IconListSlideDown(bool playAnim) => Slide(1, playAnim);

    [Spare]
    public void SetIconFirstPosition() => Slide(-m_currentLeftTopIconIndex / BookIconGrid.Columns, playAnim: false);

    [Spare]
    public void SetIconLastPosition()
    {
        int rows = (bookListNum + BookIconGrid.Columns - 1) / BookIconGrid.Columns;
        Slide(Math.Max(rows - BookIconGrid.Rows, 0) - m_currentLeftTopIconIndex / BookIconGrid.Columns, playAnim: false);
    }

    /// <summary>Keys have come to an icon: it must be seen.</summary>
    internal void OnFocusIcon(BookIconController icon)
    {
        focusIndex = Math.Max(m_currentBookIconList.IndexOf(icon), 0);
        int row = focusIndex / BookIconGrid.Columns, top = m_currentLeftTopIconIndex / BookIconGrid.Columns;
        Slide(Math.Min(row - top, 0) + Math.Max(row - top - BookIconGrid.Rows + 1, 0), playAnim: false);
    }

    /// <summary>Tells each icon where the arrows lead from it.</summary>
    private void LinkIcons()
    {
        int count = bookListNum;
        for (int i = 0; i < count; i++)
        {
            ZQUIKeyNavigation way = m_currentBookIconList[i].Node.Get<ZQUIKeyNavigation>()!;
            way.onUp = m_currentBookIconList[BookIconGrid.Up(i, count)].Node;
            way.onDown = m_currentBookIconList[BookIconGrid.Down(i, count)].Node;
            way.onLeft = m_currentBookIconList[BookIconGrid.Left(i, count)].Node;
            way.onRight = m_currentBookIconList[BookIconGrid.Right(i, count)].Node;
        }
    }

    /// <param name="rows">Above 0 shows later ones.</param>
    private void Slide(int rows, bool playAnim)
    {
        if (rows == 0)
        {
            return;
        }
        m_currentLeftTopIconIndex += rows * BookIconGrid.Columns;
        for (int i = 0; i < bookListNum; i++)
        {
            BookIconController icon = m_currentBookIconList[i];
            Vector3 from = icon.Node.LocalPosition;
            SetIconPosition(icon, i);
            Vector3 to = icon.Node.LocalPosition + new Vector3(0, m_currentLeftTopIconIndex / BookIconGrid.Columns * BookIconController.Height, 0);
            icon.Node.LocalPosition = playAnim ? from : to;
            if (playAnim)
            {
                MoveTween.Begin(icon.Node, SlideTime, to);
            }
            else
            {
                icon.Node.Get<MoveTween>()?.Enabled = false;
            }
        }
    }
}
