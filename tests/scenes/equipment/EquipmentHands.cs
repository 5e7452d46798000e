/*
 * Extends Playthrough with the moves that the equipment demos share. Each move finds its target by
 * name at the time of the call, clicks it and lets the game run a moment, so the next move meets a
 * settled screen.
 */
using Kit;
using Scenes.Play;
using yxMobile;

namespace Scenes.Equipment;

/// <summary>What a player does in the equipment windows.</summary>
internal static class EquipmentHands
{
    private static ItemList<ItemDataSet> Choice => Scene.Find("FittingItems")!.GetBelow<ItemList<ItemDataSet>>(true)!;

    public static void ClickOn(this Playthrough play, string name)
    {
        play.Click(Scene.Find(name) ?? throw new InvalidOperationException($"{name} is not on the screen."));
        play.Run(0.5);
    }

    /// <param name="index">From the top.</param>
    public static void ChooseSlot(this Playthrough play, int index)
    {
        play.Click(Scene.Find("BodySlots")!.GetBelow<ItemList<int>>(true)!.Rows.GetItem(index)!.Child("Cell0")!);
        play.Run(0.5);
    }

    public static void ChooseItem(this Playthrough play, int kind)
    {
        int index = Choice.Items.ToList().FindIndex(item => item.nItemSrcId == kind);
        // Scrolls and waits before asking for the row, so that an item far down the list can be
        // clicked. The kind must be in the list, or the index is -1.
        Choice.ScrollTo(index);
        play.Run(0.3);
        play.Click(Choice.Rows.GetItem(index)!.Child("Cell0")!);
        play.Run(0.5);
    }

    /// <summary>Decides, waits for the server, and closes what it says.</summary>
    public static void Decide(this Playthrough play)
    {
        play.ClickOn("Decide");
        play.Run(1);
        play.Press(KeyCode.Return);
        play.Run(0.5);
    }
}
