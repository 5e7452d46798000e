/*
 * Turns ranges of icon numbers into a table with one line for each number and its sprite. Each row
 * of the source pairs a range with a pattern of names, which SpriteTable expands; both must come
 * to the same count, and each name must be a known sprite, or the build stops with the row's line
 * number. A second, fixed table is written beside it.
 */
using System.Text;

namespace ContentBuilder.Atlases;

/// <summary>The table by which the client finds the sprite of an icon number.</summary>
public sealed class IconNumberMaker : IContentMaker
{
    private const string Numbers = "atlases/icon_numbers.csv";

    public void Make(ContentOutput output)
    {
        HashSet<string> sprites = [.. SpriteTable.Read(output).Select(static r => r.Name)];
        var text = new StringBuilder("number,sprite\n");
        string[] lines = output.ReadText(Numbers).Split('\n');
        // Starts at 1 to pass over the heading; i + 1 is then the line as an editor counts it.
        for (int i = 1; i < lines.Length; i++)
        {
            if (lines[i].Length == 0)
            {
                continue;
            }
            string[] fields = lines[i].Split(',');
            // Both ends are required and both belong to the range, so a single number is written
            // as 7..7.
            int[] ends = [.. fields[0].Split("..").Select(int.Parse)];
            string[] names = [.. SpriteTable.Names(fields[1]).Select(static n => n.Name)];
            // The range 20..24 needs 24 - 20 + 1 = 5 names. A mismatch would shift numbers onto
            // the wrong sprites.
            if (names.Length != ends[1] - ends[0] + 1)
            {
                throw new ContentException(Numbers, i + 1, $"{ends[1] - ends[0] + 1} numbers have {names.Length} sprites.");
            }
            if (names.FirstOrDefault(n => !sprites.Contains(n)) is { } missing)
            {
                throw new ContentException(Numbers, i + 1, $"There is no sprite \"{missing}\".");
            }
            for (int n = 0; n < names.Length; n++)
            {
                // The order of the names decides: the first gets the lower end, the next one more.
                text.Append(ends[0] + n).Append(',').Append(names[n]).Append('\n');
            }
        }
        output.BuiltIn("ItemIcon/ItemIconIndex.txt", text.ToString());
        output.BuiltIn("LanguageIcon/UILanguageIconIndex.txt", "number,sprite\n20000,MENU_NAME_JOB\n");
    }
}
