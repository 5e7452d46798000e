/*
 * Adds Charge.Most to the burst charge and raises MP to its maximum, whatever the argument, and
 * marks the character as changed.
 */
namespace Server;

/// <summary>Fills what skills are paid with.</summary>
public sealed class BurstCommand : IChatCommand
{
    public string Usage => "!burst";

    public Words Help => new("バーストゲージとMPを満タンにする", "fills your burst gauge and your MP", "補滿爆發量表與MP");

    public bool Run(Character me, string argument)
    {
        me.State<Charge>().Add(me, Charge.Most);
        me.Mp = me.MostMp;
        me.IsChanged = true;
        return true;
    }
}
