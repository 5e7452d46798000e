/*
 * Compares the parts a character owns with those it has been told of, and announces the
 * difference.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>Tells players of the words for titles that they have earned.</summary>
public sealed class Titles : IFeature
{
    public void Did(Character character)
    {
        HashSet<TitlePart> known = character.State<WornTitle>().Known;
        // Add marks a part as known and is true only the first time. It must stay behind the
        // ownership test, or parts not yet earned would count as told.
        TitlePart[] earned = [.. TitlePart.All.Where(part => part.IsOwnedBy(character) && known.Add(part))];
        if (earned.Length > 0)
        {
            character.Player!.Send(SV_DESIGNATION_NEW_NOTIFY, to => to
                .Short("count", earned.Length)
                .Each("part", earned, static (entry, part) => entry.Short("id", part.Id).Byte("category", part.Category).Text16("name", part.Name)));
        }
    }
}
