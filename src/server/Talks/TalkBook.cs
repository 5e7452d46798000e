/*
 * Compiles the talk files into numbered commands and looks them up by event or by talk name. The
 * constructor works in two passes: it first groups the lines by talk and gives each name its start
 * event, then compiles each talk, so that a line can lead to a talk further down. Commands point
 * to each other by event only, through LeadsTo, and From follows these links to collect what a
 * client needs at once. After construction nothing changes the two dictionaries.
 */
using static Server.TalkCommand;

namespace Server;

/// <summary>All talks of "content/server/talks", turned into commands. docs/talks.md describes the lines.</summary>
public sealed class TalkBook
{
    /// <summary>The commands of one talk have events from a multiple of this on.</summary>
    private const int EventsOfTalk = 1000;

    private const int NormalMessage = 1, NearChat = 5, PlainBalloon = 1;

    /// <summary>Lines of numbers after which the talk goes on: the client's command, and how many numbers it takes.</summary>
    private static readonly Dictionary<string, (int Kind, int Numbers)> s_steps = new()
    {
        ["quest"] = (TalkCommand.Quest, 1),
        ["camera-back"] = (1600, 0),
        ["camera-around"] = (1601, 1),
        ["jingle"] = (1700, 1),
        ["fade"] = (1800, 2),
        ["ui"] = (1900, 1),
        ["player"] = (2100, 2),
        ["person"] = (2200, 2),
        ["cutscene"] = (2300, 1),
        ["video"] = (2400, 1),
    };

    /// <summary>The same for what can follow "open", and ends the talk.</summary>
    private static readonly Dictionary<string, (int Kind, int Numbers)> s_windows = new()
    {
        ["shop"] = (1120, 1),
        ["succession"] = (1200, 0),
        ["own-storage"] = (1250, 0),
        ["storage"] = (1251, 0),
        ["wardrobe"] = (1252, 0),
        ["storage-room"] = (1253, 0),
        ["jobs"] = (1300, 0),
        ["inn"] = (1301, 1),
        ["post"] = (1302, 0),
        ["bank"] = (1303, 0),
        ["repair"] = (1304, 0),
        ["item-import"] = (1305, 0),
        ["token-import"] = (1306, 0),
        ["tower-info"] = (1307, 1),
        ["tower"] = (1308, 1),
        ["identity"] = (1309, 0),
        ["web"] = (1400, 1),
    };

    /// <summary>
    /// Start event by talk name. It has to be complete before the first Compile, because Target
    /// looks names up here.
    /// </summary>
    private readonly Dictionary<string, int> _starts = [];
    private readonly Dictionary<int, TalkCommand> _commands = [];

    /// <exception cref="InvalidDataException">A line is wrong; the message names it.</exception>
    public TalkBook(IEnumerable<(string File, string Text)> sources)
    {
        List<List<TalkLine>> talks = [];
        foreach (TalkLine line in sources.SelectMany(LinesOf))
        {
            if (line.Word == "talk")
            {
                talks.Add([]);
                // The list is added first, so the count is at least 1 and the first talk starts at
                // 1000. Event 0 therefore stays free, and Talks.Send can use it for "no such
                // talk".
                if (!_starts.TryAdd(line.Rest, talks.Count * EventsOfTalk))
                {
                    throw line.Bad($"names \"{line.Rest}\" a second time");
                }
            }
            else
            {
                (talks.LastOrDefault() ?? throw line.Bad("stands before the first talk")).Add(line);
            }
        }
        foreach ((int index, List<TalkLine> lines) in talks.Index())
        {
            Queue<TalkLine> left = new(lines);
            // Must give the same number as the first pass: index 0 gives 1000, index 1 gives 2000.
            int next = (index + 1) * EventsOfTalk;
            // Counts commands, not lines, because Compile may take more lines from the queue. A
            // first talk of "say", "say", "ask" and two ">" lines becomes 1000 Speak, 1001 Select
            // and 1002 End.
            for (; left.TryDequeue(out TalkLine? line); next++)
            {
                _commands[next] = Compile(line, next, left);
            }
            // Each talk gets an End, so the "next" of its last command leads to something.
            _commands[next] = new(End, next);
        }
    }

    /// <summary>
    /// Static initializers run from top to bottom, and compiling reads s_steps and s_windows, so
    /// this has to stay below them. A wrong line shows up at the first use of the class, inside a
    /// TypeInitializationException.
    /// </summary>
    public static TalkBook OfWorld { get; } = new(Table.Texts("talks"));

    public IEnumerable<string> Names => _starts.Keys;

    /// <returns>The event of its first command; null when there is no such talk.</returns>
    public int? StartOf(string talk) => _starts.TryGetValue(talk, out int start) ? start : null;

    public TalkCommand? Find(int eventId) => _commands.GetValueOrDefault(eventId);

    /// <summary>A command and all that can follow it, so that no answer has to wait for the server.</summary>
    public List<TalkCommand> From(TalkCommand first)
    {
        List<TalkCommand> reached = [first];
        // The list grows while it is walked, hence the index. Except drops what is already
        // reached, so talks that lead back to themselves come to an end, and OfType drops events
        // without a command, such as Nothing.
        for (int i = 0; i < reached.Count; i++)
        {
            reached.AddRange([.. reached[i].LeadsTo.Select(Find).OfType<TalkCommand>().Except(reached)]);
        }
        return reached;
    }

