using static Wire.ProtocolIds;

namespace Server;

/// <summary>The client comes to the game server of a zone and learns what the zone needs.</summary>
public sealed class ZoneLogin : IGameRequest
{
    /// <summary>Map, small map, walls, data and music.</summary>
    private static readonly string[] s_files = ["MP000010", "MM000010", "MW000010", "ZD000010", "SN000010"];

    public int Id => CL_QUICKLOGIN_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        fields.Number("version", Login.Version, Login.Version);
        player.Chosen = player.Roster.Find(fields.Number("character"));
        fields.Number("area warp");
        if (fields.Text("session") != player.PortalSession)
        {
            throw Fields.Bad("session");
        }
        fields.Number("cutscenes", 0);
        (string Id, byte[] Hash, int Size)[] files = [.. s_files.Where(static f => Packages.Look(f) is not null).Select(static f => (f, Packages.Look(f)!.Value.Hash, Packages.Look(f)!.Value.Size))];
        player.Send(SV_LOGIN_REQUEST_RESULT_OK, static to => to.I32(1001).I32(0));
        player.Send(SV_ZONE_IN_NOTIFY2, to =>
        {
            to.I32(Meadow.ZoneId).I32(files.Length);
            foreach ((string id, byte[] hash, int size) in files)
            {
                int file = to.Open();
                to.Sz(id).Bytes(hash).I32(size).Close(file);
            }
            int about = to.Open();
            to.I32(0).Sz(Meadow.Name.In(player.Language)).I32(0).I32(0).I32(Meadow.ZoneId).Close(about);
            to.I32(0); // no land of a player
        });
    }
}
