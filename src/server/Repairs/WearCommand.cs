namespace Server;

/// <summary>Wears out all that the character has, to the last point or to pieces.</summary>
public sealed class WearCommand : IChatCommand
{
    public string Usage => "!wear / !wear out";

    public Words Help => new("もっている装備をいためる（out でこわす）", "wears your equipment, or breaks it", "磨損你的裝備（out則會損壞）");

    public bool Run(Character me, string argument)
    {
        foreach (Item item in me.Bag.All.Where(static item => item.Durability > 0).ToArray())
        {
            WearAndTear.Wear(me, item, argument == "out" ? item.Durability : item.Durability * 3 / 4);
        }

        return argument is "" or "out";
    }
}
