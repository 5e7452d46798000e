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
        player.Send(SV_MODELHASH_RESULT, to =>
        {
            to.I32(model);
            if (Packages.Look(id) is var (hash, size))
            {
                to.I32(1).Text8(id).I32(size).Bytes(hash);
            }
            else
            {
                to.I32(0);
            }
        });
    }
}
