/*
 * Builds small trees of nodes on a page and checks what would be drawn: the order of widgets, the
 * number of quads and draw calls, and the memory it costs. Page.Open makes the root for each test
 * and Page.Draw gives the statistics of one drawing. FrameLoop.Run lets a frame pass, which the
 * tests do after adding or destroying a panel and before they read the widget lists. Dispose
 * empties the shared scene afterwards.
 */
using Engine;
using Widgets;
using Xunit;

namespace WidgetTests;

public sealed class DrawingTests : IDisposable
{
    private readonly Node _root = Page.Open();

    public void Dispose() => Scene.Clear();

    [Fact]
    public void Widgets_are_drawn_by_panel_then_depth_then_place_in_the_tree()
    {
        Node window = _root.Add("window"), dialog = _root.Add("dialog");
        window.Panel(10);
        dialog.Panel(20);
        Node a = window.Add("a"), b = window.Add("b");
        a.Sprite("frame", 1);
        b.Sprite("frame");
        Node inner = a.Add("inner");
        inner.Sprite("frame", 1);
        // b has the lower depth and comes first; a and inner share depth 1, and there the tree
        // decides, parent before child.
        Assert.Equal(["b", "a", "inner"], NamesIn(window));
        b.Get<Sprite>()!.Depth = 1;
        Assert.Equal(["a", "inner", "b"], NamesIn(window));
        b.Index = 0;
        Assert.Equal(["b", "a", "inner"], NamesIn(window));
        a.SetParent(dialog);
        Assert.Equal(["b"], NamesIn(window));
        Assert.Equal(["a", "inner"], NamesIn(dialog));
        // A panel on a takes over a and inner; when it is destroyed further down, they go back to
        // the nearest panel above, dialog.
        a.Panel(5);
        FrameLoop.Run(0.02);
        Assert.Empty(NamesIn(dialog));
        Assert.Equal(["a", "inner"], NamesIn(a));
        Assert.Equal(["UI Root", "a", "window", "dialog"], Panel.All.Select(static p => p.Name));
        // The sorting order outranks the depth: window has depth 10 against 20 for dialog and
        // still comes last.
        window.Get<Panel>()!.SortingOrder = 1;
        Assert.Equal("window", Panel.All[^1].Name);
        Scene.DestroyNow(a.Get<Panel>());
        FrameLoop.Run(0.02);
        Assert.Equal(["a", "inner"], NamesIn(dialog));
        b.Panel(7);
        FrameLoop.Run(0.02);
        Assert.Equal(["b"], NamesIn(b));
        Scene.DestroyNow(b.Get<Panel>());
        FrameLoop.Run(0.02);
        Assert.Equal(["b"], NamesIn(window));
        a.Active = false;
        Assert.Empty(NamesIn(dialog));
    }

    [Fact]
    public void A_sign_right_before_the_camera_takes_no_memory_of_its_size()
    {
        Node sign = _root.Add("sign");
        sign.Panel(1);
        sign.Add("text").Label(20).At(0, 0, 100, 30).Text = "Go";
        sign.LocalScale = new(500);
        long before = GC.GetTotalAllocatedBytes(precise: true);
        int quads = 0;
        for (int frame = 0; frame < 20; frame++)
        {
            FrameLoop.Run(0.02);
            quads = Page.Draw().Quads;
        }
        Assert.Equal(2, quads);
        // Letters of size 20 enlarged 500 times would be 10,000 high; bitmaps of that size would
        // go far past the 20 million bytes allowed for all twenty frames.
        Assert.InRange(GC.GetTotalAllocatedBytes(precise: true) - before, 0, 20_000_000);
    }

    [Fact]
    public void Alpha_passes_down_and_what_cannot_be_seen_costs_nothing()
    {
        Node window = _root.Add("window");
        Panel panel = window.Panel(1);
        Sprite ground = window.Add("ground").Sprite("icon").At(0, 0, 200, 200), icon = ground.Node.Add("icon").Sprite("icon");
        panel.Alpha = 0.5f;
        ground.Alpha = 0.5f;
        Assert.Equal(0.25f, icon.DrawnAlpha);
        Assert.Equal(2, Page.Draw().Quads);
        ground.Alpha = 0;
        Assert.Equal(0, Page.Draw().Quads);
        ground.Alpha = 1;
        icon.Node.LocalPosition = new(3000, 0, 0);
        Assert.Equal(1, Page.Draw().Quads);
        icon.Node.LocalPosition = new(300, 0, 0);
        // The panel now ends 125 from its middle, so the icon at 300 is left out and only the
        // ground remains.
        panel.At(0, 0, 250, 250);
        Assert.Equal(1, Page.Draw().Quads);
    }

    [Fact]
    public void A_picture_whose_texture_was_destroyed_shows_nothing()
    {
        var texture = new Texture(4, 4);
        _root.Add("picture").Picture(texture);
        Assert.Equal(1, Page.Draw().Quads);
        Scene.DestroyNow(texture);
        Assert.Equal(0, Page.Draw().Quads);
    }

