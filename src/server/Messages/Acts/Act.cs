using static Wire.ProtocolIds;

namespace Server;

/// <summary>The character does one of many things, named by a group and a number.</summary>
public sealed class Act : IGameRequest
{
    private const int Fight = 0x110000, GoHome = 0x10010001;

    public int Id => CL_ACTION_COMMAND_NOTIFY;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        int group = fields.Number("group"), action = fields.Number("action");
        fields.Number("parameter");
        int targetGroup = fields.Number("target group", 0, Being.People), target = fields.Number("target", 0);
        fields.Skip("place", 3 * 4);
        fields.Byte("jumps");
        fields.Flag("target known");
        fields.Skip("target place, times and fractions", 7 * 4);
        fields.SkipGround();
        fields.Number("number");
        switch (group, action)
        {
            case (Fight, 1):
                me.Target = player.World.Meadow.Find(targetGroup, target);
                me.Fights = me.Target is Monster;
                break;
            case (Fight, 2):
                me.Fights = false;
                break;
            case (GoHome, 256) when me.IsDead:
                player.World.Meadow.Revive(me);
                break;
            default:
                throw new BadFieldException($"Nobody answers action 0x{group:X}, {action} yet.");
        }
    }
}
