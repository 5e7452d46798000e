using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player names a set of clothes.</summary>
public sealed class ClothesName : IGameRequest
{
    private const int Done = 1, Longest = 20;

    public int Id => CL_DRESSUP_LINK_SET_NAME_CHANGE_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        Wardrobe wardrobe = player.Here.State<Wardrobe>();
        int set = fields.Byte("set", Wardrobe.LastSet);
        wardrobe.Rename(set, fields.Text("name", shortest: 1, Longest));
        wardrobe.TellNames(player.Here);
        player.Send(SV_DRESSUP_LINK_SET_NAME_CHANGE_RESULT, static to => to.Number("result", Done));
    }
}
