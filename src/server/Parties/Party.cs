namespace Server;

/// <summary>Up to four who travel together, players and made-up players. The first is the leader.</summary>
public sealed class Party
{
    public const int Most = 4;

    private static readonly Words s_joined = new("{0}さんがパーティに入りました。", "{0} has joined the party.", "{0}加入了隊伍。"),
        s_left = new("{0}さんがパーティから抜けました。", "{0} has left the party.", "{0}離開了隊伍。");

    private readonly List<Being> _members = [];

    public IReadOnlyList<Being> Members => _members;

    public Being Leader => _members[0];

    public bool IsFull => _members.Count >= Most;

    /// <summary>Those with a player who is in the world.</summary>
    public IEnumerable<Character> Players => _members.OfType<Character>().Where(static one => one.Player is not null);

    /// <returns>Null for one who travels alone.</returns>
    public static Party? Of(Being being) => being.State<Membership>().Party;

    /// <returns>The character, and the players of the party who are in the same zone.</returns>
    public static Character[] PlayersWith(Character one) => Of(one)?.Players.Where(player => player.Zone == one.Zone).ToArray() ?? [one];

    /// <summary>Takes somebody into the leader's party, which may begin with it.</summary>
    /// <returns>False when the other one has a party, and when the first does not lead or has no room.</returns>
    public static bool Join(Being leader, Being other)
    {
        if (Of(other) is not null || Of(leader) is { } party && (party.Leader != leader || party.IsFull))
        {
            return false;
        }
        Party joined = Of(leader) ?? new Party().With(leader);
        joined.Inform(s_joined, other);
        joined.With(other).Tell();
        return true;
    }

    /// <returns>Whether both are in one party.</returns>
    public static bool AreTogether(Being one, Being other) => Of(one) is { } party && party == Of(other);

    /// <summary>With one member left, or none who plays, the party ends.</summary>
    public void Remove(Being being)
    {
        if (!_members.Remove(being))
        {
            return;
        }
        Inform(s_left, being);
        if (_members.Find(static one => one is Character) is { } next && Leader is not Character)
        {
            _members.Remove(next);
            _members.Insert(0, next);
        }
        Release(being);
        if (_members.Count < 2 || !_members.Exists(static one => one is Character))
        {
            Being[] left = [.. _members];
            _members.Clear();
            Array.ForEach(left, Release);
        }
        else
        {
            Tell();
        }
    }

    /// <summary>Brings the members and their values to all players of the party.</summary>
    public void Tell()
    {
        foreach (Character player in Players)
        {
            PartyNews.SendMembers(player, _members);
            PartyNews.SendValues(player, _members);
        }
    }

    /// <summary>Writes a line about somebody into the log of each member.</summary>
    public void Inform(Words line, Being about)
    {
        foreach (Character player in Players)
        {
            player.Player!.Inform(line.Naming(about.Name));
        }
    }

    private Party With(Being being)
    {
        _members.Add(being);
        being.State<Membership>().Party = this;
        (being as Traveller)?.Join(this);
        return this;
    }

    private static void Release(Being being)
    {
        (being.State<Membership>().Party, being.State<Membership>().SeeksUntil) = (null, 0);
        (being as Traveller)?.GoHome();
        if (being is Character { Player: not null } player)
        {
            PartyNews.SendMembers(player, []);
        }
    }
}
