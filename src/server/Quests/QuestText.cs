/*
 * Puts a quest into words in the language asked for: Of makes the long page for the quest list,
 * Finished a line for the log, and NextStep the line on the field display. QuestNews calls them
 * while it builds its messages. Counts come from Quests, and the QuestLog decides whether the
 * quest is new, taken or done.
 */
using System.Globalization;

namespace Server;

/// <summary>What the client shows of a quest.</summary>
internal static class QuestText
{
    // Black squares part the sections; each begins with its colour.
    private const string Heading = "@n@n@c8A4B12■ ", Plain = "@n@c2B2F5C";

    /// <summary>
    /// Most gaps are filled with Replace, but s_exp carries a number format inside its braces and
    /// so has to go through string.Format.
    /// </summary>
    private static readonly Words s_aims = new("やること", "What to do", "目標"), s_reward = new("報酬", "Reward", "獎勵"), s_story = new("物語", "Story", "故事"),
        s_report = new("{0}に報告する", "Report to {0}", "向{0}回報"), s_level = new("レベル{0}になる", "Reach level {0}", "達到等級{0}"), s_ask = new("{0}と話してみよう", "Talk to {0}", "去和{0}談談吧"), s_exp = new("経験値 {0:#,0}", "{0:#,0} EXP", "經驗值{0:#,0}"),
        s_finished = new("「{0}」を達成！ {1}を手に入れた。", "\"{0}\" is complete. You got {1}.", "完成「{0}」！獲得了{1}。"), s_comma = new("、", ", ", "、");

    public static string Of(Character me, Quest quest, string language)
    {
        QuestLog log = me.State<QuestLog>();
        // A taken quest shows its real counts, even if it was done before. One that is done and
        // not taken shows full counts, and an untouched one shows 0. The report follows as the
        // last line.
        IEnumerable<string> aims = quest.Aims.Select((aim, index) => aim.In(language,
            log.Taken.ContainsKey(quest) ? Quests.Count(me, quest, index) : log.Done.Contains(quest) ? aim.Count : 0)).Append(About(s_report, quest.Reporter, language));
        if (!log.Taken.ContainsKey(quest) && !log.Done.Contains(quest))
        {
            // The level is prepended after this, so it ends up on top: the level, the giver, the
            // aims, the report.
            aims = aims.Prepend(About(s_ask, quest.Giver, language));
            if (me.State<Jobs>().HighestLevel(me) < quest.Level)
            {
                aims = aims.Prepend(s_level.In(language).Replace("{0}", $"{quest.Level}"));
            }
        }
        return quest.Title.In(language)
            + Heading + s_aims.In(language) + Plain + string.Join("@n", aims)
            + Heading + s_reward.In(language) + Plain + string.Join("@n", RewardOf(quest, language))
            + Heading + s_story.In(language) + Plain + quest.Story.In(language);
    }

    /// <summary>A line for the log.</summary>
    public static string Finished(Quest quest, string language) =>
        s_finished.In(language).Replace("{0}", quest.Title.In(language)).Replace("{1}", string.Join(s_comma.In(language), RewardOf(quest, language)));

    /// <summary>One line for the field.</summary>
    public static string NextStep(Character me, Quest quest, string language)
    {
        if (!me.State<QuestLog>().Taken.ContainsKey(quest))
        {
            return About(s_ask, quest.Giver, language);
        }
        // The fallback is -1, because 0 is a real index. With counts of 3/3, 1/2 and 0/1 the
        // second aim is shown; when none is open, the line sends the player to the reporter.
        int open = Enumerable.Range(0, quest.Aims.Count).FirstOrDefault(aim => Quests.Count(me, quest, aim) < quest.Aims[aim].Count, -1);
        return open < 0 ? About(s_report, quest.Reporter, language) : quest.Aims[open].In(language, Quests.Count(me, quest, open));
    }

    /// <summary>
    /// The invariant culture keeps the separator the same whatever the server's settings: 1500
    /// becomes 1,500. Money and experience are listed even when they are 0.
    /// </summary>
    private static IEnumerable<string> RewardOf(Quest quest, string language) =>
    [
        string.Create(CultureInfo.InvariantCulture, $"{quest.Reward.Korb:#,0} {Goods.MoneyName.In(language)}"),
        string.Format(CultureInfo.InvariantCulture, s_exp.In(language), quest.Exp),
        .. quest.Reward.Items.Select(gift => $"{gift.Kind.Name.In(language)} ×{gift.Count}"),
    ];

    private static string About(Words text, string person, string language) => text.In(language).Replace("{0}", Villager.NameOf(person).In(language));
}
