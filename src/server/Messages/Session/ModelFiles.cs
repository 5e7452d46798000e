using static Wire.ProtocolIds;

namespace Server;

/// <summary>The files of a model that stands in no list.</summary>
public sealed class ModelFiles : IGameRequest
{
    public int Id => CL_MODELHASH_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        int model = fields.Number("model", 0);
        string id = $"MI{model % 100000:D5}0";
        player.Send(SV_MODELHASH_RESULT, to => to
            .Number("model", model)
            .List("files", ServedFile.Of([id]), static (entry, file) => entry
                .Text8("id", file.Id)
                .Number("size", file.Size)
                .Bytes("hash", file.Hash)));
    }
}
