/*
 * Tests lists that make only as many rows as the view needs and hand them new items while
 * scrolling. MakeList builds the clipped view and Fill the rows; the tests then move the view and
 * compare the rows with places worked out from item number and size. The rows must be made between
 * SetupItemBegin, which tells how many are needed, and SetupItemEnd. Sizes, counts and soft edges
 * vary from case to case, so that full, short and just fitting lists are all met.
 */
using Engine;
using Widgets;
using WidgetTests;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class VirtualListTests : Ui
{
    [Theory]
    [InlineData(430, 100, 50, 0)]
    [InlineData(500, 68, 30, 16)]
    [InlineData(300, 74, 500, 8)]
    [InlineData(400, 80, 6, 0)]
    [InlineData(256, 48, 100, 12)]
    [InlineData(410, 55, 9, 4)]
    [InlineData(240, 80, 3, 0)]
    [InlineData(500, 80, 3, 16)]
    [InlineData(375, 75, 40, 0)]
    public void A_recycling_list_misses_no_row_and_knows_its_top_item(int height, int size, int count, int softness)
    {
        (ScrollView view, ZQUIVrWrapContent list) = MakeList(height, softness);
        Fill(list, count, size);
        Frames(2);
        // The range is how far the list can scroll: 30 rows of 68 in a view of 500 with edges of
        // 16 give 2040 - 468 = 1572. A list that fits has range 0, takes no steps below and stays
        // in place at each jump.
        float start = view.Node.LocalPosition.Y, range = Math.Max(count * size - (height - 2 * softness), 0);
        Expect("the start");
        // Goes down in steps of 37 and back up by as many. The steps are shorter than the rows, so
        // each row is seen coming in and going out at both ends.
        for (int i = 0; i < 2 * (int)(range / 37); i++)
        {
            view.Move(new(0, i < (int)(range / 37) ? 37 : -37, 0));
            Expect($"step {i}");
        }
        var random = new Random(5);
        for (int i = 0; i < 60; i++)
        {
            // Jumps up to 30 rows either way, which can replace all the rows at once. The target
            // is kept between the start and the end of the range, and Move takes a difference, so
            // the present place is subtracted.
            float to = start + Math.Clamp(view.Node.LocalPosition.Y - start + random.Next(-30, 31) * size, 0, range);
            view.Move(new(0, to - view.Node.LocalPosition.Y, 0));
            Expect($"jump {i}");
        }
        view.Move(new(0, -range - 2000, 0));
        view.Move(new(0, 2 * range + 4000, 0)); // far beyond both ends
        // Out here no item need be in view, but a row must not have been given an item that does
        // not exist.
        Assert.All(list.Node.Children, row => Assert.InRange(row.Get<ZQUIVrItem>()!.ItemIndex, 0, count - 1));

        // Compares the visible items with the rows, using the panel's clip region, where Y is the
        // middle and W the height. The soft edges are taken off, so top and bottom bound the fully
        // visible part.
        void Expect(string when)
        {
            Vector4 clip = view.Panel.ClipRegion;
            // A list that is too short to scroll must lie at the upper edge.
            Assert.True(range > 0 || Math.Abs(clip.Y + clip.W / 2 - softness - list.Node.LocalPosition.Y) < 1, $"{when}: the list does not begin at the top");
            float top = clip.Y + clip.W / 2 - softness, bottom = clip.Y - clip.W / 2 + softness;
            float first = list.Node.LocalPosition.Y;
            for (int item = 0; item < count; item++)
            {
                float upper = first - item * size;
                // An item that shows by less than one unit is not asked for, since rounding
                // decides whether it has a row.
                if (upper - size < top - 1 && upper > bottom + 1)
                {
                    Assert.True(list.Node.Children.Any(row => row.Active && row.Get<ZQUIVrItem>()!.ItemIndex == item
                        && Math.Abs(row.LocalPosition.Y + first - upper) < 1), $"{when}: item {item} is missing, view {bottom} to {top}");
                }
            }
            // The top item is the one nearest to the upper edge, so it may be off by half a row
            // and a little for rounding. With rows of 100 scrolled by 130, 1 is right and 2 is too
            // far.
            Assert.InRange(list.ItemTopIndex * size, first - top - size * 0.51f, first - top + size * 0.51f);
        }
    }

    [Theory]
    [InlineData(800, 100, 1000)]
    [InlineData(430, 160, 30)]
    [InlineData(640, 90, 5)]
    public void A_list_that_goes_to_the_right_misses_no_column(int width, int size, int count)
    {
        Panel panel = Root.Add("list").Panel(3).At(0, 0, width, 120);
        panel.Clips = true;
        ScrollView view = panel.Node.Add(new ZQUIVrScrollView { Moves = Axes.Horizontal });
        ZQUIVrWrapContent list = panel.Node.Add("columns").Add<ZQUIVrWrapContent>();
        list.Node.Add<ZQUIVrScrollBounds>();
        // Returns how many columns to make, which may be far fewer than the items. Five columns of
        // 90 fit into 640, so there scrolls must be false.
        int columns = list.SetupItemBegin(count, size, out bool scrolls);
        for (int i = 0; i < columns; i++)
        {
            Widget widget = list.Node.Add($"{i}").Widget().At(i * size, 0, size, 100);
            // With the pivot at the left, a column's position is its left edge, which the check
            // below compares with item * size.
            widget.Pivot = Pivot.Left;
            widget.Node.Add<ZQUIVrItem>();
        }
        list.SetupItemEnd(count, size, scrolls);
        Frames(2);
        Assert.Equal(count * size > width, scrolls);
        float start = view.Node.LocalPosition.X, range = Math.Max(count * size - width, 0);
        var random = new Random(3);
        for (int i = 0; i < 80; i++)
        {
            // The first 30 steps go to the right in order and stop at the end; the other 50 leap
            // to random places.
            float left = i < 30 ? Math.Min(i * 37, range) : random.NextSingle() * range;
            // To show what lies further right, the view moves to the left, hence the minus sign.
            view.Move(new(start - left - view.Node.LocalPosition.X, 0, 0));
            // Starts at the column under the left edge. Scrolled to 370 in a view of 800 with
            // columns of 100, items 3 to 11 are looked for.
            for (int item = (int)((left + 1) / size); item < count && item * size < left + width - 1; item++)
            {
                Assert.True(list.Node.Children.Any(c => c.Active && c.Get<ZQUIVrItem>()!.ItemIndex == item
                    && Math.Abs(c.LocalPosition.X - item * size) < 1), $"step {i}: column {item} is missing at {left}");
            }
        }
    }

    [Fact]
    public void A_list_that_is_scrolled_in_the_frame_in_which_it_is_made_shows_those_items()
    {
        (_, ZQUIVrWrapContent list) = MakeList(400, 0);
        Fill(list, 200, 50);
        // No frame has run yet, so the list must know its place before its first update.
        list.ScrollTo(100);
        Frames();
        // Eight rows of 50 fill the view, and item 100 has four of them above it, so 96 is on top.
        Assert.Equal((96, 100), (list.ItemTopIndex, list.GetItem(100)!.Get<ZQUIVrItem>()!.m_itemIndex));
        Assert.Equal(96, list.GetViewInTopItem()!.Get<ZQUIVrItem>()!.m_itemIndex);
    }

    [Theory]
    [InlineData(-0.1f, 1, 74)]
    [InlineData(-0.1f, 3, 222)]
    [InlineData(-0.01f, 9, 74)]
    [InlineData(-0.1f, 200, 74 * 15)]
    public void The_wheel_leaves_a_whole_row_at_the_upper_edge(float turn, int times, float scrolled)
    {
        (ScrollView view, ZQUIVrWrapContent list) = MakeList(400, 0);
        Fill(list, 20, 74);
        Frames();
        float start = view.Node.LocalPosition.Y;
        for (int i = 0; i < times; i++)
        {
            view.Scroll(turn);
            // The view glides after a turn, and sixty frames let it come to rest.
            Frames(60);
        }
        Assert.Equal(scrolled, view.Node.LocalPosition.Y - start, 1f);
        view.Scroll(0.1f);
        Frames(60);
        // On the way back from the end, too, it must stop at a whole row.
        Assert.Equal(0, (view.Node.LocalPosition.Y - start) % 74, 1f);
    }

    [Fact]
    public void A_list_that_fits_but_for_its_faded_edges_never_loses_its_first_row()
    {
        (ScrollView view, ZQUIVrWrapContent list) = MakeList(416, 8);
        Fill(list, 5, 82);
        Frames();
        float start = view.Node.LocalPosition.Y;
        list.ScrollTo(4); // the wheel could not bring it back
        // Five rows of 82 make 410, which fits in 416 but not in the 400 between the soft edges.
        // The list may therefore move by no more than the two edges, 16.
        Assert.InRange(view.Node.LocalPosition.Y - start, 0, 16);
    }

    private (ScrollView View, ZQUIVrWrapContent List) MakeList(int height, int softness)
    {
        Panel panel = Root.Add("list").Panel(3).At(0, 0, 300, height);
        panel.Clips = true;
        panel.Softness = new(0, softness);
        ScrollView view = panel.Node.Add<ZQUIVrScrollView>();
        Node rows = panel.Node.Add("rows");
        ZQUIVrWrapContent list = rows.Add<ZQUIVrWrapContent>();
        rows.Add<ZQUIVrScrollBounds>();
        return (view, list);
    }

    /// <summary>
    /// Clears the list and makes the number of rows that SetupItemBegin asks for, not one for each
    /// item. SetupItemEnd gets the same count, size and scrolls, after the rows have been added.
    /// </summary>
    private static void Fill(ZQUIVrWrapContent list, int count, int size)
    {
        list.DestroyAllChild();
        int rows = list.SetupItemBegin(count, size, out bool scrolls);
        for (int i = 0; i < rows; i++)
        {
            Node row = list.Node.Add($"{i}", 0, -i * size);
            Widget widget = row.Widget().At(0, -i * size, 300, size);
            widget.Pivot = Pivot.Top;
            row.Add<ZQUIVrItem>();
        }
        list.SetupItemEnd(count, size, scrolls);
    }
}