    [Fact]
    public void Neighbours_share_a_draw_call_until_the_clip_or_a_ninth_texture_ends_it()
    {
        Node list = _root.Add("list");
        for (int i = 0; i < 9; i++)
        {
            list.Add($"{i}").Picture(new Texture(4, 4), i);
        }
        UiStatistics drawn = Page.Draw();
        // A draw call takes eight textures. The ninth ends the first batch for its material, and
        // the second batch ends because nothing follows.
        Assert.Equal((2, 1, 1), (drawn.Draws, drawn[BatchEnd.Material], drawn[BatchEnd.Last]));
        Node cut = _root.Add("cut");
        cut.Panel(1).At(0, 0, 100, 100);
        cut.Add("icon").Sprite("icon");
        cut.Add("more").Panel(2);
        cut.Child("more")!.Add("text").Label(20, 0, "same clip");
        drawn = Page.Draw();
        // The clipped panel begins a third batch. The panel inside it sets no clip of its own, so
        // its text shares the draw call with the icon.
        Assert.Equal((3, 1), (drawn.Draws, drawn[BatchEnd.Clip]));
    }

    [Fact]
    public void Quads_are_made_only_after_a_change_and_an_idle_frame_allocates_nothing()
    {
        var counted = new Counted();
        _root.Add("counted").Add(counted);
        Node rows = _root.Add("rows");
        rows.Panel(1).At(0, 0, 400, 400).Softness = new(0, 10);
        for (int i = 0; i < 30; i++)
        {
            Sprite row = rows.Add($"{i}").Sprite("frame").At(0, i * 20 - 200, 300, 20);
            row.Node.Add("name").Label(15, 1, $"行 {i}").Effect = TextEffect.Outline;
        }
        Frames(5); // lists grow to their size
        int made = counted.Made;
        Assert.Equal(0, Garbage.Of(1, () => Frames(60)));
        Assert.Equal(made, counted.Made);
        counted.Width = 120;
        Page.Draw();
        Assert.Equal(made + 1, counted.Made);

        void Frames(int count)
        {
            for (int i = 0; i < count; i++)
            {
                // Setting a property to the value it already has is no change, and moving the rows
                // does not touch counted, so Made stays as it was.
                counted.Colour = Colour.White;
                counted.Width = 100;
                rows.LocalPosition = new(i, 0, 0);
                Page.Draw();
            }
        }
    }

    /// <summary>
    /// The frame has a border that cuts it into 3 by 3 parts, 8 without the centre; half filled, 6
    /// of the 9 still show. The icon has no border and needs one quad, while an unknown name or a
    /// fill of 0 gives none.
    /// </summary>
    [Theory]
    [InlineData("frame", SpriteKind.Sliced, false, 1f, 9)]
    [InlineData("frame", SpriteKind.Sliced, true, 1f, 8)]
    [InlineData("frame", SpriteKind.Simple, false, 1f, 1)]
    [InlineData("icon", SpriteKind.Sliced, false, 1f, 1)]
    [InlineData("frame", SpriteKind.Filled, false, 0.5f, 6)]
    [InlineData("icon", SpriteKind.Filled, false, 0f, 0)]
    [InlineData("unknown", SpriteKind.Sliced, false, 1f, 0)]
    public void Sprites_take_as_many_quads_as_they_need(string name, SpriteKind kind, bool hideCentre, float fill, int quads)
    {
        Sprite sprite = _root.Add("sprite").Sprite(name);
        sprite.Kind = kind;
        sprite.HideCentre = hideCentre;
        sprite.FillAmount = fill;
        Assert.Equal(quads, Page.Draw().Quads);
    }

    [Fact]
    public void Shadows_reach_beyond_their_widget_and_trimmed_pictures_keep_their_place()
    {
        Sprite shadow = _root.Add("shadow").Sprite("shadow"), icon = _root.Add("icon").Sprite("icon");
        Assert.Equal(new Vector4(-53, -54, 55, 56), shadow.DrawingArea);
        shadow.Flip = Flip.Both;
        // Flipping both ways swaps opposite sides and turns their signs: left -53 and right 55
        // become -55 and 53.
        Assert.Equal(new Vector4(-55, -56, 53, 54), shadow.DrawingArea);
        icon.SizeToPicture();
        Assert.Equal((18, 18), (icon.Width, icon.Height));
        // The whole picture is 18 by 18, from -9 to 9. Only 16 by 16 of it is drawn, with 2 left
        // empty on the left and 2 at the top.
        Assert.Equal(new Vector4(-7, -9, 9, 7), icon.DrawingArea);
    }

    private static IEnumerable<string> NamesIn(Node node) => node.Get<Panel>()!.Widgets.Select(static w => w.Name);

    private sealed class Counted : Widget
    {
        public int Made { get; private set; }

        protected override void MakeQuads(Quads quads)
        {
            Made++;
            quads.Add(Rect, default, Tint);
        }
    }
}
