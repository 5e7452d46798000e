/*
 * Filters the people of the player's world and sends the matches back in one message. Wishes and
 * messages come from SearchProfile, which fills them in for a Traveller that has no wish yet, so a
 * search can change state.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player searches for others by name, purpose and class. Made-up players are found too.</summary>
public sealed class PlayerSearchRequest : IGameRequest
{
    /// <summary>
    /// Class number 2 is asked for by bit 12 + 2, or 16384; 256 counts only as the whole value.
    /// </summary>
    private const int AnyClass = 256, FirstClassBit = 12;

    public int Id => CL_PLSEARCH_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        string name = fields.Text("name");
        // Purpose 8 gives wish 2; one that is not in the table gives 0, which turns the wish test
        // off.
        int purpose = fields.Number("purpose"), wish = SearchProfile.WishOf(purpose), classes = fields.Number("classes");
        // An empty name matches everybody. A Traveller with ShownTo set is found by that one
        // alone.
        Being[] found = [.. ChatRequest.People(player.World).Where(one => one != player.Here
            && (one is not Traveller { ShownTo: { } only } || only == player.Here)
            && one.Name.In(player.Language).Contains(name, StringComparison.OrdinalIgnoreCase)
            && (wish == 0 || SearchProfile.Of(one).Wish == wish)
            && (classes == AnyClass || (classes >> (FirstClassBit + Character.Like(one).Class) & 1) != 0))];
        player.Send(SV_PLSEARCH_RESULT2, to => to
            .Number("character", player.Here.Id)
            .List("found", found, static (each, one) => each
                .Number("character", one.Id)
                .Number("wish", SearchProfile.Of(one).Wish)
                .Number("class", Character.Like(one).Class)
                .Number("level", one.Level)
                .Text("name", one.Name)
                .Text("message", SearchProfile.Of(one).Message)
                .Text("name id", one.NameId)
                .Text16("quest", "")
                .Text16("unused", "")
                .Long("unused", 0)
                .Long("unused", 0)));
    }
}
