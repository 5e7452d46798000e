using static Wire.ProtocolIds;

namespace Server;

/// <summary>The client has shown an event's banner out of its cache and asks whether it is still the right one. Here they never change.</summary>
public sealed class EventBannerRequest : IGameRequest
{
    private const int HashLetters = 32;

    public int Id => CL_CHARACTER_SELECT_BANNER_HASH_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        fields.Number("count", 1, 1);
        string picture = fields.ShortText("picture", 1), hash = fields.Text("hash", HashLetters, HashLetters);
        if (!hash.All(char.IsAsciiHexDigit))
        {
            throw Fields.Bad("hash");
        }
        player.Send(SV_CHARACTER_SELECT_BANNER_HASH_RESULT, to => to
            .Number("count", 1)
            .Text8("picture", picture)
            .Text8("hash", hash)
            .Bytes("digest", Convert.FromHexString(hash)));
    }
}
