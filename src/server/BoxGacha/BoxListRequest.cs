using static Wire.ProtocolIds;

namespace Server;

/// <summary>The window opens: all boxes, then the details of the one that it will show: one with an unfinished draw comes first.</summary>
public sealed class BoxListRequest : IGameRequest
{
    public int Id => CL_BOXGACHA_LIST_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        BoxShelf shelf = player.Roster.State<BoxShelf>();
        string wanted = fields.Text("box to show");
        player.Send(SV_BOXGACHA_LIST_RESULT, static to => to.Number("result", (int)BoxResult.Done));
        player.Send(SV_BOXGACHA_LIST_NOTIFY, to => to
            .Number("result", (int)BoxResult.Done)
            .Byte("count", shelf.All.Count)
            .Each("boxes", shelf.All, static (to, box) => to.Block("box", block => block
                .Summary(box)
                .TextZ("unfinished draw", box.Unconfirmed?.Id ?? "")
                .Number("prizes that wait", box.Prizes())
                .Currency(box)
                .Byte("unused", 0))));
        (shelf.All.FirstOrDefault(static box => box.Unconfirmed is not null) ?? shelf.Find(wanted) ?? shelf.All[0]).TellDetail(player);
    }
}
