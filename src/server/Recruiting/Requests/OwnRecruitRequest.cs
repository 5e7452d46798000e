namespace Server;

/// <summary>A request that names only the player's own recruitment. It is taken, and then done.</summary>
/// <param name="id">Of the request.</param>
/// <param name="answer">That it was taken.</param>
/// <param name="response">That it is done; 0 for none.</param>
public abstract class OwnRecruitRequest(int id, int answer, int response) : IGameRequest
{
    private const int Ok = 0, Refused = 1;

    public int Id => id;

    public void Answer(ref MessageFields fields, Player player)
    {
        int recruitment = fields.Number("recruitment");
        player.Send(answer, to => to.Number("unused", 0).Number("recruitment", recruitment));
        Character me = player.Here;
        Recruitments all = player.World.Feature<Recruitments>();
        Recruitment? own = all.Of(me) is { } found && found.Id == recruitment ? found : null;
        bool done = own is not null && Do(all, own, me);
        if (response != 0)
        {
            player.Send(response, to => to.Number("result", done ? Ok : Refused).Number("recruitment", recruitment));
        }
        if (done && all.Of(me) is { } still)
        {
            Recruitments.Tell(still);
        }
    }

    /// <returns>False when it cannot be done now.</returns>
    protected abstract bool Do(Recruitments all, Recruitment own, Character me);
}
