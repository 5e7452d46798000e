/*
 * Exchanges the extra values of an item for newly rolled ones. Answer reads the request and finds
 * the target, Refine checks and takes the payment and has Forging roll, and the reply shows the
 * values after and before. The two subclasses differ in their messages and in isGarment, which
 * decides the items accepted, the materials and the currency.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>Rolls the extra values of an item anew: for another one of its kind, or for mithril or fibre and a fee.</summary>
public abstract class RefineRequest(int reply, bool isGarment) : IGameRequest
{
    public abstract int Id { get; }

    public void Answer(ref MessageFields fields, Player player)
    {
        long item = fields.Long("item"), price = fields.Long("price");
        var given = new (long Id, int Count)[fields.Number("materials", 0, byte.MaxValue)];
        for (int i = 0; i < given.Length; i++)
        {
            given[i] = (fields.Long("material"), fields.Number("count", least: 1));
        }
        Character me = player.Here;
        // The item must be of SuperRare or higher, and of the sort that this request is for;
        // otherwise it counts as not found.
        Item? target = me.State<Wardrobe>().Find(me, item) is { Kind: { Wear: not null, Rarity: >= Rarity.SuperRare } } one && one.Kind.IsGarment == isGarment
            ? one
            : null;
        List<(ExtraValue Kind, int Value)> before = [];
        ForgeResult result = target is null ? ForgeResult.NoItem : Refine(me, target, price, given, out before);
        // The reply has the same shape after a refusal: the present values, or none without a
        // target, and an empty list of those before.
        player.Send(reply, to => to
            .Number("result", (int)result)
            .List("extras", target?.State<Forging>().Extras ?? [], ForgeRecord.WriteExtra)
            .List("extras before", before, ForgeRecord.WriteOldExtra));
    }

    private ForgeResult Refine(Character me, Item target, long price, (long Id, int Count)[] given, out List<(ExtraValue Kind, int Value)> before)
    {
        before = [];
        ForgeRule rule = ForgeRule.Of(target.Kind)!;
        Forging forging = target.State<Forging>();
        (Item? Material, int Count)[] pieces = [.. given.Select(some => (me.State<Wardrobe>().FindMaterial(me, some.Id) is { } one && one != target ? one : null, some.Count))];
        // A material is null when it is not found or is the target itself, which cannot be used up
        // for its own refining. An item at level 0 cannot be refined at all.
        if (forging.Level == 0 || pieces.Any(static piece => piece.Material is null))
        {
            return ForgeResult.NoItem;
        }
        long fee = (long)ForgeRule.FeeOf(target.Kind) * forging.Level;
        // Just one piece of the target's own kind pays for the refining alone, whatever experience
        // it would give.
        bool isSame = pieces is [{ Count: 1 } only] && only.Material!.Kind == target.Kind;
        // Compared before it is known whether money is due, so the client must name the fee even
        // when it pays with a piece of the same kind.
        if (price != fee)
        {
            me.Player!.World.Note($"The client foresees a fee of {price}; it is {fee}.");
            return ForgeResult.WrongPrice;
        }
        // All pieces must be fit for refining and together reach the experience of the target's
        // level. With a step of 100, level 4 needs 1000, or four pieces of 250; what goes beyond
        // is lost. The test of the kinds comes first because the sum relies on each piece having a
        // rule.
        if (!isSame && (pieces.Any(piece => !Refines(piece.Material!.Kind))
            || pieces.Sum(piece => (long)piece.Count * ForgeRule.Of(piece.Material!.Kind)!.Exp) < rule.ExpFor(forging.Level)))
        {
            return ForgeResult.WrongExp;
        }
        // A piece of the same kind saves the fee, but is itself used up below.
        Goods owed = isSame ? Goods.None : isGarment ? new Goods(Kx: fee) : new Goods(Korb: fee);
        if (!me.Belongings.Spend(owed with { Pieces = [.. pieces.Select(static piece => (piece.Material!, piece.Count))] }))
        {
            return ForgeResult.TooPoor;
        }
        // Gives back the old values and rolls as many new ones, or one if there were none. The
        // level and the experience stay.
        before = forging.Refine(rule, me.Zone.Random);
        me.TellForged(target);
        return ForgeResult.Done;
    }

    /// <summary>Ores and diamonds do not.</summary>
    private bool Refines(ItemKind kind)
    {
        const int firstMithril = 2000000, lastMithril = 2999998;
        // For garments the table that the rule comes from is enough. For equipment other materials
        // stand in the same table, so the id has to tell them apart.
        return kind.Wear is null && ForgeRule.Of(kind) is { } rule
            && (isGarment ? ForgeRule.Garments.Contains(rule) : rule.Id is >= firstMithril and <= lastMithril);
    }
}

public sealed class RefineEquipment() : RefineRequest(SV_REINFORCE_REFINE_COMMAND_RESULT, isGarment: false)
{
    public override int Id => CL_REINFORCE_REFINE_COMMAND_REQUEST;
}

public sealed class RefineGarment() : RefineRequest(SV_DRESSUP_REFINE_COMMAND_RESULT, isGarment: true)
{
    public override int Id => CL_DRESSUP_REFINE_COMMAND_REQUEST;
}
