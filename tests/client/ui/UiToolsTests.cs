/*
 * Opens copies of one small template with known depths and checks the depth they get, the parent
 * they land under and how later calls find them. Destroyed nodes stay in the tree until a frame
 * has run, and the tests rely on this to see that a closed copy is passed over. The last test asks
 * which exclusive layer counts as open.
 */
using Engine;
using Widgets;
using WidgetTests;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>Where and how deep copies of templates open, and how they are found again.</summary>
public sealed class UiToolsTests : Ui
{
    /// <summary>
    /// The depths 5 and 2 differ, so the results show which panel a number was counted from.
    /// </summary>
    private static readonly Template s_page = new("Page", static root =>
    {
        root.Panel(5);
        root.Add("Inner").Panel(2).Node.Add("Leaf").Widget(1);
    });

    [Theory]
    [InlineData(true, 100, 130)]
    [InlineData(false, 100, 105)]
    [InlineData(false, 0, 5)]
    public void The_depth_counts_from_the_parent_or_the_template_and_reaches_the_inside_only_when_it_is_relayed(bool relay, int add, int depth)
    {
        Node copy = ZQUITools.OpenPrefab(Root.Add("owner").Add(new ZQUIDepth { depth = 30 }).Node, s_page, false, relay, add)!;
        // Opening changes only the outer panel, so the inner one still has its 2.
        Assert.Equal((depth, 2), (ZQUITools.GetDepth(copy), ZQUITools.GetDepth(copy.Child("Inner"))));
        copy.Add<ZQAddDepth>();
        Frames();
        // ZQAddDepth brings the outer depth to the inner panel within a frame: 130 becomes 132
        // there, which is then the greatest depth in the copy.
        Assert.Equal((depth, depth + 2), (ZQUITools.GetDepth(copy), ZQUITools.GetMaxDepth(copy)));
    }

    [Fact]
    public void Once_finds_a_copy_below_the_same_parent_or_anywhere_without_one()
    {
        Node one = Root.Add("one"), other = Root.Add("other");
        Node first = ZQUITools.OpenPrefab(one, s_page, once: true)!;
        Assert.Same(first, ZQUITools.OpenPrefab(one, s_page, once: true));
        // Without a parent the search covers the whole tree, while another parent, as in the next
        // line, gets a copy of its own.
        Assert.Same(first, ZQUITools.OpenPrefab(null, s_page, once: true));
        Assert.NotSame(first, ZQUITools.OpenPrefab(other, s_page, once: true));
        Assert.Equal("SafeArea", ZQUITools.OpenPrefab(null, s_page)!.Parent!.Name);
        Assert.Null(ZQUITools.OpenPrefab(one, null));
        // FindChild looks for a single name at any depth and does not take a path, unlike Child.
        Assert.Equal((first.Child("Inner/Leaf"), null), (ZQUITools.FindChild(one, "Leaf"), ZQUITools.FindChild(one, "Inner/Leaf")));
        Scene.Destroy(first);
        Node second = ZQUITools.OpenPrefab(one, s_page, once: true)!; // the closed one still stands before it
        // Had the search stopped at the destroyed copy, it would have given the first one or
        // opened a third.
        Assert.Equal((false, second), (first == second, ZQUITools.OpenPrefab(one, s_page, once: true)));
    }

    [Fact]
    public void The_open_layer_is_the_first_active_one_with_a_number()
    {
        Root.Add("hidden").Add(new ZQUIExclusiveLayer { m_layerId = 3 }).Node.Active = false;
        // An inactive layer does not count, even though it has a number.
        Assert.False(ZQUITools.IsOpenedExclusiveLayer());
        Node bare = Root.Add("bare").Add<ZQUIExclusiveLayer>().Node;
        // A layer without a number counts as open but gives 0, so the search goes on past it and
        // finds the 7 further in.
        Assert.Equal((true, 0), (ZQUITools.IsOpenedExclusiveLayer(), ZQUITools.GetOpenedExclusiveLayerId()));
        bare.Add("inner").Add(new ZQUIExclusiveLayer { m_layerId = 7 });
        Assert.Equal(7, ZQUITools.GetOpenedExclusiveLayerId());
    }
}
