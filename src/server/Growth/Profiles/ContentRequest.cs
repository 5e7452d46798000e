using static Wire.ProtocolIds;

namespace Server;

/// <summary>The client wants the portrait of a player.</summary>
public sealed class ContentRequest : IGameRequest
{
    private const int Found = 0, Unknown = 1, Png = 3;

    public int Id => CL_GETCONTENT_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        string address = fields.Text("address");
        int key = fields.Number("key");
        fields.Number("id");
        fields.Number("parameter");
        byte[]? picture = Portrait.Find(address);
        player.Send(SV_GET_CONTENT_RESPONSE, to =>
        {
            to.Number("key", key)
                .Number("result", picture is null ? Unknown : Found)
                .Text("address", address)
                .Number("unused", 0)
                .Long("unused", 0)
                .Number("kind", Png);
            if (picture is not null)
            {
                to.Number("size", picture.Length).Bytes("picture", picture);
            }
        });
    }
}
