using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player enters a tower with the party.</summary>
public sealed class TowerEnterRequest : IGameRequest
{
    private enum Result
    {
        Processing = 2, Failed = 0, TooLittleMoney = -3, NotLeader = -10, OtherMembers = -11, NoChallengesLeft = -12
    }

    private static readonly Words s_inside = new("塔に入るには、いちど谷を出てください。", "To enter the tower, leave the hollow first.", "要進入塔，請先離開山谷。");

    public int Id => CL_CM_TOWER_ENTER_REQUEST;

    /// <summary>Who would enter together: the party's members who live and are in this zone, not away or on their way into it.</summary>
    public static Being[] MembersOf(Character me) => Party.Of(me) is { } party
        ? [.. party.Members.Where(member => member.Zone == me.Zone && !member.IsDead && member is not Character { Player: null })]
        : [me];

    public void Answer(ref MessageFields fields, Player player)
    {
        int tower = fields.Number("tower");
        _ = Find.At($"{tower}"); // refuses one that is not there
        fields.Number("unused");
        int count = fields.Number("members", 1);
        fields.Number("person");
        Character me = player.Here;
        TowerVisits visits = TowerVisits.Of(me);
        Being[] members = MembersOf(me);
        Result result = Party.Of(me) is { } party && party.Leader != me ? Result.NotLeader
            : me.Zone.Key == TowerClimb.Place ? Result.Failed // it would take members who climb back to the first floor
            : count != members.Length ? Result.OtherMembers
            : visits.Count >= TowerVisits.Most ? Result.NoChallengesLeft
            : me.Belongings.Spend(new Goods(Korb: visits.NextFee * members.Length)) ? Result.Processing : Result.TooLittleMoney;
        player.Send(SV_CM_TOWER_ENTER_REQUEST_RESULT, to => to.Number("result", (int)result));
        if (result == Result.Failed)
        {
            player.Inform(s_inside);
        }
        if (result != Result.Processing)
        {
            return;
        }
        visits.Count++;
        player.Send(SV_CM_TOWER_ENTER_NOTIFY, to => to.Number("unused", 0).Number("tower", tower));
        Zone zone = player.World.Zones.First(static zone => zone.Key == TowerClimb.Place);
        foreach (Character member in members.OfType<Character>())
        {
            member.TravelTo(zone, zone.Start);
            member.State<TowerClimb>().Begin(tower);
        }
    }
}
