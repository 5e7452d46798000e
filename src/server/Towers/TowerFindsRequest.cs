/*
 * Answers a client's question about a tower with the fee for its exact chances and the list of its
 * finds, each with a rough word for how often it turns up. When the character's TowerSecrets
 * already hold the tower, TowerSecretsPurchase.Tell sends the exact chances in a second message.
 * Nothing is charged here.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player asks what may be found in a tower, and hears the chances too who has paid for them.</summary>
public sealed class TowerFindsRequest : IGameRequest
{
    public const int Fee = 200;

    private const int Known = 1;

    public static Words Name { get; } = new("ともしびの塔", "Beacon Tower", "燈火塔");

    public int Id => CL_CM_TOWER_INFO_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        int tower = fields.Number("tower");
        fields.Number("person");
        Find[] finds = Find.At($"{tower}");
        player.Send(SV_CM_TOWER_INFO_RESULT, to => to
            .Number("result", Known)
            .Number("unused", 0)
            .Number("tower", tower)
            .Block("head", static head => head
                .Long("fee", Fee)
                .TextZ("name", Name))
            .Short("finds", finds.Length)
            .Each("finds", finds, static (each, find) => each.Block("find", item => item
                .KindHead(find.Kind)
                .Number("stack", find.Kind.Stack)
                .Byte("unused", 0)
                .KindDetails(find.Kind, isSold: false)
                .TextZ("how often", Rate(find.Share)))));
        if (player.Here.State<TowerSecrets>().Known.Contains(tower))
        {
            TowerSecretsPurchase.Tell(player, tower, finds);
        }
    }

    /// <summary>
    /// Judges the raw share, not a percentage of the sum: 20 gives Often, 19 gives Sometimes, 4
    /// gives Rarely.
    /// </summary>
    private static Words Rate(int share) => share switch
    {
        >= 20 => new("よく出る", "Often", "常見"),
        >= 5 => new("ときどき", "Sometimes", "偶爾"),
        _ => new("まれに", "Rarely", "稀有"),
    };
}
