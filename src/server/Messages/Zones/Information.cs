using static Wire.ProtocolIds;

namespace Server;

/// <summary>Each second: where the character is, what it looks at, and whether it fights.</summary>
public sealed class Information : IGameRequest
{
    /// <summary>Milliseconds until the next one.</summary>
    private const int Cycle = 1000;

    private const int Fights = 1;

    public int Id => CL_INFORMATION_NOTIFY;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        int group = fields.Number("target group", 0, Being.People), target = fields.Number("target", 0);
        fields.Skip("target place", 3 * 4);
        int flags = fields.Number("flags", 0, 0xFFFF);
        int x = fields.Number("x", 0, Zone.Side), z = fields.Number("z", 0, Zone.Side), angle = fields.Number("angle");
        int jumps = fields.Byte("jumps");
        fields.Number("speed", 0);
        int number = fields.Number("number"), time = fields.Number("time");
        fields.Skip("last time", 4);
        fields.Skip("target height", 4);
        int y = fields.Number("y");
        fields.Skip("times and fractions", 5 * 4);
        fields.SkipGround();
        if (jumps == me.Jumps && !me.IsDead)
        {
            me.At(new(new(x, y, z), angle));
        }
        me.State<EmoteState>().TakePosture(flags);
        Being? chosen = target == 0 ? null : me.Zone.Find(group, target);
        bool fights = (flags & Fights) != 0 && chosen is Monster;
        me.State<Engagement>().Follow(me, fights);
        (me.Target, me.Fights) = (chosen, fights);
        player.Send(SV_INFORMATION_RESPONSE, to => to
            .Number("number", number)
            .Number("time", time)
            .Short("cycle", Cycle)
            .Short("cycle in a fight", Cycle)
            .Short("cycle of places", Cycle));
    }
}
