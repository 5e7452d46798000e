using static Wire.ProtocolIds;

namespace Server;

/// <summary>The character begins a motion of its own accord, as a bow or a dance; the others see it.</summary>
public sealed class Gesture : IGameRequest
{
    public int Id => CL_CHARACTERMOTION_NOTIFY;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        int motion = fields.Number("motion", 0);
        fields.Skip("place", 3 * 4);
        fields.Byte("jumps");
        fields.Number("angle");
        fields.Skip("time, length of the frame, fraction and frame", 4 * 4);
        fields.SkipGround();
        if (!me.IsDead)
        {
            me.ShowGesture(motion);
        }
    }
}
