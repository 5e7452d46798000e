/*
 * Moves a player along the quests from the chat by editing the QuestLog. Run parses the number,
 * puts the missing predecessors into Done and then begins the quest; if the quest was already
 * taken, it goes into Done as well. Without the number of a known quest, the player gets a list by
 * chapter and Run returns false.
 */
using System.Globalization;

namespace Server;

/// <summary>Leads to a quest: it is taken, and all that come before it are done, without the work. Once more finishes it too.</summary>
public sealed class QuestChatCommand : IChatCommand
{
    private static readonly Words s_beside = new("物語のほか", "Beside the story", "故事以外");

    public string Usage => "!quest N";

    public Words Help => new("クエスト N まで進む。もう一度でそれも終わる", "begins quest N, with all before it done; once more finishes it", "前進到任務N；再輸入一次即完成該任務");

    public bool Run(Character me, string argument)
    {
        if (!int.TryParse(argument, CultureInfo.InvariantCulture, out int id) || Quest.All.FirstOrDefault(quest => quest.Id == id) is not { } quest)
        {
            TellAll(me.Player!);
            return false;
        }
        QuestLog log = me.State<QuestLog>();
        bool isTaken = log.Taken.ContainsKey(quest);
        // Walks back along After and stops at the first quest already done. Inserting at the front
        // keeps the order of the story: for 3 after 2 after 1, with none done, Done grows from [2]
        // to [1, 2].
        for (Quest? one = isTaken ? quest : Before(quest); one is not null && !log.Done.Contains(one); one = Before(one))
        {
            Quests.Forget(log, one);
            log.Done.Insert(0, one);
        }
        // A quest that can be repeated is begun again even if it was done before; one that counts
        // once is not.
        if (isTaken || quest.IsOnce && log.Done.Contains(quest))
        {
            QuestNews.Changed(me);
        }
        else
        {
            Quests.Begin(me, quest);
        }
        return true;
    }

    private static Quest? Before(Quest quest) => quest.After == 0 ? null : Quest.Find(quest.After);

    /// <summary>A line for each chapter, in the order of the story.</summary>
    private static void TellAll(Player player)
    {
        const int beside = 0;
        // False sorts before true, so key 0, the quests beside the story, comes last.
        foreach (IGrouping<int, Quest> quests in Quest.All.GroupBy(static quest => quest.Chapter)
            .OrderBy(static quests => quests.Key == beside).ThenBy(static quests => quests.Key))
        {
            Words chapter = Chapter.All.FirstOrDefault(chapter => chapter.Id == quests.Key)?.Before ?? s_beside;
            IEnumerable<string> names = quests.OrderBy(static quest => quest.Place.X).Select(quest => $"{quest.Id} {quest.Title.In(player.Language)}");
            player.Inform($"{chapter.In(player.Language)}: {string.Join(", ", names)}");
        }
    }
}
