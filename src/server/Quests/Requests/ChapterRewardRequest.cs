using System.Globalization;
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player fetches the reward of a chapter.</summary>
public sealed class ChapterRewardRequest : IGameRequest
{
    private const int Given = 0, BagIsFull = -1, TooLate = -3;

    public int Id => CL_QUEST_CHAPTER_REWARD_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        int id = fields.Number("chapter");
        Chapter chapter = Chapter.All.FirstOrDefault(chapter => chapter.Id == id) ?? throw Fields.Bad("chapter");
        QuestLog log = me.State<QuestLog>();
        int result = log.Rewarded.Contains(id) || !chapter.Quests.All(log.Done.Contains) ? TooLate
            : me.Belongings.Grant(chapter.Reward) ? Given : BagIsFull;
        string korb = chapter.Reward.Korb.ToString("#,0", CultureInfo.InvariantCulture); // money is told here: the list of prizes counts to 127
        player.Send(SV_QUEST_CHAPTER_REWARD_RESULT, to =>
        {
            to.Number("result", result).Number("chapter", id).Text("message", result switch
            {
                Given => new($"章の報酬に{korb}ミニKORBと{chapter.Reward.Kx}ミニKXを受けとりました！", $"Your reward for the chapter: {korb} mini KORB, {chapter.Reward.Kx} mini KX, and more!", $"獲得了章節獎勵：{korb}迷你KORB與{chapter.Reward.Kx}迷你KX！"),
                BagIsFull => new("もちものがいっぱいです。", "Your bag is full.", "背包已滿。"),
                _ => new("もう受けとれません。", "There is nothing left to receive.", "已經沒有可領取的獎勵。"),
            });
            if (result == Given)
            {
                to.Byte("prizes", chapter.Reward.Items.Length).Each("prize", chapter.Reward.Items, static (entry, prize) =>
                    entry.Text("name", prize.Kind.Name).Byte("count", prize.Count));
            }
        });
        if (result == Given)
        {
            log.Rewarded.Add(id);
            QuestNews.SendRoadMap(me);
        }
    }
}
