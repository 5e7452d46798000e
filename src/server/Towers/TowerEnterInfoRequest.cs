/*
 * Answers with what the client shows before a tower is entered: name and text, limits, party size,
 * fees and the visits already counted. It only reads state; nothing is charged or begun here.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player stands before a tower and wants to know whether one can enter.</summary>
public sealed class TowerEnterInfoRequest : IGameRequest
{
    /// <summary>
    /// Goes out for whatever tower number the client sends.
    /// </summary>
    private const int Known = 1;

    /// <summary>
    /// Takes the number of monsters from TowerClimb.Beasts, so the text follows the rule by itself:
    /// with 3 it says "Beat 3 monsters".
    /// </summary>
    private static readonly Words s_text = new(
        $"地下室は谷までつづいています。@nモンスターを{TowerClimb.Beasts}びき倒すたびに、宝を見つけて下の階へ。",
        $"Its cellars run down into the hollow.@nBeat {TowerClimb.Beasts} monsters on each floor to find something and go on.",
        $"地下室一路通到山谷。@n每層打倒{TowerClimb.Beasts}隻怪物，即可找到寶物並前往下一層。");

    public int Id => CL_CM_TOWER_ENTER_INFO_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        // Read into a local because a lambda cannot capture the ref parameter.
        int tower = fields.Number("tower");
        fields.Number("person");
        TowerVisits visits = TowerVisits.Of(player.Here);
        // The number of fees goes out just before the fees themselves, so both have to come from
        // the same array. Recruitments and challenges share one limit, but only challenges carry a
        // real count; recruitments are sent as 0.
        player.Send(SV_CM_TOWER_ENTER_INFO_RESULT, to => to
            .Number("result", Known)
            .Number("unused", 0)
            .Number("tower", tower)
            .Block("head", head => head
                .Number("most recruitments", TowerVisits.Most)
                .Number("most challenges", TowerVisits.Most)
                .TextZ("name", TowerFindsRequest.Name)
                .TextZ("text", s_text)
                .Number("reset", 0)
                .TextZ("reset as text", "0:00")
                .Number("members", TowerEnterRequest.MembersOf(player.Here).Length))
            .Short("fees", TowerVisits.Fees.Length)
            .Each("fees", TowerVisits.Fees, static (each, fee) => each.Block("fee", one => one
                .Number("from", fee.From)
                .Number("to", fee.To)
                .Long("fee", fee.Fee)))
            .Long("unused", 0)
            .Block("counts", counts => counts
                .Number("recruitments", 0)
                .Number("challenges", visits.Count)));
    }
}
