using yxMobile;

namespace Bench;

/// <summary>The repair window with a thousand pieces.</summary>
internal sealed class RepairFigures : ThousandItems
{
    protected override void Measure(GameDataSet game)
    {
        RepairWindow window = ZQUITools.OpenPrefab(null, Template.Find(RepairWindow.Path))!.Get<RepairWindow>()!;
        Tell("the repair list: opened and sorted", Time(window.OnClickedRepairDressUpButton), "ms", Limit);
    }

    protected override ItemDataSet MakeItem(int number) => new()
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
