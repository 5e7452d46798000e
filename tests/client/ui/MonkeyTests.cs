/*
 * Throws random input at two text fields, a list, a drop-down and a slider for 4000 frames and
 * checks after each frame that nothing was reported and the fields are still sound. DoAnything
 * picks one event; the main loop also refills the list and hides or shows controls in between. All
 * choices come from one seeded Random, so a failing seed can be repeated, but adding or moving a
 * single call to it changes everything that follows.
 */
using Engine;
using Widgets;
using WidgetTests;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>Plays with everything at once, as a child with a mouse, ten fingers and a keyboard would.</summary>
public sealed class MonkeyTests : Ui
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void No_order_of_events_breaks_anything(int seed)
    {
        Kit.Skin.Wear("ja");
        var random = new Random(seed);
        TextInput[] fields = [Field(-300, 200, 24), Field(-300, 60, 90)];
        ZQUIVrWrapContent list = MakeList();
        DropList choice = Box("choice", -300, -200, 200, 40).Touch().Node.Add(new ZQUIPopupList());
        choice.Items.AddRange(Enumerable.Range(0, 30).Select(static i => $"{i}"));
        Widget fill = Box("fill", 100, -250, 300, 20);
        Slider slider = Box("slider", 100, -250, 300, 30).Touch().Node.Add(new Slider { Foreground = fill });
        for (int i = 0; i < 4000; i++)
        {
            // Zero to three events fall into the same frame, so a press and its release may arrive
            // together.
            for (int n = random.Next(4); n > 0; n--)
            {
                DoAnything(random);
            }
            if (random.Next(60) == 0)
            {
                list.DestroyAllChild();
                // One refill in three makes a list of 0 to 3 items, which covers the empty list
                // and one that need not scroll; the others have up to 199.
                Fill(list, random.Next(3) == 0 ? random.Next(4) : random.Next(200));
            }
            if (random.Next(200) == 0)
            {
                // The list is switched off through its parent, the panel that also holds the
                // scroll view.
                Node node = new[] { fields[0].Node, choice.Node, slider.Node, list.Node.Parent! }[random.Next(4)];
                node.Active = !node.Active;
            }
            // About one frame in twenty lasts 0.3 seconds, as if the game had stalled.
            Frames(1, random.Next(20) == 0 ? 0.3 : 0.016);
            Assert.Equal("", Heard());
            Assert.All(fields, static f => Assert.True(f.CaretEnd <= f.Value.Length && f.CaretStart <= f.Value.Length));
            // 200 is the CharacterLimit that Field sets; the two must be changed together.
            Assert.All(fields, static f => Assert.True(f.Value.Length <= 200));
        }
    }

    private static void DoAnything(Random random)
    {
        float x = random.Next(1280), y = random.Next(720);
        switch (random.Next(9))
        {
            case 0 or 1:
                RawInput.InjectMouse(x, y);
                break;
            case 2:
                RawInput.InjectKey(KeyCode.Mouse0 + random.Next(3), random.Next(2) == 0);
                break;
            case 3:
                // Phases come in no sensible order, so a finger may move or end without ever
                // having begun.
                RawInput.InjectTouch(random.Next(3), x, y, (TouchPhase)random.Next(5));
                break;
            case 4:
                RawInput.InjectWheel(random.Next(-5, 6));
                break;
            case 5:
                RawInput.InjectText(new[] { "a", "漢字", "👨‍👩‍👧", "\n", "é", "long words here " }[random.Next(6)]);
                break;
            case 6:
                // The two positions go up to 3 whatever the text, so they can lie beyond its end,
                // even in an empty one.
                RawInput.InjectComposing(new[] { "", "か", "かんじ" }[random.Next(3)], random.Next(4), random.Next(4));
                break;
            // Takes both 7 and 8, so keys come twice as often as a wheel turn or a touch.
            default:
                KeyCode key = new[] { KeyCode.Left, KeyCode.Right, KeyCode.Up, KeyCode.Down, KeyCode.Home, KeyCode.End, KeyCode.Backspace, KeyCode.Delete, KeyCode.Return, KeyCode.Escape, KeyCode.Tab, KeyCode.A, KeyCode.C, KeyCode.X, KeyCode.V, KeyCode.Z, KeyCode.Y }[random.Next(17)];
                RawInput.InjectPress(key, (KeyModifiers)random.Next(4));
                break;
        }
    }

    private TextInput Field(float x, float y, int height)
    {
        Widget ground = Box("field", x, y, 220, height + 20).Touch();
        return ground.Node.Add(new TextInput { Label = ground.Node.Add("text").Label(20, 1).At(0, 0, 200, height), CharacterLimit = 200 });
    }

    private ZQUIVrWrapContent MakeList()
    {
        Panel panel = Root.Add("list").Panel(3).At(300, 60, 300, 400);
        panel.Clips = true;
        panel.Node.Add<ZQUIVrScrollView>();
        Node rows = panel.Node.Add("rows");
        ZQUIVrWrapContent list = rows.Add<ZQUIVrWrapContent>();
        rows.Add<ZQUIVrScrollBounds>();
        Fill(list, 100);
        return list;
    }

    private static void Fill(ZQUIVrWrapContent list, int count)
    {
        // The list itself says how many rows it wants for the count; only these are made, and
        // SetupItemEnd needs the same count, height and scroll flag once they exist.
        int rows = list.SetupItemBegin(count, 50, out bool scrolls);
        for (int i = 0; i < rows; i++)
        {
            Node row = list.Node.Add($"{i}", 0, -i * 50);
            Widget widget = row.Widget();
            // Rows hang from their upper edge, so row i fills the 50 below -i * 50 without a gap.
            widget.Pivot = Pivot.Top;
            widget.SetSize(300, 50);
            widget.Click(static () => { });
            row.Add<DragForward>();
            row.Add<ZQUIVrItem>();
        }
        list.SetupItemEnd(count, 50, scrolls);
    }
}
