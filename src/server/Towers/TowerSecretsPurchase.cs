/*
 * Sells the exact chances of a tower's finds for the fee that TowerFindsRequest names. A purchase
 * is remembered in the character's TowerSecrets, so TowerFindsRequest can later call Tell without
 * a new payment.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player pays to learn the chances of a tower's finds.</summary>
public sealed class TowerSecretsPurchase : IGameRequest
{
    private const long Certain = 1_000_000_000;

    private enum Result
    {
        Processing = 2, TooLittleMoney = -3
    }

    public int Id => CL_CM_TOWER_BUY_INFO_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        int tower = fields.Number("tower");
        fields.Number("person");
        Find[] finds = Find.At($"{tower}");
        HashSet<int> known = player.Here.State<TowerSecrets>().Known;
        // The test for a known tower comes first and cuts the payment off, so asking again costs
        // nothing and still gets the chances.
        bool knows = known.Contains(tower) || player.Here.Belongings.Spend(new Goods(Korb: TowerFindsRequest.Fee));
        player.Send(SV_CM_TOWER_BUY_INFO_REQUEST_RESULT, to => to.Number("result", (int)(knows ? Result.Processing : Result.TooLittleMoney)));
        if (knows)
        {
            known.Add(tower);
            Tell(player, tower, finds);
        }
    }

    internal static void Tell(Player player, int tower, Find[] finds)
    {
        // The divisor that turns shares into parts of Certain: a share of 5 in a sum of 40 is sent
        // as 125,000,000. The division rounds down, so the chances may add up to slightly less
        // than Certain.
        long all = finds.Sum(static find => (long)find.Share);
        player.Send(SV_CM_TOWER_BUY_INFO_NOTIFY, to => to
            .Number("unused", 0)
            .Number("tower", tower)
            .Block("unused", static _ => { })
            .Short("finds", finds.Length)
            .Each("finds", finds, (each, find) => each.Block("find", chance => chance
                .Number("item", find.Kind.Id)
                .Long("chance", Certain * find.Share / all)
                .Byte("managed", 0)
                .Long("stock", 0)
                .Long("most", 0))));
    }
}
