using Scenes;
using Scenes.Chat;
using yxMobile;

namespace Bench;

/// <summary>The bag with a thousand items. All of the processor's work, without drawing.</summary>
internal sealed class BagFigures : Measurement
{
    private const int Items = 1000;
    private const string Limit = "< 10";

    public override void Run()
    {
        Screen.SetSize(1280, 720);
        Sample.Open("ja");
        GameDataSet game = ChatSample.NewGame();
        game.setItemList([.. Enumerable.Range(0, Items).Select(MakeItem)], Items, Items);
        Tell("opening it", Time(static () => Scene.DestroyNow(Open().Node)), "ms", Limit);
        ItemWindowControl_New bag = Open();
        Tell("sorting", Time(bag.OnClickBaseSortType), "ms", Limit);
        Tell("sorting by name, the list alone", Time(static () => ItemSorts.NameSort.Sort(ItemWindowControl_New.CreateDataList(), isLow: false)), "ms", Limit);
        Tell("filtering", Time(() => bag.OnClickFilter(ItemCategory.eCategoryType.EQUIP_ALL)), "ms", Limit);
        Scene.Clear();
    }

    private static ItemDataSet MakeItem(int number) => new()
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
        bag.OnClickFilter(ItemCategory.eCategoryType.ALL);
        return bag;
    }
}
