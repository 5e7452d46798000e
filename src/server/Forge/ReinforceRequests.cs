/*
 * Spends materials and currency to raise the experience of one item that can be worn. The two
 * sealed classes supply only message ids and the garment flag, and share the whole course below.
 * Answer reads the message, looks up the target and checks the number of materials, then lets
 * Reinforce price the request. Reinforce makes its checks before Spend, and the item learns only
 * after Spend has succeeded, so a refusal leaves both item and belongings as they were.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>Materials and money for experience. The client says what it has foreseen; where that is wrong nothing happens.</summary>
public abstract class ReinforceRequest(int reply, bool isGarment) : IGameRequest
{
    private const int Command = 1, MostMaterials = 10;

    public abstract int Id { get; }

    public void Answer(ref MessageFields fields, Player player)
    {
        fields.Number("command", Command, Command);
        long item = fields.Long("item"), price = fields.Long("price");
        int exp = fields.Number("experience", least: 0);
        long[] materials = new long[fields.Byte("materials")];
        for (int i = 0; i < materials.Length; i++)
        {
            materials[i] = fields.Long("material");
        }
        Character me = player.Here;
        // Null when the id is not found, the item cannot be worn, or a garment comes by the
        // equipment request or the reverse. The reply is then NoItem with level 0.
        Item? target = me.State<Wardrobe>().Find(me, item) is { Kind.Wear: not null } one && one.Kind.IsGarment == isGarment ? one : null;
        ForgeResult result = target is null ? ForgeResult.NoItem
            : materials.Length is 0 or > MostMaterials ? ForgeResult.TooMany
            : Reinforce(me, target, price, exp, materials);
        player.Send(reply, to => to.Number("result", (int)result).Byte("level", target?.State<Forging>().Level ?? 0));
    }

    private ForgeResult Reinforce(Character me, Item target, long price, int exp, long[] materials)
    {
        ForgeRule rule = ForgeRule.Of(target.Kind)!;
        Forging forging = target.State<Forging>();
        // What the item can still take below its present cap: with 1000 needed for the cap and 940
        // reached, room is 60.
        int room = rule.ExpFor(forging.CapOf(rule)) - forging.Exp, given = 0;
        if (room <= 0)
        {
            return ForgeResult.HighestLevel;
        }
        List<(Item, int)> pieces = [];
        // An id sent three times becomes one piece with count 3, so Spend sees the whole demand on
        // a stack at once. One unfit material ends the request before anything is spent.
        foreach ((long id, int count) in materials.CountBy(static id => id))
        {
            if (me.State<Wardrobe>().FindMaterial(me, id) is not { } material || material == target
                || ForgeRule.Of(material.Kind) is not { } from || !IsFor(material.Kind))
            {
                return ForgeResult.NoItem;
            }
            pieces.Add((material, count));
            given += count * from.ExpAs(rule, material.State<Forging>().Exp, material.Kind.Wear?.Slot == target.Kind.Wear!.Slot);
        }
        // Experience beyond the room is neither learned nor charged, though the pieces stay in the
        // cost. With 100 given, room 60 and a price of 5, taken is 60 and owed 300. The cast comes
        // before the product, which could exceed an int.
        int taken = Math.Min(given, room);
        long owed = (long)rule.Price * taken;
        if (taken != exp || owed != price)
        {
            me.Player!.World.Note($"The client foresees {exp} experience for {price}; it is {taken} for {owed}.");
            return taken != exp ? ForgeResult.WrongExp : ForgeResult.WrongPrice;
        }
        // Garments cost Kx, other items Korb. Money and pieces go in a single call, so one answer
        // decides about both.
        if (!me.Belongings.Spend((isGarment ? new Goods(Kx: owed) : new Goods(Korb: owed)) with { Pieces = [.. pieces] }))
        {
            return ForgeResult.TooPoor;
        }
        (ExtraValue Kind, int Value)[] extras = forging.Learn(rule, taken, me.Zone.Random);
        me.TellForged(target);
        if (extras.Length > 0)
        {
            me.Player!.Send(SV_REINFORCE_EXT_PARAM_RESULT, to => to.List("extras", extras, ForgeRecord.WriteExtra));
        }
        return ForgeResult.Done;
    }

    /// <summary>
    /// A wearable material must be on the same side as the target, garment or equipment. One that
    /// cannot be worn must be listed by some rule of that side.
    /// </summary>
    private bool IsFor(ItemKind kind) => kind.Wear is not null ? kind.IsGarment == isGarment
        : (isGarment ? ForgeRule.Garments : ForgeRule.Equipment).Any(rule => rule.Materials.Contains(kind.Id));
}

public sealed class ReinforceEquipment() : ReinforceRequest(SV_REINFORCE_COMMAND_RESULT, isGarment: false)
{
    public override int Id => CL_REINFORCE_COMMAND_REQUEST;
}

public sealed class ReinforceGarment() : ReinforceRequest(SV_DRESSUP_REINFORCE_COMMAND_RESULT, isGarment: true)
{
    public override int Id => CL_DRESSUP_REINFORCE_COMMAND_REQUEST;
}
