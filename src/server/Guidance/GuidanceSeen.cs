using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player has seen a guidance, or answered a message that was meant for them alone.</summary>
public sealed class GuidanceSeen : IGameRequest
{
    /// <summary>The client's lessons have such numbers. Others are not remembered.</summary>
    private const int FirstLesson = 100001, LastLesson = 100099;

    public int Id => CL_PLAYERONLY_MESSAGE_RESPONSE;

    public void Answer(ref MessageFields fields, Player player)
    {
        int message = fields.Number("message");
        fields.Number("key");
        Newcomer newcomer = player.Here.State<Newcomer>();
        if (message is >= FirstLesson and <= LastLesson)
        {
            newcomer.Seen.Add(message);
        }
        newcomer.Unseen.RemoveAll(notice => notice.Acknowledgement == message);
    }
}
