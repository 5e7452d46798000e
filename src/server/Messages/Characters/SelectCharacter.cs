using static Wire.ProtocolIds;

namespace Server;

/// <summary>A character is chosen to play. The server names the zone and sends the client there.</summary>
public sealed class SelectCharacter : IGameRequest
{
    public int Id => CL_CHARACTER_SELECT_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character one = player.Roster.Find(fields.Number("character"));
        fields.Flag("challenge");
        fields.Flag("second way");
        fields.Flag("again");
        player.Chosen = one;
        player.Roster.Last = one.Id;
        player.Send(SV_CHARACTER_SELECT_RESULT, to => to.I32(0).Text32("").I32(one.Id).I32(1).I32(0)
            .I32(Meadow.ZoneId).Text32(Meadow.Name.In(player.Language)).U8(0).I32(Meadow.ZoneId).Text32(player.Roster.Hash).I32(one.Level));
        player.Send(SV_LOGOUT_REQUEST_ONREASON, static to => to.I32(Logout.ChangeZone).Text32(""));
    }
}
