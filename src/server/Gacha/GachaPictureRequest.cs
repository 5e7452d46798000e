using static Wire.ProtocolIds;

namespace Server;

/// <summary>The client has shown a banner out of its cache and asks whether it is still the right one.</summary>
public sealed class GachaPictureRequest : IGameRequest
{
    public int Id => CL_GACHA_IMAGE_HASH_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        fields.Number("count", 1, 1);
        string picture = fields.ShortText("picture", 1), hash = fields.ShortText("hash");
        byte[] digest = Packages.Look(picture)?.Hash ?? new byte[16];
        player.Send(SV_GACHA_IMAGE_HASH_RESULT, to => to
            .Number("count", 1)
            .Text8("picture", picture)
            .Text8("hash", hash)
            .Bytes("digest", digest));
    }
}
