namespace Server;

/// <summary>Counts a deed without the work.</summary>
public sealed class DeedCommand : IChatCommand
{
    /// <summary>Far more than anything asks for, and no sum of such counts overflows.</summary>
    private const int Most = 1_000_000;

    public string Usage => "!did hunt puff 5";

    public Words Help => new("したことにする：hunt・find・chest・talk・visit・quest・level", "counts as done: hunt, find, chest, talk, visit, quest, level",
        "視為已完成：hunt、find、chest、talk、visit、quest、level");

    public bool Run(Character me, string argument)
    {
        if (Deed.Parse(argument) is not { Count: <= Most } deed)
        {
            return false;
        }
        Deeds.Count(me, deed.Kind, deed.Key, deed.Count);
        return true;
    }
}
