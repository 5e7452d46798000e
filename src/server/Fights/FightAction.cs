namespace Server;

/// <summary>The character begins or ends its attack.</summary>
public sealed class FightAction : IAction
{
    private const int Begin = 1, End = 2;

    public int Group => 0x110000;

    public bool Do(Character me, ActionCommand command)
    {
        if (command.Action == Begin)
        {
            me.Target = command.Target;
        }
        me.Fights = command.Action == Begin && me.Target is Monster;
        return command.Action is Begin or End;
    }
}
