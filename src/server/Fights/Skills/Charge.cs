using static Wire.ProtocolIds;

namespace Server;

/// <summary>A character's elemental charge. Blows that land gather it, and a burst spends one stock. It never runs down.</summary>
public sealed class Charge
{
    public const int Stock = 10000, Most = 3 * Stock, ForBlow = 800;

    public int Amount { get; private set; }

    public void Add(Character owner, int amount)
    {
        Amount = Math.Clamp(Amount + amount, 0, Most);
        Tell(owner);
    }

    public void Tell(Character owner) => owner.Player?.Send(SV_ELEMENTALCHARGE_NOTIFY, to => to
        .Number("charge", Amount)
        .Number("time to the next loss", 0)
        .Number("time between losses", 0)
        .Number("loss", 0)
        .Number("losses so far", 0));
}
