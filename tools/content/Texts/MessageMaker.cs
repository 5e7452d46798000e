using System.Text;
using System.Text.RegularExpressions;
using ContentBuilder.Tables;
using Wire;

namespace ContentBuilder.Texts;

/// <summary>Checks "texts/messages.csv" and writes it once for each language.</summary>
public sealed partial class MessageMaker : IContentMaker
{
    private const string Source = "texts/messages.csv";

    public void Make(ContentOutput output)
    {
        IReadOnlyList<Message> messages = Read(output.ReadText(Source));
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

    /// <exception cref="ContentException">A text is missing, too wide, or lacks a placeholder that another language has.</exception>
    public static IReadOnlyList<Message> Read(string table)
    {
        var messages = new List<Message>();
        var keys = new HashSet<string>();
        foreach ((int line, string[] fields) in CsvSource.Rows(table))
        {
            Expect(fields.Length == 6 && int.TryParse(fields[0], out _), "A line holds number, label, place, ja, en, zh-tw.");
            Expect(Enum.TryParse(fields[2], ignoreCase: true, out MessagePlace place), $"\"{fields[2]}\" is none of button, label, line, text.");
            var message = new Message(int.Parse(fields[0]), fields[1], place, fields[3..]);
            Expect(keys.Add(fields[0]) && (fields[1].Length == 0 || keys.Add(fields[1])), $"{fields[0]} {fields[1]} is there twice.");
            Expect(Encoding.UTF8.GetByteCount(message.Label) <= byte.MaxValue && message.Texts.All(static t => Encoding.UTF8.GetByteCount(t) <= ushort.MaxValue),
                $"{message.Number} is too long for the table.");
            string[] names = Placeholders(message.Texts[0]);
            for (int i = 0; i < 3; i++)
            {
                // English needs more room, and a counting word may have no counterpart.
                float most = (int)place * (i == 1 ? 1.4f : 1), width = message.Texts[i].Split("@n").Max(Width);
                Expect(message.Texts[i].Length > 0 || message.Texts[0].Length <= 1, $"{message.Number} has no text in language {i + 1} of 3.");
                Expect(Placeholders(message.Texts[i]).SequenceEqual(names), $"{message.Number} has other placeholders in language {i + 1} of 3.");
                Expect(width <= most, $"{message.Number} is {width:0.#} wide in language {i + 1} of 3; a {place} has {most:0.#}.");
            }
            messages.Add(message);

            void Expect(bool holds, string fault)
            {
                if (!holds)
                {
                    throw new ContentException(Source, line, fault);
                }
            }
        }
        return messages;
    }

    private static string[] Placeholders(string text) => [.. Placeholder().Matches(text).Select(static m => m.Value).Distinct().Order(StringComparer.Ordinal)];

    /// <summary>In widths of one kanji. A placeholder counts as five digits.</summary>
    private static float Width(string line) => Placeholder().Replace(line, "00000").Sum(static c => c < 0x2000 ? 0.55f : 1);

    [GeneratedRegex(@"<[A-Z_0-9:]+>|\{\d\}")]
    private static partial Regex Placeholder();
}
