namespace Server;

/// <summary>Gives the character another class at its present level, with its skills, its palettes and something to wear.</summary>
public sealed class ClassCommand : IChatCommand
{
    private static readonly Dictionary<string, int> s_classes = new() { ["fighter"] = 0, ["wizard"] = 1, ["cleric"] = 2, ["thief"] = 4 };

    public string Usage => $"!class {string.Join('|', s_classes.Keys)}";

    public Words Help => new("職業をかえる", "changes your class", "變更職業");

    public bool Run(Character me, string argument)
    {
        if (!s_classes.TryGetValue(argument, out int job))
        {
            return false;
        }
        me.State<Casting>().Break(me);
        me.State<Jobs>().Change(me, job, (me.Level, me.Exp));
        Succession.Tell(me);
        return true;
    }
}
