/*
 * Checks small widgets that change with time or build themselves from pieces, each on a fresh root
 * that is cleared afterwards. A test adds its component, lets time pass through Run and then reads
 * the text, the transparency or the pieces made. Time moves only through Run, so the moments at
 * which a test looks are exact to one frame of 0.02 seconds.
 */
using Engine;
using Kit;
using Widgets;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class SmallWidgetTests : IDisposable
{
    private readonly Node _root;

    public SmallWidgetTests()
    {
        Skin.Wear("ja");
        _root = UiRoot.Open().Node;
    }

    public void Dispose() => Scene.Clear();

    [Fact]
    public void A_waiting_text_gets_one_dot_more_each_half_second_and_begins_again()
    {
        Label label = _root.Add("Text").Label(20, 0, "wait");
        label.Node.Add<ZQLabelTextIndicator>();
        List<string> shown = [];
        for (int i = 0; i < 5; i++)
        {
            Run(0.5);
            shown.Add(label.Text);
        }
        // Four states make the cycle, from no dot to three, so the fifth reading equals the first.
        Assert.Equal(["wait.", "wait..", "wait...", "wait", "wait."], shown);
    }

    [Fact]
    public void Something_fades_in_stays_and_is_gone_in_time()
    {
        Widget box = _root.Add("Box").Widget();
        ZQUITools.AddOpenDialogFadeInOutAlphaTween(box.Node, 0.5f, 3);
        // The readings add up: they are taken 0.3, 1.3, 2.7 and 3.2 seconds after the start, so
        // the box has to be gone shortly after the third second.
        Run(0.3);
        Assert.Equal(0, box.Alpha);
        Run(1);
        Assert.Equal(1, box.Alpha);
        Run(1.4);
        Assert.Equal(1, box.Alpha);
        Run(0.5);
        Assert.Equal(0, box.Alpha);
    }

    [Fact]
    public void A_number_is_made_of_pictures_in_a_row()
    {
        // The comma is 4 wide and the digits 10, so the positions below show that each sign takes
        // its own width.
        var atlas = new Atlas("Numbers", null, "0123456789".Select(static c => new AtlasSprite($"N_{c}", 0, 0, 10, 20)).Append(new("N_COMMA", 0, 0, 4, 20)));
        var number = _root.Add("Number").Add(new ZQUINumberSprite { atlas = atlas, m_alignment = ZQUINumberSprite.Alignment.Right });
        number.SetSize(100, 20);
        number.SetNumber("1,2x3", "N", "");
        Run(0.04);
        List<Sprite> signs = number.MakeChildList();
        Assert.Equal(["num_1", "num_,", "num_2", "num_3"], signs.Select(static s => s.Node.Name));
        // The "x" has no picture in the atlas and is left out, but it still uses up a depth: "3"
        // is the fifth sign and keeps depth 5.
        Assert.Equal([1, 2, 3, 5], signs.Select(static s => s.Depth));
        // Positions are the middles of the signs, laid from the right edge at 50: "3" covers 40 to
        // 50, "2" 30 to 40, the comma 26 to 30 and "1" 16 to 26. A width of 120 moves the edge to
        // 60 and the last sign to 55.
        Assert.Equal([21f, 28, 35, 45], signs.Select(static s => s.Node.LocalPosition.X));
        number.Width = 120;
        Assert.Equal(55, signs[^1].Node.LocalPosition.X);
        number.SetNumber("7");
        Sprite seven = number.MakeChildList().Single();
        number.SetNumber("7");
        // Setting the same number again must reuse the sprite instead of making another.
        Assert.Same(seven, number.MakeChildList().Single());
    }

    [Theory]
    [InlineData(200, 4, false, 25)]
    [InlineData(200, 4, true, 16)]
    [InlineData(200, 0, false, 9)]
    [InlineData(200, 0, true, 8)]
    [InlineData(24, 4, false, 15)] // no room beside the middle
    public void A_frame_keeps_its_middle_where_it_has_one_and_room_for_it(int width, int middle, bool hollow, int pieces)
    {
        var atlas = new Atlas("Frames", new Texture(64, 64), [new("frame", 0, 0, 40, 40) { Border = new(8) }]);
        var frame = _root.Add("Frame")
            .Add(new ZQUIExtSlicedSprite { Atlas = atlas, SpriteName = "frame", Kind = SpriteKind.Sliced, mExtBorder = new(middle), HideCentre = hollow });
        frame.SetSize(width, 100);
        int made = 0;
        // Assigns the count instead of adding to it, so gathering the quads more than once does no
        // harm. The list has four entries for each piece.
        frame.AfterQuads = (_, _, quads) => made = quads.Count;
        Run(0.04);
        Node eye = _root.Child("Camera")!;
        eye.Get<UiPainter>()!.Gather(eye.Get<Camera>()!);
        Assert.Equal(4 * pieces, made);
    }

    [Fact]
    public void Letters_come_one_by_one_and_none_is_cut_in_half()
    {
        Label label = _root.Add("Text").Label(20);
        // The middle sign takes two chars in a string, so a tween that counted chars would show
        // half of it for a while.
        label.Node.Add(new ZQUIDispCharTween { m_label = label, m_text = "a𠮷b", m_speed = 10 });
        List<string> shown = [];
        for (int i = 0; i < 30; i++)
        {
            Run(0.02);
            shown.Add(label.Text);
        }
        // Distinct keeps the order of first appearance, so this checks the sequence and also that
        // no other state was shown in between.
        Assert.Equal(["", "a", "a𠮷", "a𠮷b"], shown.Distinct());
    }

    [Fact]
    public void A_text_of_the_table_comes_once_the_table_is_there()
    {
        // The table is a shared instance. It is taken away first so that the component starts
        // without one, and again at the end so that it does not stay for other tests.
        InstanceManager.getInstance().setInstance(null, INSTANCEID.GAME_MESSAGE_DATA);
        Label label = _root.Add("Text").Label(20, 0, "draft");
        label.Node.Add(new ZQUILocaleText { m_messageId = "HELLO" });
        Run(0.05);
        Assert.Equal("draft", label.Text);
        var table = new CGameMessageData();
        table.Setup(MessageTable.Of((1, "HELLO", "hi@nthere")));
        InstanceManager.getInstance().setInstance(table, INSTANCEID.GAME_MESSAGE_DATA);
        Run(0.05);
        Assert.Equal("hi\nthere", label.Text);
        InstanceManager.getInstance().setInstance(null, INSTANCEID.GAME_MESSAGE_DATA);
    }

    /// <summary>
    /// Starting half a frame late keeps rounding from adding or losing a frame: 0.5 seconds give t
    /// = 0.01 to 0.49, which is 25 frames.
    /// </summary>
    private static void Run(double seconds)
    {
        for (double t = 0.01; t < seconds; t += 0.02)
        {
            FrameLoop.Run(0.02);
        }
    }
}
