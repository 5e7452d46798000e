using Scenes;
using Scenes.Chat;
using yxMobile;

namespace Bench;

/// <summary>The equipment window with a thousand items for one slot. All of the processor's work, without drawing.</summary>
internal sealed class EquipmentFigures : Measurement
{
    private const int Items = 1000, Chest = 4;
    private const string Limit = "< 10";

    public override void Run()
    {
        Screen.SetSize(1280, 720);
        Sample.Open("ja");
        GameDataSet game = ChatSample.NewGame();
        game.setItemList([.. Enumerable.Range(0, Items).Select(MakeItem)], Items, Items);
        InstanceManager.getInstance().setInstance(new SendMessage(), INSTANCEID.SENDMESSAGE);
        EquipWindowControl window = ZQUITools.OpenPrefab(null, Template.Find(EquipWindowControl.Path))!.Get<EquipWindowControl>()!;
        window.initialize();
        Tell("the list of a slot: opened, sorted and filtered", Time(() => window.OnClickTop(Chest, item: null)), "ms", Limit);
        Scene.Clear();
    }

    private static ItemDataSet MakeItem(int number) => new()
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
