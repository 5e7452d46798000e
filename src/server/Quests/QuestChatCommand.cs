using System.Globalization;

namespace Server;

/// <summary>Takes and finishes a quest with all that come before it, without the work.</summary>
public sealed class QuestChatCommand : IChatCommand
{
    public string Usage => "!quest N";

    public Words Help => new("クエスト N までを終わらせる", "finishes quest N and those before it", "完成任務 N 及之前的任務");

    public bool Run(Character me, string argument)
    {
        if (!int.TryParse(argument, CultureInfo.InvariantCulture, out int id) || Quest.All.FirstOrDefault(quest => quest.Id == id) is not { } quest)
        {
            return false;
        }
        List<Quest> done = me.State<QuestLog>().Done;
        for (Quest? one = quest; one is not null && !done.Contains(one); one = one.After == 0 ? null : Quest.Find(one.After))
        {
            me.State<QuestLog>().Taken.Remove(one);
            done.Insert(0, one);
        }
        QuestNews.Changed(me);
        return true;
    }
}
