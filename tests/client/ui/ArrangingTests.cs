/*
 * Checks where a grid puts five cells for different orders and pivots, with positive Y upwards and
 * negative X to the left.
 */
using Engine;
using Widgets;
using WidgetTests;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class ArrangingTests : Ui
{
    [Theory]
    [InlineData(GridOrder.Across, 3, Pivot.TopLeft, "0 0, 100 0, 200 0, 0 50, 100 50")]
    [InlineData(GridOrder.Across, 3, Pivot.Centre, "-100 0, 0 0, 100 0, -100 50, 0 50")]
    [InlineData(GridOrder.Down, 2, Pivot.TopLeft, "0 0, 0 -50, -100 0, -100 -50, -200 0")]
    public void A_grid_grows_upwards_and_to_the_left_when_it_is_asked_to(GridOrder order, int perLine, Pivot pivot, string places)
    {
        Node node = Root.Add("grid");
        ZQUIExtGrid grid = node.Add(new ZQUIExtGrid { Order = order, PerLine = perLine, CellWidth = 100, CellHeight = 50, Pivot = pivot });
        Frames();
        // The cells arrive after the grid's first frames, so the container below has to arrange
        // them anew.
        for (int i = 0; i < 5; i++)
        {
            node.Add("cell");
        }
        // The null entry must be skipped. The container does its work once and then disables
        // itself.
        var later = Root.Add("later").Add(new ZQRepositionContainer { m_list = [null, node] });
        Frames();
        // Rounding can print a negative zero, which would not match the expected text.
        Assert.Equal(places, string.Join(", ", node.Children.Select(static c => $"{c.LocalPosition.X:0} {c.LocalPosition.Y:0}".Replace("-0", "0"))));
        Assert.False(later.Enabled);
    }
}
