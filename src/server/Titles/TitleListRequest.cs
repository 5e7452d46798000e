/*
 * Sends the ids of the worn parts, then each part that the character owns with its texts.
 * Ownership is worked out from the deeds at each request, not stored.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player looks at the titles: what is worn, and all that could be.</summary>
public sealed class TitleListRequest : IGameRequest
{
    public int Id => CL_MY_DESIGNATION_LIST_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        // Includes the wordless part of each category, which needs no deeds. The array fixes the
        // count that is written before the entries.
        TitlePart[] owned = [.. TitlePart.All.Where(part => part.IsOwnedBy(me))];
        player.Send(SV_YOUR_DESIGNATION_LIST_NOTIFY, to => to
            .Each("worn", me.State<WornTitle>().Parts, static (entry, part) => entry.Short("id", part.Id))
            .Short("count", owned.Length)
            .Each("part", owned, static (entry, part) => entry
                .Short("id", part.Id)
                .Byte("category", part.Category)
                .Text16("name", part.Name)
                .Text("about", part.About)));
    }
}
