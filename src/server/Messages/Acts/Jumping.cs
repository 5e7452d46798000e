/*
 * Takes over the place and angle that the client reports for a jump and starts the jump there, but
 * drops the message without an answer when the character is dead or the jump counts differ.
 */
using System.Numerics;
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The character jumps; the others see it.</summary>
public sealed class Jumping : IGameRequest
{
    public int Id => CL_CHARACTER_JUMPING_NOTIFY;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        var place = new Vector3(fields.Number("x", 0, Zone.Side), fields.Number("y"), fields.Number("z", 0, Zone.Side));
        // The cast makes the 16 bits signed: 65530 becomes -6.
        int angle = (short)fields.Short("angle");
        var direction = new Vector3(fields.Number("direction x"), fields.Number("direction y"), fields.Number("direction z"));
        int jumps = fields.Byte("jumps");
        fields.Skip("fraction, time and frame", 3 * 4);
        fields.SkipGround();
        int number = fields.Byte("number");
        if (jumps == me.Jumps && !me.IsDead)
        {
            // The direction arrives in whole numbers; dividing by the scale gives back its
            // fractions.
            me.At(new(place, angle)).Jump(direction / Gestures.DirectionScale, number);
        }
    }
}
