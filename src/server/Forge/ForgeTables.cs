/*
 * Sends the tables of forging as a run of messages: first the extra values, then the rules for
 * equipment, then those for garments. The tables refer to each other by the id of a ForgeRule: a
 * rule names its gains and its extras by that number, and WriteGains and WriteExtras list their
 * sets under it. The figures come from the same ForgeRule and ExtraValue methods that the forge
 * itself reckons with, so a change there reaches both the client's forecast and the server's
 * check.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>Tells the rules of forging to each client that comes into a zone.</summary>
public sealed class ForgeTables : IFeature
{
    /// <summary>Follows the rarities in the client's table of fees.</summary>
    private const int WholeOutfits = (int)Rarity.Legend + 1;

    public void Entered(Character character)
    {
        Player player = character.Player!;
        // Rules without chances have no limits to break, so the client gets no entry for them.
        ForgeRule[] limits = [.. ForgeRule.Equipment.Where(static rule => rule.Chances.Length > 0)];
        player.Send(SV_CHARACTER_STATUS_ID_MAP_NOTIFY, static to => to.List("values", ExtraValue.All, static (entry, extra) => entry.Block("value", value => value
            .Number("id", extra.Id)
            .TextZ("key", extra.Key))));
        // The mark goes out as text: mark 0 gives "0", mark 1 gives "4" and mark 2 gives "6".
        player.Send(SV_RARE_TABLE_NOTIFY, static to => to.List("rarities", ForgeRule.Equipment, static (entry, rule) => entry
            .Number("rarity", rule.Id)
            .Text8("name", rule.Name)
            .Text16("mark", $"{PictureOf(rule.Mark)}")));
        player.Send(SV_REINFORCE_SETTING_NOTIFY2, static to => to.List("rules", ForgeRule.Equipment, static (entry, rule) => entry.Block("rule", WriteRule(rule))));
        player.Send(SV_LIMIT_BREAK_SETTING_NOTIFY, to => to.List("limits", limits, WriteLimit));
        player.Send(SV_REINFORCE_BONUS_TABLE_NOTIFY2, static to => WriteGains(to, ForgeRule.Equipment));
        player.Send(SV_REINFORCE_RANDOM_PARAM_INFO_NOTIFY, static to => WriteExtras(to, ForgeRule.Equipment));
        player.Send(SV_REINFORCE_REFINE_SETTING_NOTIFY, static to => WriteFees(to, ForgeRule.Equipment));
        // Garments get no table of limits, because their rules are read without chances and
        // LimitBreakRequest turns garments away.
        player.Send(SV_DRESSUP_REINFORCE_SETTING_NOTIFY2, static to => to.List("rules", ForgeRule.Garments, static (entry, rule) =>
            entry.Block("rule", WriteGarment(rule))));
        player.Send(SV_DRESSUP_REINFORCE_BONUS_TABLE_NOTIFY2, static to => WriteGains(to, ForgeRule.Garments));
        player.Send(SV_DRESSUP_REINFORCE_RANDOM_PARAM_INFO_NOTIFY, static to => WriteExtras(to, ForgeRule.Garments));
        player.Send(SV_DRESSUP_REFINE_SETTING_NOTIFY, static to => WriteFees(to, ForgeRule.Garments));
    }

    /// <summary>The client has two marks for each rarity, and one rarity more after the first.</summary>
    private static int PictureOf(int mark) => mark == 0 ? 0 : 2 * (mark + 1);

    /// <summary>
    /// Returns the writer for one rule, ready to be handed to Block. Both "gains" and "extras" hold
    /// the rule's own id, under which the sets in the later messages are found.
    /// </summary>
    private static Action<MessageWriter> WriteRule(ForgeRule rule) => to => to
        .Number("rarity", rule.Id)
        .Byte("highest level", rule.MostLevel)
        .Long("price", rule.Price)
        .Number("gains", rule.Id)
        .Short("experience", rule.Exp)
        .Short("weight", rule.Weight)
        .Short("other place", rule.OtherPlace)
        .Number("extras", rule.Id);

    /// <summary>
    /// Has the same links by id as WriteRule, but other fields and another order, so the two cannot
    /// share their code.
    /// </summary>
    private static Action<MessageWriter> WriteGarment(ForgeRule rule) => to => to
        .Number("rank", rule.Id)
        .Number("slot cost", rule.SlotCost)
        .Number("base cost", rule.BaseCost)
        .Number("cost down", rule.CostDown)
        .Byte("highest level", rule.MostLevel)
        .Long("price", rule.Price)
        .Short("experience", rule.Exp)
        .Short("weight", rule.Weight)
        .Short("other place", rule.OtherPlace)
        .TextZ("name", rule.Name)
        .Number("extras", rule.Id)
        .Number("gains", rule.Id);

    /// <summary>
    /// Tells how many limits there are, but not the chance of each. "kinds" counts different
    /// stones, since ForgeRule has already gathered repeated ids: 5, 5, 7 in the table become two
    /// of 5 and one of 7.
    /// </summary>
    private static void WriteLimit(MessageWriter to, ForgeRule rule) => to
        .Number("rarity", rule.Id)
        .Byte("limits", rule.Chances.Length)
        .Long("price", rule.BreakPrice)
        .Number("growth of the price", rule.BreakGrowth)
        .Byte("kinds", rule.Support.Length)
        .Each("support", rule.Support, static (entry, support) => entry
            .Number("kind", support.Kind.Id)
            .Byte("count", support.Count)
            .Text16("name", support.Kind.Name))
        .Number("charm", rule.Charm)
        .Number("charm rate", rule.CharmRate);

    /// <summary>
    /// One set for each rule, with the percentage at each level from 1 up. With a gain of 4, level
    /// 1 is 104 and level 10 is 140; level 0, which is 100, is not listed.
    /// </summary>
    private static void WriteGains(MessageWriter to, IReadOnlyList<ForgeRule> rules) =>
        to.List("gains", rules, static (entry, rule) => entry.Block("gain", gain => gain
            .Number("id", rule.Id)
            .List("levels", Levels(rule), (level, number) => level.Block("level", value => value.Number("percent", rule.PercentAt(number))))));

    /// <summary>
    /// First the extra values by name, then for each rule the range in which each of them is
    /// rolled. The range grows with the mark: a value of 1 to 5 becomes 3 to 15 at mark 2. Forging
    /// rolls between the same two bounds, both included.
    /// </summary>
    private static void WriteExtras(MessageWriter to, IReadOnlyList<ForgeRule> rules) => to
        .Block("kinds", static kinds => kinds
            .Short("count", ExtraValue.All.Count)
            .Each("kind", ExtraValue.All, static (entry, extra) => entry.Block("kind", kind => kind
                .Number("id", extra.Id)
                .TextZ("key", extra.Key)
                .TextZ("name", extra.Name))))
        .Block("sets", sets => sets.List("sets", rules, static (entry, rule) => entry
            .Number("id", rule.Id)
            .List("values", ExtraValue.All, (value, extra) => value.Block("value", range => range
                .Number("id", extra.Id)
                .Number("least", extra.LeastOf(rule))
                .Number("most", extra.MostOf(rule))))));

    /// <summary>
    /// Writes the fee for each level as the fee of one level times the level: 30 gives 30, 60, 90.
    /// Rules without a rarity are only materials and are left out. One more row is added for whole
    /// outfits, with OutfitFee and the levels of the rule that has the most. RefineRequest reckons
    /// its fee in the same way and refuses a price that differs, so the two must stay alike.
    /// </summary>
    private static void WriteFees(MessageWriter to, IReadOnlyList<ForgeRule> rules) =>
        to.List("fees",
            [
                .. rules.Where(static rule => rule.Rarity is not null).Select(static rule => (Key: (int)rule.Rarity!, rule.Fee, rule)),
                (Key: WholeOutfits, Fee: ForgeRule.OutfitFee, rule: rules.MaxBy(static rule => rule.MostLevel)!),
            ],
            static (entry, row) => entry
                .Number("rarity", row.Key)
                .List("levels", Levels(row.rule), (level, number) => level.Block("level", fee => fee.Long("fee", (long)row.Fee * number))));

    /// <summary>
    /// Goes up to the highest level with all limits broken, not to the present cap of an item,
    /// which Forging.CapOf lowers by the limits still unbroken. A rule with no levels gives an
    /// empty list.
    /// </summary>
    private static int[] Levels(ForgeRule rule) => [.. Enumerable.Range(1, rule.MostLevel)];
}
