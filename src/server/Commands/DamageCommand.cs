/*
 * Queues one checksum damage on the player's own line, and succeeds even when there is no line.
 */
namespace Server;

/// <summary>Damages the next message to the player.</summary>
public sealed class DamageCommand : IChatCommand
{
    public string Usage => "!damage";

    public Words Help => new("次のメッセージをこわす", "damages the next message", "損壞下一則訊息");

    public bool Run(Character me, string argument)
    {
        me.Player!.Line?.Faults.DamageNext(Damage.Checksum);
        return true;
    }
}
