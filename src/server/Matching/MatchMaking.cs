/*
 * Keeps a waiting list of sign-ups, which Step turns into parties that travel to the zone of their
 * challenge. From then on the Outing in each character's state holds the running challenge and its
 * count. Killed adds to the count, Entered ends the outing when the character turns up in another
 * zone, and reaching the count moves the challenge into Victories.
 */
namespace Server;

/// <summary>Brings together who waits for the same challenge. After a while made-up players fill the places that are left.</summary>
public sealed class MatchMaking : IFeature
{
    /// <summary>Seconds until nobody else is waited for.</summary>
    private const double Patience = 12;

    private static readonly Words
        s_joined = new("「{0}」に申しこみました。まもなく出発します。", "You have signed up for \"{0}\". You will be taken there in a moment.", "你已報名「{0}」，即將出發。"),
        s_won = new("「{0}」を達成！", "You have won the challenge \"{0}\"!", "挑戰「{0}」成功！"),
        s_over = new("はなれたので、「{0}」は終わりました。", "You have left, so the challenge \"{0}\" is over.", "你離開了，挑戰「{0}」已結束。");

    /// <summary>
    /// In order of sign-up, on which Step relies. A character has at most one entry, as Join
    /// withdraws the old one first; signing up again therefore starts the wait anew.
    /// </summary>
    private readonly List<Entry> _waiting = [];

    public void Join(Character me, Challenge challenge)
    {
        Withdraw(me);
        _waiting.Add(new(me, challenge, me.Zone.World.Time));
        me.Player!.Inform(s_joined.Naming(challenge.Name));
    }

    /// <returns>False for one who does not wait.</returns>
    public bool Withdraw(Character me) => _waiting.RemoveAll(entry => entry.Who == me) > 0;

    public void Leaving(Character character) => Withdraw(character);

    public void Entered(Character character)
    {
        Outing outing = character.State<Outing>();
        if (outing.Challenge is { } challenge && challenge.Zone != character.Zone.Key)
        {
            // Cleared before Tell below, which is silent without a challenge, so that no count
            // follows the notice.
            outing.Challenge = null;
            character.Player!.Inform(s_over.Naming(challenge.Name));
        }
        outing.Tell(character);
    }

    public void Killed(Being by, Being victim)
    {
        // A kill counts for each player that PlayersWith returns. The list is empty unless the
        // victim is a monster, so the cast below can't fail.
        foreach (Character one in by is Character hero && victim is Monster ? Party.PlayersWith(hero) : [])
        {
            Count(one, (Monster)victim);
        }
    }

    public void Step(LocalWorld world, float seconds)
    {
        // ToArray finishes the grouping first, because SetOut removes entries from the list while
        // the loop runs.
        foreach (IGrouping<Challenge, Entry> group in _waiting.GroupBy(static entry => entry.Challenge).ToArray())
        {
            Entry[] players = [.. group.Take(Party.Most)];
            // Grouping keeps the list's order, so the first entry has waited longest and decides
            // for all. One who signed up at 100 sets out at the first step from 112 on, even
            // alone, or sooner once the party is full.
            if (players.Length == Party.Most || players[0].Since + Patience <= world.Time)
            {
                SetOut([.. players.Select(static entry => entry.Who)], group.Key);
            }
        }
    }

    private void SetOut(Character[] players, Challenge challenge)
    {
        Character leader = players[0];
        foreach (Being other in players.Skip(1).Concat(PartyAction.CompanyFor(leader)))
        {
            Party.Join(leader, other);
        }
        Zone zone = leader.Zone.World.Zones.First(zone => zone.Key == challenge.Zone);
        foreach (Character player in players)
        {
            Withdraw(player);
            player.TravelTo(zone, zone.Start);
            player.State<Outing>().Begin(challenge);
        }
    }

    private static void Count(Character me, Monster beaten)
    {
        Victories victories = me.State<Victories>();
        // Stands before the early return, so that a boss beaten without a running challenge is
        // noted too.
        if (beaten.Kind.IsBoss)
        {
            victories.Zones.Add(beaten.Zone.Key);
        }
        Outing outing = me.State<Outing>();
        if (outing.Challenge is not { } challenge || challenge.Aim.Monster != beaten.Kind)
        {
            return;
        }
        outing.Beaten++;
        // Told while the challenge is still set: with a count of 3, the third kill reports 3 and
        // then clears it, so a fourth returns above.
        outing.Tell(me);
        if (outing.Beaten == challenge.Aim.Count)
        {
            outing.Challenge = null;
            victories.Challenges.Add(challenge);
            me.Player!.Inform(s_won.Naming(challenge.Name));
        }
    }

    private sealed record Entry(Character Who, Challenge Challenge, double Since);

    /// <summary>What a character has won.</summary>
    public sealed class Victories
    {
        /// <summary>Where it has beaten the boss, also without having signed up.</summary>
        public HashSet<string> Zones { get; } = [];

        public HashSet<Challenge> Challenges { get; } = [];

        /// <summary>
        /// A boss challenge also counts as beaten when a boss fell in its zone outside of it; other
        /// hunts need the challenge itself.
        /// </summary>
        public bool Has(Challenge challenge) => Challenges.Contains(challenge) || challenge.Aim.Monster!.IsBoss && Zones.Contains(challenge.Zone);
    }

    /// <summary>The challenge to which a character was taken, until it is won or its zone left.</summary>
    private sealed class Outing
    {
        public Challenge? Challenge { get; set; }

        public int Beaten { get; set; }

        public void Begin(Challenge challenge) => (Challenge, Beaten) = (challenge, 0);

        /// <summary>Says what is to beat, and how much of it is done.</summary>
        public void Tell(Character me)
        {
            if (Challenge is { } challenge)
            {
                string language = me.Player!.Language;
                me.Player.Inform($"{challenge.Name.In(language)}: {challenge.Aim.In(language, Beaten)}");
            }
        }
    }
}
