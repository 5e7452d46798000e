namespace Server;

/// <summary>The character begins or ends its attack, or takes over the target of a companion.</summary>
public sealed class FightAction : IAction
{
    private const int Begin = 1, End = 2, Follow = 17, FollowAndAttack = Engagement.AndAttack;

    public int Group => 0x110000;

    public bool Do(Character me, ActionCommand command)
    {
        if (command.Action is not (Begin or End or Follow or FollowAndAttack))
        {
            return false;
        }
        if (command.Action == Begin)
        {
            me.Target = command.Target;
        }
        else if (command.Action != End)
        {
            if (command.Target is not { Target: { } foe } companion)
            {
                return true; // nobody to follow
            }
            me.Target = foe;
            Engagement.TellTarget(me, command.Action, foe, companion.Name);
        }
        bool wants = command.Action == Follow ? me.Fights : command.Action != End;
        me.Fights = wants && me.Target is Monster; // a companion's target can be a player
        return true;
    }
}
