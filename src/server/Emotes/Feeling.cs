using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player wants an icon over the character's head.</summary>
public sealed class Feeling : IGameRequest
{
    private const int FirstFeeling = 4, LastFeeling = 20;

    public int Id => CL_PLEMOTION_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        fields.Number("character", player.Here.Id, player.Here.Id);
        player.Here.Feel(fields.Number("emotion", FirstFeeling, LastFeeling));
    }
}
