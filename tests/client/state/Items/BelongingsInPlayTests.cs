/*
 * Runs the real client against a server in the same process and compares the two after each group
 * of changes. Changes come from both sides: item commands and chat commands leave the client,
 * while OnServer alters the character directly. UntilInStep then lets the play run until status
 * and bag read the same on both sides. The session id of the item list is watched as well, because
 * it tells whether the whole list was sent anew.
 */
using orv3DEngine;
using Scenes.Play;
using Server;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>The real client in the local world: its status, purse and bag are what the server has.</summary>
public sealed class BelongingsInPlayTests
{
    [Fact]
    public void The_client_follows_what_is_granted_spent_worn_and_used()
    {
        List<string> notes = [];
        using Playthrough play = new(prepare: world => world.Noted += notes.Add);
        SendMessage send = Requests;
        GameDataSet game = play.Game;
        SyncItemDataList box = game.m_syncItemManager.getSyncItemDataList(SyncItemManager.ItemListType.ITEM_LIST_ITEMBOX)!;
        void Command(int command, int kind, int slot = 0)
        {
            // The counter is read before the command is sent, since an answer could otherwise be
            // taken for the old state. It also moves when the server refuses, so the wait ends for
            // an item that cannot be worn, too.
            int heard = box.m_prevRecvSendCnt;
            Assert.True(send.clientItemCommandNotify(command, game.findItemDataSet(kind)!.lItemId, slot, 0, game.generateItemCommandReqNo()));
            play.Until(() => box.m_prevRecvSendCnt != heard && !game.checkUseItemTime());
        }
        UntilInStep(play);
        Assert.Equal((500, 5), (game.m_myStatus.GetMoney(), game.getHaveItemNum(401)));

        send.clientChatMessageRequest(CMessageWindow.MESSAGETYPE_NEAR, "!rich");
        play.Until(() => game.m_myStatus.GetAccountPoint() > 0);
        UntilInStep(play);
        Assert.Equal(Catalogue.All.Count, game.countItemListValidNum());
        Assert.Equal([0, 1, 2, 3, 4], game.m_itemList!.Select(item => game.getItemCategory(item)).Distinct().Order());
        int session = box.m_syncSessionId;

        // This takes 20 pieces of kind 505 and 3 of kind 501 from 20 each, so the first kind
        // disappears from the bag and the second keeps 17. The client has asked for nothing here
        // and learns of it from the server's messages alone.
        play.OnServer(static me => Assert.True(me.Belongings.Spend(new(Korb: 77, Kx: 5) { Items = [(Catalogue.Find(505), 20), (Catalogue.Find(501), 3)] })));
        Command(SendMessage.ITEM_COMMAND_ID_USE, kind: 401);
        Command(SendMessage.ITEM_COMMAND_ID_EQUIP_FOR_CLASS, kind: 116, slot: 1); // its level is too high
        Assert.NotEqual(116, game.getEquipSlotItem(1)!.nItemSrcId);
        Command(SendMessage.ITEM_COMMAND_ID_EQUIP_FOR_CLASS, kind: 352, slot: 3);
        Command(SendMessage.ITEM_COMMAND_ID_EQUIP_FOR_CLASS, kind: 205, slot: 4);
        UntilInStep(play);
        Assert.Equal((19, 0, 17), (game.getHaveItemNum(401), game.getHaveItemNum(505), game.getHaveItemNum(501)));
        ORVPlayerCharacter.AttachItem[] shown = game.m_myCharacter!.m_attachedItems;
        play.Until(() => shown[ORVPlayerCharacter.ATTACH_ID_HEAD].m_modelId == 2101 && shown[ORVPlayerCharacter.ATTACH_ID_CHEST].m_texId == 5);

        send.clientChatMessageRequest(CMessageWindow.MESSAGETYPE_NEAR, "!class wizard");
        play.Until(() => game.m_myStatus.GetClassID() == GameDataSet.CLASS_WIZARD);
        UntilInStep(play); // what the fighter wears is not free for the wizard to sell or store

        // The checksums held: the client never had to ask for the whole list.
        Assert.Equal(session, box.m_syncSessionId);
        send.clientItemListRequest();
        // A list that is requested brings a new session id, which is what gives the comparison
        // before it its meaning.
        play.Until(() => box.m_syncSessionId != session);
        UntilInStep(play);
        Assert.Empty(notes);
    }

    private static void UntilInStep(Playthrough play)
    {
        string OnClient()
        {
            PlayerDataSet status = play.Game.m_myStatus;
            // The values must stand in the same order as in OnServer, because only the finished
            // texts are compared; the order of the items counts as well. An item worn by another
            // class is marked as worn, and a list that has not arrived yet counts as empty.
            return Describe(
                [status.GetLevel(), status.GetMaxHP(), status.GetAttackPoint(), status.GetDefensePoint(), status.GetMoney(), status.GetAccountPoint()],
                (play.Game.m_itemList ?? []).Select(static item => (item!.lItemId, item.stName, item.nStackCnt, item.nEquipPoint != 0 || item.isOtherClassEquiped())));
        }
        // The client knows one sum of money, so the two kinds of Korb are added up here.
        string OnServer() => play.OnServer(static me => Describe(
            [me.Level, me.MostHp, me.Attack, me.Defence, me.Belongings.Korb + me.Belongings.PaidKorb, me.Belongings.Points.Kx],
            me.Bag.All.Select(static item => (item.Id, item.Kind.Name.En, item.Count, item.IsWorn))));
        try
        {
            play.Until(() => OnClient() == OnServer(), seconds: 10);
        }
        catch (TimeoutException)
        {
            Assert.Equal(OnServer(), OnClient()); // shows where they differ
        }
    }

    private static string Describe(long[] values, IEnumerable<(long Id, string Name, int Count, bool IsWorn)> items) =>
        $"{string.Join(' ', values)} {string.Join(' ', items)}";
}
