/*
 * Opens the bag window over the item stock that ThousandItems holds and times opening, sorting and
 * filtering against one shared limit. MakeItem decides what that stock looks like.
 */
using yxMobile;

namespace Bench;

/// <summary>The bag with a thousand items.</summary>
internal sealed class BagFigures : ThousandItems
{
    protected override void Measure(GameDataSet game)
    {
        // The time includes destroying the window again, so that repeated rounds leave no open
        // bags behind.
        Tell("opening it", Time(static () => Scene.DestroyNow(Open().Node)), "ms", Limit);
        ItemWindowControl_New bag = Open();
        Tell("sorting", Time(bag.OnClickBaseSortType), "ms", Limit);
        Tell("sorting by name, the list alone", Time(static () => ItemSorts.NameSort.Sort(ItemWindowControl_New.CreateDataList(), isLow: false)), "ms", Limit);
        Tell("filtering", Time(() => bag.OnClickFilter(ItemCategory.eCategoryType.EQUIP_ALL)), "ms", Limit);
    }

    /// <summary>
    /// The multiplications scatter ids and names against the item number, so the list does not
    /// arrive sorted. With Items at 1000, number 28 gets the source id 1036 and the name number
    /// 988.
    /// </summary>
    protected override ItemDataSet MakeItem(int number) => new()
    {
        lItemId = Items + number,
        nItemSrcId = Items + number * 37 % Items,
        nCategory = number % 3,
        nSrcEquipPointBit = 2 << (number % 8),
        nEquipWeaponDmg = number % 90,
        stName = $"アイテム {number * 71 % Items}",
    };

    private static ItemWindowControl_New Open()
    {
        ItemWindowControl_New bag = ItemWindowControl_New.CreateWindow()!;
        bag.Init();
        FrameLoop.Run(0); // it fills its list in its first frame
        return bag;
    }
}
