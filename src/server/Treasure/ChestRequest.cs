/*
 * Lets a character empty each chest once. An opened chest passes through three sets of
 * OpenedChests: its id enters Ids as soon as the goods are granted, Bare after a short delay, and
 * Gone when the character next enters a zone. Answer grants the goods and tells the client what
 * happened; Entered only brings Gone up to date.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player opens a chest.</summary>
public sealed class ChestRequest : IGameRequest, IFeature
{
    private const int Open = 1, Refused = 0;

    /// <summary>The lid is up by then, and the client says what was found.</summary>
    private const double SecondsOfTreasure = 2;

    public int Id => CL_TREASURE_BOX_COMMAND_REQUEST;

    /// <summary>
    /// Gone is filled here and not in Answer, so a chest that is opened during a stay is not
    /// counted as gone until the next arrival.
    /// </summary>
    public void Entered(Character character)
    {
        OpenedChests opened = character.State<OpenedChests>();
        opened.Gone.UnionWith(opened.Ids);
    }

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        fields.Number("command", Open, Open);
        int number = fields.Number("number");
        fields.Text("treasure");
        int id = fields.Number("chest");
        fields.Skip("unused", 2 * 4);
        // The group People is not for chests alone, so the type is tested too. An id that finds no
        // chest in the character's own zone is refused, with the request's number sent back.
        if (me.Zone.Find(Being.People, id) is not TreasureChest chest)
        {
            player.Send(SV_TREASURE_BOX_COMMAND_RESULT, to => to
                .Number("command", Open).Number("number", number).Text8("treasure", "").Number("result", Refused).Text16("message", ""));
            return;
        }
        OpenedChests opened = me.State<OpenedChests>();
        // The order matters: an emptied chest never reaches Grant, and the id is added only after
        // Grant has succeeded. A full bag therefore leaves the chest as it was, to be tried again.
        bool isEmpty = opened.Ids.Contains(id), takes = !isEmpty && me.Belongings.Grant(Goods.Of(chest.Item, chest.Count)) && opened.Ids.Add(id);
        // Sent in all three cases, as an empty chest and a full bag are told to the player by the
        // message alone.
        player.Send(SV_TREASURE_BOX_INFO_NOTIFY, to => Write(to, chest, number, Message(chest, isEmpty, takes)));
        if (takes)
        {
            // TreasureChest.ModelFor shows the emptied model once the id is in Bare, so adding it
            // at once would swap the chest while its lid is still opening. Ids already holds it,
            // so a second request within the delay finds the chest empty.
            player.World.Feature<SmallTalk>().After(SecondsOfTreasure, player.World, () => opened.Bare.Add(id));
            Deeds.Count(me, DeedKind.Find, chest.Item.Id, chest.Count);
            Deeds.Count(me, DeedKind.Chest, chest.Id);
        }
    }

    /// <summary>
    /// Emptiness must be tested first, because takes is false for an empty chest as well as for a
    /// full bag. A count of 3 adds " ×3" to the name, a count of 1 adds nothing.
    /// </summary>
    private static Words Message(TreasureChest chest, bool isEmpty, bool takes)
    {
        Words item = chest.Item.Name;
        string count = chest.Count > 1 ? $" ×{chest.Count}" : "";
        return isEmpty ? new("からっぽだ。", "It is empty.", "裡面是空的。")
            : takes ? new($"{item.Ja}{count}を手に入れた！", $"You found {item.En}{count}!", $"獲得了{item.Tw}{count}！")
            : new("もちものがいっぱいで、持ちきれない。", "Your bag is too full to take it.", "背包已滿，帶不走。");
    }

    private static void Write(MessageWriter to, TreasureChest chest, int number, Words message) => to
        .Byte("type", 0)
        .Number("number", number)
        .Text8("treasure", $"{chest.Id}")
        .Text8("name of the box", chest.Name)
        .Text8("item", chest.Item.Name)
        .Byte("count", chest.Count)
        .Short("rarity", (int)chest.Item.Rarity)
        .Text16("message", message)
        .Flag("can be paid for", false)
        .Number("paying item", 0)
        .Text16("paying item", "")
        .Number("paying items held", 0)
        .Number("chest", chest.Id)
        .Flag("can only be closed", false)
        .Text16("why", "")
        .Number("needed item", 0)
        .Text16("needed item", "")
        .Number("needed items", 0)
        .Number("needed items held", 0)
        .Flag("needed item is there", false)
        .Long("free money", 0)
        .Long("paid money", 0)
        .Long("price", 0);
}
