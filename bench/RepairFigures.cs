using Scenes;
using Scenes.Chat;
using yxMobile;

namespace Bench;

/// <summary>The repair window with a thousand pieces. All of the processor's work, without drawing.</summary>
internal sealed class RepairFigures : Measurement
{
    private const int Items = 1000;
    private const string Limit = "< 10";

    public override void Run()
    {
        Screen.SetSize(1280, 720);
        Sample.Open("ja");
        GameDataSet game = ChatSample.NewGame();
        game.setItemList([.. Enumerable.Range(0, Items).Select(MakeItem)], Items, Items);
        RepairWindow window = ZQUITools.OpenPrefab(null, Template.Find(RepairWindow.Path))!.Get<RepairWindow>()!;
        Tell("the repair list: opened and sorted", Time(window.OnClickedRepairDressUpButton), "ms", Limit);
        Scene.Clear();
    }

    private static ItemDataSet MakeItem(int number) => new()
    {
        lItemId = Items + number,
        nItemSrcId = Items + number * 37 % Items,
        nCategory = 1,
        nDressUpFlag = ItemDataSet.DressUpComposite,
        nDurability = number % 100,
        nDurabilityMax = 100,
        stName = $"うわぎ {number * 71 % Items}",
    };
}
