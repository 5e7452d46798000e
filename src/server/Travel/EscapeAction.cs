namespace Server;

/// <summary>The skill that everybody has for when they are stuck: it leads to the start of the zone.</summary>
public sealed class EscapeAction : IAction
{
    private const int Skill = 900001;

    public int Group => 0x10006;

    public bool Do(Character me, ActionCommand command)
    {
        if (command.Action != Skill)
        {
            return false;
        }
        if (!me.IsDead)
        {
            me.JumpTo(me.Zone.Start);
        }
        return true;
    }
}
