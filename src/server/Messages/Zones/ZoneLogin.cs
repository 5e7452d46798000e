using static Wire.ProtocolIds;

namespace Server;

/// <summary>The client comes to the game server of a zone and learns what the zone needs.</summary>
public sealed class ZoneLogin : IGameRequest
{
    /// <summary>Among the map flags: the client does not ask whether the player wants a quick party.</summary>
    private const int OffersNoParty = 64;

    public int Id => CL_QUICKLOGIN_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        fields.Number("version", Login.Version, Login.Version);
        Character me = player.Roster.Find(fields.Number("character"));
        fields.Number("area warp");
        if (fields.Text("session") != player.PortalSession)
        {
            throw Fields.Bad("session");
        }
        fields.Number("cutscenes", 0);
        player.Chosen = me;
        Login.Accept(player);
        TellZone(player, me);
    }

    internal static void TellZone(Player player, Character me) =>
        player.Send(SV_ZONE_IN_NOTIFY2, to => to
            .Number("zone", me.Zone.Id)
            .List("files", ServedFile.Of(me.Zone.Files.Select(id => ZoneData.In(player.Language, id))), static (entry, file) => entry.Block("file", block => block
                .TextZ("id", file.Id)
                .Bytes("hash", file.Hash)
                .Number("size", file.Size)))
            .Block("about", block => block
                .Number("area warp", me.CameBy)
                .TextZ("name", me.Zone.Name)
                .Number("map flags", me.Zone.MapFlags | (PartyAction.CompanyFor(me).Length == 0 ? OffersNoParty : 0))
                .Number("weather", me.Zone.Weather)
                .Number("picture", me.Zone.Id))
            .Number("size of a player's land", 0));
}
