/*
 * Takes the price from the account's points, sends the outcome, and only then has Revival raise
 * the character.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>A fallen character gets up on the spot for the account's points.</summary>
public sealed class BuyRevive : IGameRequest
{
    public int Id => CL_BUY_REVIVE_COMMAND_NOTIFY;

    public void Answer(ref MessageFields fields, Player player)
    {
        if (player.Here is not { } me)
        {
            return;
        }
        AccountPoints points = me.Belongings.Points;
        // Whole tens of levels count: level 25 costs 10 + 2 * 5 = 20.
        long price = Revival.PriceFor(me.Level);
        bool pays = me.IsDead && points.Kx >= price;
        points.Kx -= pays ? price : 0;
        // Sent after the points are taken, so it shows what is left.
        player.Send(SV_BUY_REVIVE_COMMAND_RESULT, to => to
            .Number("paid", pays ? 1 : 0)
            .Purse(me.Belongings)
            .Kx(points));
        if (pays)
        {
            Revival.OnTheSpot(me);
        }
    }
}
