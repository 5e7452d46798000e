/*
 * Times one click on a slot of the equipment window, which opens, sorts and filters the list of
 * items that MakeItem supplies to ThousandItems.
 */
using yxMobile;

namespace Bench;

/// <summary>The equipment window with a thousand items for one slot.</summary>
internal sealed class EquipmentFigures : ThousandItems
{
    private const int Chest = 4;

    protected override void Measure(GameDataSet game)
    {
        EquipWindowControl window = ZQUITools.OpenPrefab(null, Template.Find(EquipWindowControl.Path))!.Get<EquipWindowControl>()!;
        window.initialize();
        Tell("the list of a slot: opened, sorted and filtered", Time(() => window.OnClickTop(Chest, item: null)), "ms", Limit);
    }

    /// <summary>
    /// Slot and class are the same for all items: the bit is 1 &lt;&lt; 4 = 16, for the slot that
    /// is clicked, so the list is as long as it can be.
    /// </summary>
    protected override ItemDataSet MakeItem(int number) => new()
    {
        lItemId = Items + number,
        nItemSrcId = Items + number * 37 % Items,
        nCategory = 1,
        nSrcEquipPointBit = 1 << Chest,
        nEquipLimitClassBit = GameDataSet.CLASS_BIT_ALL,
        nEquipArmorDef = number % 90,
        stName = $"うわぎ {number * 71 % Items}",
    };
}
