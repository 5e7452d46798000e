using System.Diagnostics;
using Kit;
using yxMobile;

namespace Bench;

/// <summary>
/// A list of ten thousand things as windows have them: a slot with a picture, a name and a price in each row. All of the processor's work,
/// without drawing.
/// </summary>
internal sealed class ListFigures : Measurement
{
    private const int Items = 10000, Frames = 600;
    private const double Frame = 1000 / 60.0; // milliseconds

    public override void Run()
    {
        Screen.SetSize(1280, 720);
        Skin.Wear("ja");
        ZQUIVrWrapContent list = UiRoot.Open().Node.Child("SafeArea")!.Add("root").Window("", 700, 640).List<ZQUIVrWrapContent>("List", 0, -30, 520, 500);
        Tell("filling it", Time(() => list.Fill(Items, Sizes.Row + Sizes.RowGap, MakeRow, ShowRow)), "ms");
        Scroll("a row further in each frame", list, Sizes.Row + Sizes.RowGap);
        Scroll("a page further in each frame", list, 500);
        EventCamera.Scheme = Scheme.Controller;
        list.GetScrollView()!.Reset();
        ZQUIKeyNavigation.SetFocus(list.GetViewInTopItem());
        Tell("a step of the focus", Time(static () => EventCamera.Hovered?.Get<ZQUIKeyNavigation>()?.Navigate(KeyCode.Down)), "ms");
        Scene.Clear();
    }

    private static void Scroll(string what, ZQUIVrWrapContent list, float by)
    {
        ZQUIVrScrollView view = list.GetScrollView()!;
        UiPainter painter = UiRoot.Current!.Node.Child("Camera")!.Get<UiPainter>()!;
        Camera camera = painter.Node.Get<Camera>()!;
        double[] times = new double[Frames];
        for (int round = 0; round < 2; round++) // the first one is for the compiler and new letters
        {
            view.Reset();
            for (int i = 0; i < Frames; i++)
            {
                long start = Stopwatch.GetTimestamp();
                view.Move(new(0, by, 0));
                FrameLoop.Run(1 / 60.0);
                painter.Gather(camera);
                times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            }
        }
        Array.Sort(times);
        Tell(what, times[Frames / 2], "ms");
        Tell("the longest of 600", times[^1], "ms");
        Tell("frames that were dropped", times.Count(static t => t > Frame), "", "0");
    }

    private static void MakeRow(Node row)
    {
        Sprite ground = row.Sprite("row", 1);
        ground.Pivot = Pivot.Top;
        ground.SetSize(520, Sizes.Row);
        row.Slot("Slot", -222, -Sizes.Row / 2f, 52);
        row.Text("Name", "", TextStyle.Strong, Tones.OnInk.Main, -180, -Sizes.Row / 2f, Pivot.Left);
        row.Text("Price", "", TextStyle.Strong, Tones.OnInk.Title, 236, -Sizes.Row / 2f, Pivot.Right);
        ground.Click(static () => { });
    }

    private static void ShowRow(Node row, int item)
    {
        row.Child("Slot")!.Get<ItemSlot>()!.Show("ITEM_ICON_22", (Rarity)(item % 6), item % 90);
        row.Child("Name")!.Get<Label>()!.Text = $"朝やけの剣 {item}";
        row.Child("Price")!.Get<Label>()!.Text = $"{item * 10:#,0}";
    }
}
