/*
 * Sells the next character slot for Kx and reports the slots and points as they then stand,
 * whether or not it was bought.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The account buys room for one more character.</summary>
public sealed class BuySlot : IGameRequest
{
    /// <summary>In Kx.</summary>
    public const long Price = 500;

    private const int Bought = 1, NoMore = -1, TooDear = -2;

    public int Id => CL_CHARACTER_SLOT_MAX_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        int slot = fields.Number("slot");
        Roster roster = player.Roster;
        AccountPoints points = roster.State<AccountPoints>();
        // The slot must be the one right after those already owned: with 3 slots, 4. A repeated
        // request for 4 then gives NoMore and isn't charged again. The slot is checked before the
        // money.
        int result = slot != roster.Slots + 1 || slot > Roster.MostSlots ? NoMore : points.Kx < Price ? TooDear : Bought;
        if (result == Bought)
        {
            points.Kx -= Price;
            roster.Slots = slot;
            roster.Changed();
        }
        player.Send(SV_CHARACTER_SLOT_MAX_RESULT, to => to
            .Number("result", result)
            .Number("slots", roster.Slots)
            .Number("extra slots", Roster.MostSlots - roster.Slots)
            .Kx(points));
    }
}
