/*
 * Keeps friendships as account ids in the Friends state of each roster, on both sides where both
 * have a roster. Begin, End and the deletion of a roster change those lists; these and the coming
 * and going of characters put the rosters concerned into _untold. Step then sends the complete
 * list to the characters of those rosters and empties the set. Code that changes a list elsewhere
 * has to mark the roster too, or its client keeps the old one.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>Who is whose friend. Accounts are friends, not characters; clients hear whenever a friend comes or goes.</summary>
public sealed class Friendships : IFeature
{
    public const int Most = 100;

    /// <summary>Whose client has an old list. They hear at the next step, when whoever leaves has left.</summary>
    private readonly HashSet<Roster> _untold = [];

    /// <summary>
    /// Only characters have a list to look in, so a made-up first side swaps the two. The swap
    /// happens at most once, and two made-up players are never friends.
    /// </summary>
    public static bool Are(Being one, Being other) =>
        one is Character character ? character.Roster.State<Friends>().Accounts.ContainsKey(other.AccountId)
        : other is Character && Are(other, one);

    /// <summary>Made-up players have room for everybody.</summary>
    public static bool IsFull(Being being) => being is Character character && character.Roster.State<Friends>().Accounts.Count >= Most;

    public void Begin(Being one, Being other)
    {
        // For a made-up player the cast gives null and Note does nothing, so such a friendship
        // stands only in the player's list.
        Note((one as Character)?.Roster, other.AccountId, isFriend: true);
        Note((other as Character)?.Roster, one.AccountId, isFriend: true);
    }

    /// <returns>False when they are no friends.</returns>
    public bool End(Character one, string platformAccount)
    {
        if (!one.Roster.State<Friends>().Accounts.ContainsKey(platformAccount))
        {
            return false;
        }
        Note(one.Roster, platformAccount, isFriend: false);
        // No roster has a made-up player's account, so this finds null there and only the own list
        // changes.
        Note(one.Zone.World.Rosters.FirstOrDefault(roster => roster.AccountId == platformAccount), one.AccountId, isFriend: false);
        return true;
    }

    public void Deleted(Character character) => TellAround(character);

    /// <summary>
    /// Remove is true only where the account was listed, so the filter both deletes the entry and
    /// picks the rosters to tell. UnionWith runs the query at once.
    /// </summary>
    public void Deleted(Roster roster, LocalWorld world) =>
        _untold.UnionWith(world.Rosters.Where(other => other.State<Friends>().Accounts.Remove(roster.AccountId)));

    public void Entered(Character character) => TellAround(character);

    public void Leaving(Character character) => TellAround(character);

    /// <summary>
    /// Several changes between two steps lead to one list per character. Rosters with nobody in the
    /// world are dropped by Clear; Entered marks them again when a character comes.
    /// </summary>
    public void Step(LocalWorld world, float seconds)
    {
        if (_untold.Count == 0)
        {
            return;
        }
        foreach (Character character in world.Characters.Where(one => _untold.Contains(one.Roster)))
        {
            Send(character);
        }
        _untold.Clear();
    }

    /// <summary>
    /// Accounts for which FindPlayer finds nobody are left out, so the count sent can be lower than
    /// the number of stored friends, which is what IsFull goes by.
    /// </summary>
    private static void Send(Character me)
    {
        LocalWorld world = me.Zone.World;
        (Being Friend, string Memo)[] friends =
        [
            .. me.Roster.State<Friends>().Accounts
                .Select(account => (Friend: world.FindPlayer(account.Key), Memo: account.Value))
                .Where(static one => one.Friend is not null)!,
        ];
        me.Player!.Send(SV_FRIEND_LIST_NOTIFY3, to => to
            .Short("most", Most)
            .Short("count", friends.Length)
            .Each("friends", friends, static (list, one) => list.Block("friend", entry => Write(entry, one.Friend, one.Memo))));
    }

    private static void Write(MessageWriter to, Being friend, string memo)
    {
        // FindPlayer may give a character that is not in the world, so a character counts as
        // online only with a Player. Travellers always do.
        bool isOnline = friend is Traveller or Character { Player: not null };
        to.TextZ("account", friend.AccountId)
            .TextZ("view id", friend.ViewId)
            .Number("character", friend.Id)
            .Flag("online", isOnline)
            .TextZ("name", friend.Name)
            .TextZ("name id", friend.NameId)
            .Short("class", Character.Like(friend).Class)
            .Short("level", friend.Level)
            .Number("zone", friend.Zone?.Id ?? 0)
            .TextZ("map", friend.Zone?.Name ?? "")
            .Flag32("can be whispered to", isOnline)
            .TextZ("unused", "")
            .TextZ("memo", memo)
            .Number("channel", 1)
            .Flag("on another channel", false);
    }

    /// <param name="roster">Null for made-up players, who keep no list.</param>
    private void Note(Roster? roster, string platformAccount, bool isFriend)
    {
        if (roster is null)
        {
            return;
        }
        if (isFriend)
        {
            // TryAdd leaves an existing entry alone, so a memo is not lost when the friendship is
            // noted again.
            roster.State<Friends>().Accounts.TryAdd(platformAccount, "");
        }
        else
        {
            roster.State<Friends>().Accounts.Remove(platformAccount);
        }
        _untold.Add(roster);
    }

    /// <summary>
    /// The character's own roster needs a fresh list, and so does each roster that has this account
    /// as a friend.
    /// </summary>
    private void TellAround(Character character)
    {
        _untold.Add(character.Roster);
        _untold.UnionWith(character.Zone.World.Rosters.Where(roster => roster.State<Friends>().Accounts.ContainsKey(character.AccountId)));
    }
}
