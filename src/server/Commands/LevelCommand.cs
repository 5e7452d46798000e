/*
 * Sets the level straight to a number that passes the range check.
 */
namespace Server;

/// <summary>Gives the character any level.</summary>
public sealed class LevelCommand : IChatCommand
{
    public string Usage => "!level N";

    public Words Help => new("レベルを N にする", "sets your level to N", "將等級設為N");

    public bool Run(Character me, string argument)
    {
        // Empty text, "abc" and "0" are all refused before the character is touched.
        if (!int.TryParse(argument, out int level) || level is < 1 or > Character.HighestLevel)
        {
            return false;
        }
        me.SetLevel(level);
        return true;
    }
}
