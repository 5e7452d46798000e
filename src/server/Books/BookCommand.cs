/*
 * Hands out the reward of a completed book page, once per character. BookLog.Accepted remembers
 * what was taken, and Books sends the changed page back to the client.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player takes the reward of a page.</summary>
public sealed class BookCommand : IGameRequest
{
    private const int Accept = 1;

    public int Id => CL_BOOK_COMMAND_NOTIFY;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        fields.Number("command", Accept, Accept);
        BookPage page = BookPage.Find(fields.Number("page"));
        fields.Number("unused");
        HashSet<BookPage> accepted = me.State<BookLog>().Accepted;
        // An unfinished page, a second request or a class whose bit is missing gets no answer.
        if (!Books.IsComplete(me, page) || accepted.Contains(page) || (page.Classes & 1 << me.Class) == 0)
        {
            return;
        }
        // Granted before the page is marked, so with a full bag the reward can still be taken
        // later.
        if (!me.Belongings.Grant(page.Reward))
        {
            player.Inform(new("もちものがいっぱいで、受けとれない。", "Your bag is too full for the reward.", "背包已滿，無法領取獎勵。"));
            return;
        }
        accepted.Add(page);
        Books.SendPages(me, [page], isUpdate: true);
        player.Inform(new($"「{page.Title.Ja}」の報酬を受けとった！", $"You received the reward for \"{page.Title.En}\"!", $"已領取「{page.Title.Tw}」的獎勵！"));
    }
}
