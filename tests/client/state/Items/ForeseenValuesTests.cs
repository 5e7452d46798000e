/*
 * Puts on one piece of equipment after another and compares the values EquipStatusRow works out
 * beforehand with those that the server's status brings afterwards. Every round takes the
 * forecast, sends the command, waits for the answer and the next status, and only then compares.
 */
using Scenes.Play;
using Server;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>The equipment window foresees what the server then says.</summary>
public sealed class ForeseenValuesTests
{
    private const int SwordOfDawn = 116, Halberd = 105, Shield = 151, Coat = 207, RightHand = 1, LeftHand = 2, Body = 4;

    [Fact]
    public void Forged_equipment_gives_what_the_window_promises()
    {
        EquipStatusRow[] rows = [.. EquipStatusRow.Main, .. EquipStatusRow.Detail];
        using Playthrough play = new();
        GameDataSet game = play.Game;
        SyncItemDataList box = game.m_syncItemManager.getSyncItemDataList(SyncItemManager.ItemListType.ITEM_LIST_ITEMBOX)!;
        play.OnServer(static me =>
        {
            // Without the level the server would refuse the sword, and the forecast could not come
            // true.
            me.SetLevel(Character.HighestLevel);
            me.Belongings.Grant(new() { Items = [.. new[] { SwordOfDawn, Halberd, Shield, Coat }.Select(static kind => (Catalogue.Find(kind), 1))] });
        });
        play.Until(() => game.findItemDataSet(Coat) is not null);
        // The sword comes twice: first plain and onto the starting equipment, then with its extra
        // values and in place of the halberd.
        foreach ((int kind, int slot) in ((int, int)[])[(SwordOfDawn, RightHand), (Halberd, RightHand), (SwordOfDawn, RightHand), (Shield, LeftHand), (Coat, Body)])
        {
            ItemDataSet item = game.findItemDataSet(kind)!;
            EquipStatusRow.Change change = new(game.m_myStatus, game.getEquipSlotItem(slot), item, Delay: 0, Buff: 0);
            // The forecast has to be worked out into an array now; a lazy query would run after
            // the change and read the new status.
            int[] foreseen = [.. rows.Select(row => row.After(change))];
            int heard = box.m_prevRecvSendCnt;
            Assert.True(Requests.clientItemCommandNotify(SendMessage.ITEM_COMMAND_ID_EQUIP_FOR_CLASS, item.lItemId, slot, game.m_myClass, game.generateItemCommandReqNo()));
            play.Until(() => box.m_prevRecvSendCnt != heard && !game.checkUseItemTime());
            play.Run(1.5); // the status follows each second
            Assert.Equal(foreseen, rows.Select(row => row.Now(change)));

            play.OnServer(static me => ChatCommands.TryRun(me, "!master")); // the sword has every extra value then
            play.Run(1.5);
        }
    }
}
