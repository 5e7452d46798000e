/*
 * Looks the asked id up among the skills that the character knows now and hands it to Casting; an
 * unknown id or a failed Begin is answered with a refusal.
 */
namespace Server;

/// <summary>The player uses a skill. The action is its id.</summary>
public class SkillAction : IAction
{
    public virtual int Group => 0x10006;

    public bool Do(Character me, ActionCommand command)
    {
        Skill? skill = Skill.KnownTo(me).FirstOrDefault(known => known.Id == command.Action);
        if (skill?.Kind == SkillKind.Escape)
        {
            return false; // travel answers it
        }
        if (skill?.IsHostile == true && command.Target is Monster)
        {
            // Set before the cast, so it stays even if Begin refuses. JoinFight prefers this
            // target among the beasts reached.
            me.Target = command.Target;
        }
        if (skill is null || !me.State<Casting>().Begin(me, skill, command.Target))
        {
            Casting.Refuse(me, command.Action);
        }
        return true;
    }
}