    /// <summary>
    /// Lines are numbered before blank ones and "#" comments are dropped, so that error messages
    /// give the line in the file.
    /// </summary>
    internal static IEnumerable<TalkLine> LinesOf((string File, string Text) source) => source.Text.Split('\n')
        .Select((text, index) => TalkLine.Of($"{source.File}, line {index + 1}", text))
        .Where(static line => line.Word is not ("" or ['#', ..]));

    private static List<TalkLine> TakeAll(string word, Queue<TalkLine> left)
    {
        List<TalkLine> taken = [];
        // Stops at the first line with another word and leaves it in the queue for the next
        // Compile.
        while (left.TryPeek(out TalkLine? line) && line.Word == word)
        {
            taken.Add(left.Dequeue());
        }
        return taken;
    }

    /// <summary>
    /// Joins language by language, so a text given once for all three still gets its page in each.
    /// </summary>
    private static Words Joined(Words a, string between, Words b) => new(a.Ja + between + b.Ja, a.En + between + b.En, a.Tw + between + b.Tw);

    /// <param name="left">The lines after it, of which it takes those that belong to it.</param>
    private TalkCommand Compile(TalkLine line, int id, Queue<TalkLine> left)
    {
        // The following command may not be compiled yet, but its number is already certain.
        int next = id + 1;
        // Commands that leave LeadsTo empty, such as "run", "warp" and "open", are where From
        // stops. A step puts the next event after its own numbers: "fade 1 500" at event 1001
        // gives [1, 500, 1002].
        return line.Word switch
        {
            "say" or "insist" => new(line.Word == "say" ? Speak : Insist, id)
            {
                Texts = [TakeAll(line.Word, left).Aggregate(line.Words, static (pages, page) => Joined(pages, "@p", page.Words))],
                Numbers = [next],
                LeadsTo = [next],
            },
            "notice" => new(Notice, id) { Texts = [line.Words], Numbers = [NormalMessage, 0, 0, 0, next], LeadsTo = [next] },
            "balloon" => new(Balloon, id)
            {
                Texts = [line.Shifted.Words],
                Numbers = [0, line.Number(line.Shifted.Word), NearChat, PlainBalloon, SpokenLine.Range, 0, 0, next],
                LeadsTo = [next],
            },
            "ask" or "confirm" => Question(line, id, [.. TakeAll(">", left).Select(static answer => answer.Shifted)]),
            "goto" => new(GoTo, id) { Numbers = [Target(line.Shifted)], LeadsTo = [Target(line.Shifted)] },
            "run" => Script(Run, line, id),
            "run-ahead" => Script(RunAhead, line, id),
            "run-silent" => Script(RunSilent, line, id),
            "warp" => new(Warp, id) { Numbers = line.Numbers(3) },
            "travel" => new(Travel, id) { Argument = line.Rest },
            "page" => new(Address, id) { Choices = [line.Rest] },
            "open" when s_windows.TryGetValue(line.Shifted.Word, out var window) => new(window.Kind, id) { Numbers = line.Shifted.Numbers(window.Numbers) },
            _ when s_steps.TryGetValue(line.Word, out var step) => new(step.Kind, id) { Numbers = [.. line.Numbers(step.Numbers), next], LeadsTo = [next] },
            _ => throw line.Bad($"\"{line.Rest}\" is nothing that a talk can do"),
        };
    }

    /// <summary>
    /// Checks the script's name while loading, so a misspelt one fails before anyone plays.
    /// Argument keeps the name as its first word, which ScriptRequest splits off again.
    /// </summary>
    private static TalkCommand Script(int kind, TalkLine line, int id) => TalkScripts.Find(line.Shifted.Word) is null
        ? throw line.Bad($"names the script \"{line.Shifted.Word}\", which no class has")
        : new(kind, id) { Numbers = [0], Argument = line.Rest };

    private TalkCommand Question(TalkLine line, int id, TalkLine[] answers)
    {
        bool yesOrNo = line.Word == "confirm";
        if (yesOrNo ? answers.Length != 2 : answers.Length == 0)
        {
            throw line.Bad(yesOrNo ? "needs two answers" : "needs answers");
        }
        int[] targets = [.. answers.Select(Target)];
        // Answers runs parallel to Choices, which has the question as one more at its end. "ask
        // Ready?" with "> trip Yes" and "> end No" gives the choices Yes, No, Ready? and the
        // answers [2000, -1], if "trip" is the second talk.
        return new(Select, id)
        {
            Choices = [.. answers.Select(static answer => answer.Words), yesOrNo ? Joined("@$", "", line.Words) : line.Words],
            Answers = targets,
            LeadsTo = targets,
        };
    }

    /// <summary>
    /// "end" is tested first, so a talk of that name cannot be reached from a line.
    /// </summary>
    private int Target(TalkLine name) => name.Word == "end" ? Nothing : StartOf(name.Word) ?? throw name.Bad("is no talk");
}
