namespace Server;

/// <summary>A request about one box. First comes an answer whether it is taken, then a notice with the data.</summary>
public abstract class BoxRequest(int id, int answerId) : IGameRequest
{
    public int Id => id;

    public void Answer(ref MessageFields fields, Player player)
    {
        PrizeBox? box = player.Roster.State<BoxShelf>().Find(fields.Text("box"));
        BoxResult result = Take(ref fields, player, box);
        player.Send(answerId, to => to.Number("result", (int)result));
        if (result == BoxResult.Done)
        {
            Tell(player, box!);
        }
    }

    /// <summary>Reads the rest of the message and does what it asks for.</summary>
    /// <param name="box">Null for a name that nobody knows.</param>
    protected virtual BoxResult Take(ref MessageFields fields, Player player, PrizeBox? box) => box is null ? BoxResult.Unknown : BoxResult.Done;

    /// <summary>Sends the data.</summary>
    protected abstract void Tell(Player player, PrizeBox box);
}
