/*
 * Brings the caller and each Traveller in the same zone down to a third of their full HP.
 */
namespace Server;

/// <summary>Makes a patient for heals and potions.</summary>
public sealed class HurtCommand : IChatCommand
{
    public string Usage => "!hurt";

    public Words Help => new("自分とほかのプレイヤーのHPを3分の1にする", "leaves you and the other players a third of the HP", "將自己與其他玩家的HP降為三分之一");

    public bool Run(Character me, string argument)
    {
        foreach (Being patient in me.Zone.All.Where(one => one == me || one is Traveller))
        {
            // Whoever is at or below a third takes 0. With 90 of 100 HP the damage is 90 - 33 =
            // 57.
            patient.Hurt(me, Math.Max(patient.Hp - patient.MostHp / 3, 0));
        }
        return true;
    }
}
