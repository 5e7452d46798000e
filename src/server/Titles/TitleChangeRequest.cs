/*
 * Checks the three title parts that the client picks, one for each category, and puts them on only
 * if all are valid and short enough together. The answer goes out in either case.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player puts another title on. Everybody sees it over the name.</summary>
public sealed class TitleChangeRequest : IGameRequest
{
    private const int LongestEnglish = 20, LongestOther = 10;

    public int Id => CL_DESIGNATION_CHANGE_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        var chosen = new TitlePart?[TitlePart.Categories];
        for (int category = 0; category < chosen.Length; category++)
        {
            int id = fields.Short("part");
            // Stays null for a part that is unknown, of another category or not yet earned. Id 0
            // has no deeds, so everybody owns it and can leave a place empty.
            chosen[category] = TitlePart.All.FirstOrDefault(part => part.Id == id && part.Category == category && part.IsOwnedBy(me));
        }
        int longest = player.Language == "en" ? LongestEnglish : LongestOther;
        // The test for null has to come first, as the sum reads each part's name. The length
        // counts in the player's own language.
        bool works = !chosen.Contains(null) && chosen.Sum(part => part!.Name.In(player.Language).Length) <= longest;
        if (works)
        {
            chosen.CopyTo(me.State<WornTitle>().Parts, 0);
            // Comes after the copy, so that the new parts are in place.
            StatusImage.Send(me);
        }
        player.Send(SV_DESIGNATION_CHANGE_RESULT_NOTIFY, to => to
            .Flag("works", works)
            .Text16("message", works ? new("称号をかえました。", "You wear your new title.", "已更換稱號。") : new("その称号はつけられません。", "You cannot wear that title.", "無法使用這個稱號。"))
            .Text16("title", me.Title));
    }
}
