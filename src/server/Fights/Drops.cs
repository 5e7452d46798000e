/*
 * Pays out when a character is credited with killing a monster. Korb, and mini KX for a boss, go
 * to each character that Party.PlayersWith returns, while the items of the table are rolled for
 * and granted to the winner alone. Items that were granted are gathered on the way and shown
 * together at the end as one treasure burst.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>
/// Who beats a beast gets Korb, and for a boss mini KX, as do the members of the party who are there, and with luck what "drops.csv" lists for it: of that the others hear.
/// </summary>
public sealed class Drops : IFeature
{
    private const int KorbForLevel = 6, KxForBoss = 30, ItemDropped = 0x2001;

    private static readonly (string Monster, ItemKind Item, int Percent)[] s_table =
        Table.Read("drops", static row => (row.Text("monster"), Catalogue.Find(row.Number("item")), row.Number("percent")));

    private static readonly Words s_noRoom = new("もちものがいっぱいで、ひろえなかった。", "Your bag is too full to pick it up.", "背包已滿，無法拾取。"),
        s_found = new("{0}さんが{1}を手に入れました。", "{0} got: {1}", "{0}獲得了{1}。");

    /// <summary>
    /// The percentage is not looked at, so a row counts even if its chance is 0.
    /// </summary>
    public static bool Leaves(MonsterKind monster, ItemKind item) => s_table.Any(drop => drop.Monster == monster.Key && drop.Item == item);

    public void Killed(Being by, Being victim)
    {
        if (by is not Character me || victim is not Monster beast)
        {
            return;
        }
        Character[] party = Party.PlayersWith(me);
        // Each one gets the full sum, which is not divided: a beast of level 10 brings 6 * 10 = 60
        // Korb to everybody.
        Array.ForEach(party, one => one.Belongings.Grant(new Goods(Korb: KorbForLevel * beast.Level)));
        if (beast.Kind.IsBoss)
        {
            Array.ForEach(party, static one => GrantKx(one, KxForBoss));
        }
        List<(ItemKind, int)> left = [];
        // Each row has its own roll, so one beast can leave several items or none. Next(100) gives
        // 0 to 99: a row of 5 percent succeeds on 0 to 4, and one of 100 succeeds on every roll.
        foreach ((_, ItemKind item, _) in s_table.Where(drop => drop.Monster == beast.Kind.Key && me.Zone.Random.Next(100) < drop.Percent))
        {
            // Only a granted item is announced, counted as a deed and added to the burst. When
            // Grant returns false, the winner is told and the loop goes on with the next row.
            if (me.Belongings.Grant(Goods.Of(item)))
            {
                Announce(me.Player!, item);
                foreach (Character other in party.Where(other => other != me))
                {
                    other.Player!.Inform(s_found.Naming(me.Name, item.Name));
                }
                left.Add((item, 1));
                Deeds.Count(me, DeedKind.Find, item.Id);
            }
            else
            {
                me.Player!.Inform(s_noRoom);
            }
        }
        if (left.Count > 0)
        {
            TreasureBurst.Show(me, beast, new Goods(Korb: 1) { Items = [.. left] });
        }
    }

    /// <summary>The chat log tells how many.</summary>
    internal static void GrantKx(Character me, int kx)
    {
        if (me.Belongings.Grant(new Goods(Kx: kx)))
        {
            me.Player!.Inform(new($"{kx}ミニKXを手に入れました。", $"You got {kx} mini KX.", $"獲得了{kx}迷你KX。"));
        }
    }

    /// <summary>Shows the player a notice with the item.</summary>
    internal static void Announce(Player player, ItemKind item) => player.Send(SV_NOTICE_EVENT_NOTIFY, to => to
        .Number("event", ItemDropped)
        .Long("item", item.Id)
        .Text16("values", $"itemCategory={(int)item.Category}&itemRare={(int)item.Rarity}&itemName={Uri.EscapeDataString(item.Name.In(player.Language))}"));
}
