namespace Server;

/// <summary>All that counts for a day begins anew.</summary>
public sealed class NextDayCommand : IChatCommand
{
    public string Usage => "!nextday";

    public Words Help => new("つぎの日になる：毎日の目標がはじめから", "a new day: daily achievements begin anew", "到了第二天：每日成就重新開始");

    public bool Run(Character me, string argument)
    {
        me.Roster.State<SkippedDays>().Count++;
        return true;
    }
}
