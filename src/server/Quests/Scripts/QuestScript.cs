using System.Globalization;

namespace Server;

/// <summary>"quest N" in a talk: the player takes the quest.</summary>
public sealed class QuestScript : ITalkScript
{
    public string Name => "quest";

    public string? Run(Character me, string[] words)
    {
        Quests.Take(me, Quest.Find(int.Parse(words[0], CultureInfo.InvariantCulture)));
        return null;
    }
}
