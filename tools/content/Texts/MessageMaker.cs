using System.Text;
using System.Text.RegularExpressions;
using ContentBuilder.Tables;
using Wire;

namespace ContentBuilder.Texts;

/// <summary>Checks the tables in "texts" and writes them as one file for each language.</summary>
public sealed partial class MessageMaker : IContentMaker
{
    /// <summary>Texts without a number get one from here on. It changes from build to build: only their label names them.</summary>
    private const int FirstAutomaticNumber = 100001;

    public void Make(ContentOutput output)
    {
        IReadOnlyList<Message> messages = Read(output);
        for (int language = 0; language < TableMaker.Folders.Count; language++)
        {
            ByteWriter file = new ByteWriter().I32(messages.Count);
            foreach (Message message in messages.OrderBy(static m => m.Number))
            {
                file.I32(message.Number).Text8(message.Label).Text16(message.Texts[language]);
            }
            output.BuiltIn($"res/locale/{TableMaker.Folders[language]}/messagedata_mes.bytes", file.Written.ToArray());
        }
    }

    /// <summary>All texts of all subjects.</summary>
    public static IReadOnlyList<Message> Read(ContentOutput sources) =>
        Read(sources.Sources("texts", "*.csv").Select(file => (file, sources.ReadText(file))), Terms.Read(sources));

    /// <exception cref="ContentException">
    /// A text is missing, too wide, there twice, lacks a placeholder that another language has, or goes against the list of terms.
    /// </exception>
    public static IReadOnlyList<Message> Read(IEnumerable<(string File, string Table)> subjects, Terms terms)
    {
        var messages = new List<Message>();
        var fileOfKey = new Dictionary<string, string>();
        int nextNumber = FirstAutomaticNumber;
        foreach ((string file, string table) in subjects)
        {
            foreach ((int line, string[] fields) in CsvSource.Rows(table))
            {
                Expect(fields.Length == 6, "A line holds number, label, place, ja, en, zh-tw.");
                string label = fields[1];
                bool numbered = fields[0].Length > 0;
                string name = $"{fields[0]} {label}".Trim();
                int number = 0;
                Expect(!numbered || (int.TryParse(fields[0], out number) && number < FirstAutomaticNumber),
                    $"A number is below {FirstAutomaticNumber}, or left empty.");
                Expect(LabelForm().IsMatch(label) || (numbered && label.Length == 0), "A label is made of capitals, digits and underscores.");
                Expect(Enum.TryParse(fields[2], ignoreCase: true, out MessagePlace place), $"\"{fields[2]}\" is none of button, label, line, text.");
                foreach (string key in fields[..2].Where(static key => key.Length > 0))
                {
                    Expect(fileOfKey.TryAdd(key, file), $"{key} is there twice: see {fileOfKey[key]}.");
                }
                var message = new Message(numbered ? number : nextNumber++, label, place, fields[3..]);
                Expect(label.Length <= byte.MaxValue && message.Texts.All(static t => Encoding.UTF8.GetByteCount(t) <= ushort.MaxValue),
                    $"{name} is too long for the table.");
                string[] names = Placeholders(message.Texts[0]);
                for (int i = 0; i < 3; i++)
                {
                    // English needs more room, and a counting word may have no counterpart.
                    float most = (int)place * (i == 1 ? 1.4f : 1), width = message.Texts[i].Split("@n").Max(Width);
                    Expect(message.Texts[i].Length > 0 || message.Texts[0].Length <= 1, $"{name} has no text in language {i + 1} of 3.");
                    Expect(Placeholders(message.Texts[i]).SequenceEqual(names), $"{name} has other placeholders in language {i + 1} of 3.");
                    Expect(width <= most, $"{name} is {width:0.#} wide in language {i + 1} of 3; a {place} has {most:0.#}.");
                }
                terms.Check(file, line, message.Texts);
                messages.Add(message);

                void Expect(bool holds, string fault)
                {
                    if (!holds)
                    {
                        throw new ContentException(file, line, fault);
                    }
                }
            }
        }
        return messages;
    }

    private static string[] Placeholders(string text) => [.. Placeholder().Matches(text).Select(static m => m.Value).Distinct().Order(StringComparer.Ordinal)];

    /// <summary>In widths of one kanji. A placeholder counts as five digits, or as one where it stands for a key.</summary>
    private static float Width(string line) =>
        Placeholder().Replace(line, static found => found.Value.StartsWith("<KEY_") ? "0" : "00000").Sum(static c => c < 0x2000 ? 0.55f : 1);

    [GeneratedRegex("^[A-Z][A-Z0-9_]*$")]
    private static partial Regex LabelForm();

    [GeneratedRegex(@"<[A-Z_0-9:]+>|\{\d\}")]
    private static partial Regex Placeholder();
}
