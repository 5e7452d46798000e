using static Wire.ProtocolIds;

namespace Server;

/// <summary>The character makes a gesture; the others see it.</summary>
public sealed class EmoteRequest : IGameRequest
{
    public int Id => CL_CHARACTER_EMOTE_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        Emote emote = Emote.Find(fields.Number("emote")) is { IsStamp: false } gesture ? gesture : throw Fields.Bad("emote");
        fields.Skip("place", 3 * 4);
        fields.Byte("jumps");
        int angle = fields.Number("angle");
        fields.Skip("times, fraction and frame", 4 * 4);
        fields.SkipGround();
        Character me = player.Here;
        if (!me.IsDead)
        {
            emote.Play(me.At(new(me.Position, angle)));
        }
    }
}
