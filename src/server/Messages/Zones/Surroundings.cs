using static Wire.ProtocolIds;

namespace Server;

/// <summary>Who is around the character. The client asks each second.</summary>
public sealed class Surroundings : IGameRequest
{
    public int Id => CL_DRAWOBJECTMANAGER_RENEWREQUEST9;

    public void Answer(ref MessageFields fields, Player player)
    {
        fields.Skip("place", 4 * 4);
        fields.Number("reset", 0, 1); // the image always goes whole
        int most = fields.Number("most", 0, 500);
        fields.Byte("jumps");
        fields.Flag("small map");
        fields.Skip("target", 2 * 4);
        fields.Byte("frames");
        fields.Skip("times and fractions", 4 * 4);
        fields.SkipGround();
        player.Here.Zone.Image.Send(player.Here, most);
    }
}
