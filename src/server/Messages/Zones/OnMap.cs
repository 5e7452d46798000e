using static Wire.ProtocolIds;

namespace Server;

/// <summary>The client has built the zone: the character comes into it.</summary>
public sealed class OnMap : IGameRequest
{
    private const int White = -1;

    /// <summary>What this world can do: speech in balloons, chat of the fallen.</summary>
    private const int Features = 1 << 2 | 1 << 8;

    public int Id => CL_ONMAP_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        Read(ref fields);
        Character me = player.Chosen ?? throw new BadFieldException("No character was chosen.");
        player.World.Meadow.Enter(me, player);
        (int x, int y, int z) = ((int)me.Position.X, 0, (int)me.Position.Z); // the client finds the ground itself
        player.Send(SV_ONMAP_YOURCHARACTER_NOTIFY, to => to
            .I32(me.Id).I32(me.Class).I32(me.Look.Sex).I32(me.Look.Face).I32(me.Look.Hair).I32(me.Look.HairColour).Text32("")
            .U8(0).U8(0).U8(1).U8(0).U8(0).U8(0) // of all the small map only
            .U16(0).U16(0).U16(0).U16(0).U16(0)
            .I32(x).I32(y).I32(z).I32(me.Angle).U8(me.Jumps).U8(0).U8(0).U8(0).U8(0).I32(Features).U16(0)
            .I32(White).I32(White).I32(White).I32(White).I32(White).U16(0).U16(0).U16(0).I32(60).I32(5).I32(Look.Skin).I32(Look.SkinShadow));
        player.World.Meadow.Status.Send(me);
        ItemList.Send(player);
        player.Send(SV_AREAWARPDATA_NOTIFY2, static to => to.I32(0).I32(0));
        Talk.SendList(player);
        player.Send(SV_ONMAP_BLOCK_END, static to => to.I32(0));
    }

    private static void Read(ref MessageFields fields)
    {
        fields.Number("version", Login.Version, Login.Version);
        fields.Number("area warp");
        fields.Text("options");
        fields.Skip("reserved", 4 * 4);
        fields.Number("count", 0);
        fields.Number("chat mode");
        fields.Skip("reserved", 4);
        fields.Skip("error log", fields.Number("size of the error log", 0)); // it quotes failures, with any characters
        fields.Skip("versions", 2);
        fields.Text("migration");
        fields.Text("phone migration");
        fields.Skip("chat logs", 2 * 4);
        fields.Skip("versions", 15);
        fields.Skip("channel log", 4);
        fields.Skip("versions", 5);
        fields.Text("ad transaction");
        fields.Text("ad");
        fields.Number("ad reward");
        fields.Text("ad video");
        fields.Byte("ad system", 2);
    }
}
