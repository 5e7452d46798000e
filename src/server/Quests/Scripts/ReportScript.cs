using System.Globalization;

namespace Server;

/// <summary>"run report N TALK": hands in what was asked for and gives the reward, if the bag has room.</summary>
public sealed class ReportScript : ITalkScript
{
    public string Name => "report";

    public string? Run(Character me, string[] words) =>
        Quests.Report(me, Quest.Find(int.Parse(words[0], CultureInfo.InvariantCulture))) ? words[1] : "quest-bag-full";
}
