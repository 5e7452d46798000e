namespace Server;

/// <summary>A fallen character wakes at the start of its zone.</summary>
public sealed class ReviveAction : IAction
{
    private const int GoHome = 256;

    public int Group => 0x10010001;

    public bool Do(Character me, ActionCommand command)
    {
        if (command.Action != GoHome)
        {
            return false;
        }
        if (me.IsDead)
        {
            Revival.AtHome(me);
        }
        else
        {
            Revival.Tell(me);
        }
        return true;
    }
}
