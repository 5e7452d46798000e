using static Wire.ProtocolIds;

namespace Server;

/// <summary>The money of the account: sent when a character enters a zone, and when the client asks.</summary>
public sealed class AccountPointRequest : IGameRequest, IFeature
{
    public int Id => CL_ACCOUNT_POINT_REQUEST;

    public void Answer(ref MessageFields fields, Player player) => player.Roster.State<AccountPoints>().Tell(player);

    public void Entered(Character character) => character.Belongings.Points.Tell(character.Player);
}
