namespace Server;

/// <summary>The player breaks off a cast. It may have ended meanwhile.</summary>
public sealed class CancelCastAction : IAction
{
    public int Group => 0x10008;

    public bool Do(Character me, ActionCommand command)
    {
        if (me.State<Casting>() is var cast && cast.Skill?.Id == command.Action)
        {
            cast.Break(me);
        }
        return true;
    }
}
