/*
 * Holds the quests read from the texts, with their givers, aims, rewards and the quest that must
 * come before. All is filled once by its initialiser: Read walks the lines in order, a line
 * "quest" opens a new Quest, and Take applies the lines after it to the last one opened. A line
 * that does not fit throws, which stops the whole load. After that a quest stays as it was read;
 * what a character has done with it is kept in QuestLog.
 */
namespace Server;

/// <summary>A task that somebody gives. The files in "content/server/quests" describe them; docs/quests.md tells how.</summary>
public sealed class Quest : IEntry<Quest, int>
{
    // The client's QuestCommonState bits
    private const int Once = 1, Important = 8, Daily = 32, StartWarp = 64, ReportWarp = 128, Event = 256, Short = 512, Long = 1024;

    /// <summary>The kinds that can stand in a line "kind".</summary>
    private static readonly Dictionary<string, int> s_kinds = new()
    {
        ["story"] = Once | Important,
        ["once"] = Once,
        ["again"] = 0,
        ["daily"] = Daily,
        ["event"] = Once | Event,
        ["long"] = Once | Long,
        ["short"] = Short,
        ["go"] = StartWarp,
        ["return"] = ReportWarp,
        ["party"] = 0,
    };

    private Quest(TalkLine head)
    {
        Id = head.Number(head.Shifted.Word);
        // The giver also hears the report, unless a later line "report" names somebody else.
        Giver = Reporter = head.Shifted.Rest;
    }

    /// <summary>
    /// Take looks up s_kinds while this initialiser runs, and static initialisers run from top to
    /// bottom, so this has to stay below that table.
    /// </summary>
    public static IReadOnlyList<Quest> All { get; } = [.. Read(Table.Texts("quests")).OrderBy(static quest => quest.Id)];

    public int Id { get; }

    /// <summary>Keys of people.</summary>
    public string Giver { get; }

    public string Reporter { get; private set; }

    public Words Title { get; private set; }

    public Words Story { get; private set; }

    /// <summary>Bits for the client.</summary>
    public int Flags { get; private set; }

    public bool IsForParties { get; private set; }

    /// <summary>Recommended, and needed.</summary>
    public int Level { get; private set; } = 1;

    /// <summary>The quest that must be done first; 0 for none.</summary>
    public int After { get; private set; }

    /// <summary>0 for a quest beside the story.</summary>
    public int Chapter { get; private set; }

    /// <summary>On the road map of its chapter.</summary>
    public (int X, int Y) Place { get; private set; }

    public List<Aim> Aims { get; } = [];

    public Goods Reward { get; private set; } = Goods.None;

    public int Exp { get; private set; }

    public bool IsOnce => (Flags & Once) != 0;

    /// <summary>Who wants to take it can warp to its giver.</summary>
    public bool HasWayThere => (Flags & StartWarp) != 0;

    /// <summary>Who has done all can warp to where it is reported.</summary>
    public bool HasWayBack => (Flags & ReportWarp) != 0;

    public bool IsBoss => Aims.Exists(static aim => aim.Monster?.IsBoss == true);

    /// <summary>
    /// Throws on an unknown id, so a caller that passes After must rule out 0 first.
    /// </summary>
    public static Quest Find(int id) => All.FirstOrDefault(quest => quest.Id == id) ?? throw new BadFieldException($"There is no quest {id}.");

    private static IEnumerable<Quest> Read(IEnumerable<(string File, string Text)> sources)
    {
        List<Quest> quests = [];
        foreach (TalkLine line in sources.SelectMany(TalkBook.LinesOf))
        {
            if (line.Word == "quest")
            {
                quests.Add(new(line));
            }
            else
            {
                (quests.LastOrDefault() ?? throw line.Bad("stands before the first quest")).Take(line);
            }
        }
        return quests;
    }

    private void Take(TalkLine line)
    {
        switch (line.Word)
        {
            case "title":
                Title = line.Words;
                break;
            case "story":
                Story = line.Words;
                break;
            case "kind":
                foreach (string kind in line.Rest.Split(' '))
                {
                    // Kinds add up: "story daily" gives 1 | 8 | 32 = 41. "again" and "party" add
                    // no bit; the latter shows only in IsForParties.
                    Flags |= s_kinds.TryGetValue(kind, out int flags) ? flags : throw line.Bad($"has \"{kind}\", which is no kind");
                    IsForParties |= kind == "party";
                }
                break;
            case "level":
                Level = line.Number(line.Rest);
                break;
            case "after":
                After = line.Number(line.Rest);
                break;
            // Numbers that do not fit the pattern miss the case and end in default, which throws;
            // "reward" and "gift" work the same way.
            case "chapter" when line.Numbers(3) is [int chapter, int x, int y]:
                (Chapter, Place) = (chapter, (x, y));
                break;
            case "report":
                Reporter = line.Rest;
                break;
            case "aim":
                // The order of these lines matters, because the place of an aim in the list is the
                // index by which its count is found.
                Aims.Add(Aim.Read(line));
                break;
            case "reward" when line.Numbers(2) is [int korb, int exp]:
                (Reward, Exp) = (Reward with { Korb = korb }, exp);
                break;
            case "gift" when line.Numbers(2) is [int item, int count]:
                // Makes a new Goods, since Reward starts as the shared Goods.None. Gifts pile up,
                // and "reward" replaces Korb alone, so the two kinds of line can come in either
                // order.
                Reward = Reward with { Items = [.. Reward.Items, (Catalogue.Find(item), count)] };
                break;
            default:
                throw line.Bad("is nothing that a quest can have");
        }
    }
}
