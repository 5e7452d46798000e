/*
 * Tries to raise the highest level of a piece of equipment by one. Answer reads the request and
 * finds the item, then Break checks the limits, the price and the stones, takes the payment, and
 * only then lets Luck decide. The order matters: refusals before the payment cost nothing, while a
 * failed try has been paid for.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>Stones and money for one more level, with luck. What was paid is gone in any case.</summary>
public sealed class LimitBreakRequest : IGameRequest
{
    private const int Command = 3, Whole = 10000;

    public int Id => CL_LIMIT_BREAK_COMMAND_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        // Least and most are the same, so no other command is accepted.
        fields.Number("command", Command, Command);
        long item = fields.Long("item"), price = fields.Long("price");
        var given = new (int Kind, int Count)[fields.Byte("kinds")];
        for (int i = 0; i < given.Length; i++)
        {
            given[i] = (fields.Number("kind"), fields.Byte("count"));
        }
        Character me = player.Here;
        // Garments and things that cannot be worn are treated like an item that is not in the bag.
        Item? target = me.Bag.All.FirstOrDefault(one => one.Id == item && one.Kind is { Wear: not null, IsGarment: false });
        ForgeResult result = target is null ? ForgeResult.NoItem : Break(me, target, price, given);
        player.Send(SV_LIMIT_BREAK_COMMAND_RESULT, to => to.Number("result", (int)result));
    }

    /// <summary>In 1/10000, for the next limit.</summary>
    public static int ChanceOf(ForgeRule rule, int breaks) => breaks < rule.Chances.Length ? rule.Chances[breaks] : 0;

    private static ForgeResult Break(Character me, Item target, long price, (int Kind, int Count)[] given)
    {
        ForgeRule rule = ForgeRule.Of(target.Kind)!;
        Forging forging = target.State<Forging>();
        if (forging.Breaks >= rule.Chances.Length)
        {
            return ForgeResult.HighestLevel;
        }
        // The price grows with the present cap, and so with each limit broken. With a price of
        // 1000, a growth of 500 and a cap of 40 it is 1000 + 1000 * 500 * 40 / 10000 = 3000. The
        // long keeps the product from overflowing an int.
        long owed = rule.BreakPrice + (long)rule.BreakPrice * rule.BreakGrowth * forging.CapOf(rule) / Whole;
        if (price != owed)
        {
            me.Player!.World.Note($"The client foresees {price} Korb for a limit break; it is {owed}.");
            return ForgeResult.WrongPrice;
        }
        // Charms are optional and may come in any number, so they are counted apart from the
        // required stones.
        int charms = given.Where(some => some.Kind == rule.Charm).Sum(static some => some.Count);
        // The rest must be just the required stones, in any order. Two entries of one stone do not
        // match a single entry of two.
        if (!given.Where(some => some.Kind != rule.Charm).Order().SequenceEqual(rule.Support.Select(static some => (some.Kind.Id, some.Count)).Order()))
        {
            return ForgeResult.NotPossible;
        }
        if (!me.Belongings.Spend(new Goods(Korb: owed) { Items = [.. rule.Support, (Catalogue.Find(rule.Charm), charms)] }))
        {
            return ForgeResult.TooPoor;
        }
        // Each charm adds its rate: 3000 with two charms of 500 makes 4000, or 40 percent. From
        // 10000 on the dice cannot fail.
        if (!me.State<Luck>().Favours(me, ChanceOf(rule, forging.Breaks) + charms * rule.CharmRate))
        {
            return ForgeResult.Failed;
        }
        // Raises the cap that Forging.CapOf gives; the level itself stays until the item learns
        // more.
        forging.Breaks++;
        me.TellForged(target);
        return ForgeResult.Done;
    }
}
