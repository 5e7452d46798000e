using static Wire.ProtocolIds;

namespace Server;

/// <summary>A player saves the comment of their profile. One with a web address is refused.</summary>
public sealed class UpdateComment : IGameRequest
{
    private const int MostBytes = 160, Saved = 0, Refused = 1;

    public int Id => CL_UPDATE_PLAYER_COMMENT_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        string comment = PlayerText.Clean(fields.Text("comment"), breaks: true);
        bool allowed = System.Text.Encoding.UTF8.GetByteCount(comment) <= MostBytes && !comment.Contains("://", StringComparison.Ordinal);
        if (allowed)
        {
            player.Here.State<Profile>().Comment = comment;
            StatusImage.Send(player.Here);
        }
        player.Send(SV_UPDATE_PLAYER_COMMENT_RESULT, to => to.Number("result", allowed ? Saved : Refused));
    }
}
