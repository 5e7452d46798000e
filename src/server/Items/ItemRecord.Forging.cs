/*
 * Adds the forging fields to an item's record. WriteForging picks the fields by the kind's rule,
 * and WriteLevel adds level, experience and limit breaks from the item's Forging state. A kind
 * without a rule gets none of them.
 */
namespace Server;

/// <summary>How far an item is forged.</summary>
public static partial class ItemRecord
{
    private static void WriteForging(MessageWriter to, Item item)
    {
        if (ForgeRule.Of(item.Kind) is not { } rule)
        {
            return;
        }
        // RarityRule changes its source here: a garment puts its rule in GarmentRank and its mark,
        // if it has one, in RarityRule.
        if (ForgeRule.Garments.Contains(rule))
        {
            to.Put(Field.GarmentRank, Length.Number, rule.Id);
            if (ForgeRule.MarkOf(item.Kind) is { } mark)
            {
                to.Put(Field.RarityRule, Length.Number, mark.Id);
            }
            WriteLevel(to, item, rule, Field.GarmentForged);
        }
        else
        {
            to.Put(Field.RarityRule, Length.Number, rule.Id);
            WriteLevel(to, item, rule, Field.Forged);
        }
    }

    /// <param name="first">Of five fields: the level, and four about its experience.</param>
    private static void WriteLevel(MessageWriter to, Item item, ForgeRule rule, Field first)
    {
        if (item.Kind.Wear is null)
        {
            return;
        }
        Forging forging = item.State<Forging>();
        // Experience is a running total. If level 2 starts at 100 and level 3 at 250, a total of
        // 130 gives 30 of 150. At the cap next is 0, and so is the progress.
        int start = rule.ExpFor(forging.Level), next = forging.Level < forging.CapOf(rule) ? rule.ExpFor(forging.Level + 1) - start : 0;
        to.Put(first, Length.Byte, forging.Level)
            .Put(first + 1, Length.Medium, forging.Exp)
            .Put(first + 2, Length.Medium, next == 0 ? 0 : forging.Exp - start)
            .Put(first + 3, Length.Medium, next)
            .Put(first + 4, Length.Medium, rule.ExpFor(forging.CapOf(rule)))
            .Put(Field.Limits, Length.Byte, forging.Breaks)
            .Put(Field.LimitChance, Length.Short, LimitBreakRequest.ChanceOf(rule, forging.Breaks));

        PutBytes(to, Field.Extras, list => list.Byte("count", forging.Extras.Count).Each("extras", forging.Extras, ForgeRecord.WriteListedExtra));
    }
}
