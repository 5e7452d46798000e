/*
 * Sets the character's Luck, which LimitBreakRequest asks after the payment; the stones and the
 * money are still needed.
 */
namespace Server;

/// <summary>Makes limit breaks succeed or fail, to see both.</summary>
public sealed class LuckCommand : IChatCommand
{
    public string Usage => "!luck good|bad|fair";

    public Words Help => new("限界突破の結果をきめる", "decides how limit breaks end", "決定突破極限的結果");

    public bool Run(Character me, string argument)
    {
        if (argument is not ("good" or "bad" or "fair"))
        {
            return false;
        }
        // Null hands the decision back to the dice, while true and false settle it until the next
        // command.
        me.State<Luck>().Always = argument == "fair" ? null : argument == "good";
        return true;
    }
}
