using static Wire.ProtocolIds;

namespace Server;

/// <summary>All parties that look for members. Made-up players have posted some, and join those of players.</summary>
public sealed class Recruitments : IFeature
{
    /// <summary>Seconds between two steps of a made-up player: joining, then getting ready.</summary>
    private const float Pause = 2;

    /// <summary>How many of them join a player, and for how many seconds they leave the places to other players.</summary>
    private const int Companions = 2, OthersFirst = 30;

    /// <summary>Members may have closed the window with the details, so the log tells them too.</summary>
    private static readonly Words s_ended = new("{0}さんの募集は終わりました。", "{0} has closed the listing.", "{0}結束了招募。"),
        s_departs = new("パーティがまもなく出発します。", "Your party is about to set out.", "隊伍即將出發。");

    private readonly List<Recruitment> _all = [];
    private int _last;
    private float _wait;
    private bool _begun;

    public IReadOnlyList<Recruitment> All => _all;

    /// <summary>What a made-up player has posted does not bind it: it can join somebody else meanwhile.</summary>
    public Recruitment? Of(Being being) => _all.Find(one => one.Members.Contains(being) && (being is Character || one.Owner != being));

    public Recruitment? Find(int id) => _all.Find(one => one.Id == id);

    public void Entered(Character character)
    {
        RecruitNews.SendGoals(character);
        if (Of(character) is { } own)
        {
            RecruitNews.Send(character, own);
        }
    }

    public void Deleted(Character character) => Leave(character);

    public Recruitment Begin(Being owner, RecruitTerms terms)
    {
        var recruitment = new Recruitment(++_last, owner, terms);
        _all.Add(recruitment);
        return recruitment;
    }

    public void Join(Recruitment recruitment, Being member)
    {
        recruitment.Members.Add(member);
        (member as Traveller)?.KeepUpWith(recruitment.Owner);
        _wait = Pause;
        Tell(recruitment);
    }

    /// <summary>Without its owner a recruitment ends.</summary>
    public void Leave(Being member)
    {
        if (Of(member) is not { } recruitment)
        {
            return;
        }
        if (recruitment.Owner == member)
        {
            foreach (Character other in recruitment.Players.Where(player => player != member))
            {
                other.Player!.Inform(s_ended.Naming(member.Name));
            }
            End(recruitment);
            return;
        }
        recruitment.Remove(member);
        TellLeft(member, recruitment);
        Tell(recruitment);
    }

    /// <summary>Something has changed that all members must hear of.</summary>
    public static void Tell(Recruitment recruitment)
    {
        foreach (Character player in recruitment.Players)
        {
            RecruitNews.Send(player, recruitment);
        }
    }

    public void Step(LocalWorld world, float seconds)
    {
        if (!_begun)
        {
            _begun = true;
            PostSome(world);
        }
        foreach (Recruitment due in _all.Where(one => one.Departs <= world.Time).ToArray())
        {
            Depart(due);
        }
        _wait -= seconds;
        if (_wait <= 0 && world.Characters.Any())
        {
            _wait = Pause;
            EndOld();
            foreach (Recruitment one in _all.Where(static one => one.Departs is null && one.Players.Any()).ToArray())
            {
                Help(world, one);
            }
        }
    }

    public static void GiveWord(Recruitment recruitment)
    {
        recruitment.IsOpen = false;
        recruitment.GetReady(recruitment.Owner);
        recruitment.Departs = recruitment.Owner.Zone.World.Time + Recruitment.Farewell;
        recruitment.DepartsAt = DateTimeOffset.UtcNow.AddSeconds(Recruitment.Farewell);
        foreach (Character player in recruitment.Players)
        {
            player.Player!.Inform(s_departs);
        }
        Tell(recruitment);
    }

    /// <summary>The members become a party. Those who are elsewhere are brought to the goal. For a tower, who climbs it already stays, as another zone would end the climb.</summary>
    private void Depart(Recruitment recruitment)
    {
        Being leader = recruitment.Players.FirstOrDefault(player => player == recruitment.Owner) ?? recruitment.Players.FirstOrDefault() ?? recruitment.Owner;
        Character[] climbers = recruitment.Terms.Tower is null ? [] : [.. recruitment.Players.Where(static player => TowerClimb.Of(player) is not null)];
        Zone? goal = climbers.Contains(leader) ? leader.Zone : recruitment.Terms.GoalIn(leader.Zone.World);
        Being[] members = [.. recruitment.Members];
        End(recruitment);
        foreach (Being member in members.Where(member => member != leader))
        {
            Party.Join(leader, member);
        }
        foreach (Character player in recruitment.Players.Except(climbers).Where(player => goal is not null && player.Zone != goal))
        {
            player.TravelTo(goal!, goal!.Start);
        }
    }

    private void End(Recruitment recruitment)
    {
        _all.Remove(recruitment);
        foreach (Being member in recruitment.Members)
        {
            TellLeft(member, recruitment);
        }
        if (recruitment.Owner is Traveller host)
        {
            Begin(host, recruitment.Terms); // for the next one who looks for company
        }
    }

    /// <summary>A player's recruitment closes when its time is over, and ends when nobody is there any more. Made-up players go on.</summary>
    private void EndOld()
    {
        foreach (Recruitment old in _all.Where(static one => one.Begun.AddSeconds(Recruitment.Lasts) < DateTimeOffset.UtcNow).ToArray())
        {
            if (old.Owner is Traveller)
            {
                old.Begun = DateTimeOffset.UtcNow;
            }
            else if (!old.Players.Any())
            {
                End(old);
            }
            else if (old.IsOpen)
            {
                old.IsOpen = false;
                Tell(old);
            }
        }
    }

    private static void TellLeft(Being member, Recruitment recruitment) => (member as Character)?.Player?.Send(SV_PARTY_RECRUIT_LEAVE_NOTIFY, to => to
        .Number("recruitment", recruitment.Id)
        .Number("flags", 0));

    /// <summary>One step of the made-up players: one joins a player's recruitment, all get ready, and an owner among them gives the word.</summary>
    private void Help(LocalWorld world, Recruitment one)
    {
        bool mayJoin = world.Characters.Count() == 1 || one.Begun.AddSeconds(OthersFirst) < DateTimeOffset.UtcNow;
        Being? newcomer = mayJoin && one is { IsOpen: true, Owner: Character, IsFull: false, Terms.Password: "" } && one.Members.OfType<Traveller>().Count() < Companions
            ? SmallTalk.Around(one.Owner).FirstOrDefault(being => Party.Of(being) is null && Of(being) is null)
            : null;
        if (newcomer is not null)
        {
            Join(one, newcomer);
            return;
        }
        if (one.Members.OfType<Traveller>().FirstOrDefault(member => !one.IsReady(member)) is { } slow)
        {
            one.GetReady(slow);
            Tell(one);
        }
        else if (one is { Owner: Traveller, AllAreReady: true })
        {
            GiveWord(one);
        }
    }

    private void PostSome(LocalWorld world)
    {
        Row[] rows = Table.Read("recruitments", static row => row);
        foreach (Row row in rows)
        {
            Being? owner = world.Zones.SelectMany(static zone => zone.All).FirstOrDefault(one => one is Traveller && one.Id == row.Number("owner"));
            if (owner is not null)
            {
                Begin(owner, new(row.Choice<RecruitKind>("kind"), row.Number("target"), row.Number("lowest"), row.Number("highest"), row.Number("conditions"))
                {
                    Name = row.Words("name"),
                    Comment = row.Words("comment"),
                    Password = row.Text("password"),
                });
            }
        }
    }
}
