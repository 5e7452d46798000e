/*
 * Counts the open recruitments of the asked kind by target and sends one row for each target
 * found. A target that nobody recruits for has no row, so the list can be empty.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>How many parties look for members for each goal of one kind.</summary>
public sealed class RecruitCountsRequest : IGameRequest
{
    public int Id => CL_PARTY_RECRUIT_COUNT_MAP_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        var kind = (RecruitKind)fields.Number("kind", 0, (int)RecruitKind.Tower);
        (int Target, int Count)[] counts = [.. player.World.Feature<Recruitments>().All.Where(one => one.IsOpen && one.Terms.Kind == kind)
            .GroupBy(static one => one.Terms.Target).Select(static goal => (goal.Key, goal.Count()))];
        // Three open ones with the targets 7, 7 and 9 give the rows (7, 2) and (9, 1).
        player.Send(SV_PARTY_RECRUIT_COUNT_MAP_RESPONSE, to => to
            .Number("unused", 0)
            .Byte("kind", (int)kind)
            .Short("goals", counts.Length)
            .Each("goal", counts, static (one, goal) => one.Number("id", goal.Target).Short("count", goal.Count)));
    }
}
