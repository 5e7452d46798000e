using static Wire.ProtocolIds;

namespace Server;

/// <summary>One of the player's classes puts on another set of clothes.</summary>
public sealed class ClothesOfClass : IGameRequest
{
    private const int Done = 1;

    public int Id => CL_JOB_LINK_SET_CHANGE_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        int job = fields.Byte("class", most: 15), set = fields.Byte("set", Wardrobe.LastSet);
        me.State<Wardrobe>().Wear(job, Math.Max(set, Wardrobe.FirstSet));
        Wearing.Tell(me);
        player.Send(SV_JOB_LINK_SET_CHANGE_RESULT, static to => to.Number("result", Done));
    }
}
