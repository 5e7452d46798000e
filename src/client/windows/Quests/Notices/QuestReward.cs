using System.Globalization;

namespace yxMobile;

/// <summary>What a finished quest has brought.</summary>
/// <param name="Items">The number of each one's item icon, counted from 1, and how many.</param>
public sealed record QuestReward(int Korb, int Exp, IReadOnlyList<(int Icon, int Count)> Items)
{
    /// <summary>The notice has room for no more.</summary>
    private const int MostItems = 4;

    /// <param name="values">Of the notice: "korb", "exp" and "items", such as "22x3,35x1".</param>
    /// <returns>Null when the server tells of no reward, or of one that cannot be read.</returns>
    public static QuestReward? Read(Dictionary<string, string> values)
    {
        List<(int, int)> items = [];
        foreach (string entry in values.GetValueOrDefault("items", "").Split(',', StringSplitOptions.RemoveEmptyEntries).Take(MostItems))
        {
            if (entry.Split('x') is not [var icon, var count] || NumberOf(icon) is not { } picture || NumberOf(count) is not { } many)
            {
                return null;
            }
            items.Add((picture, many));
        }
        int korb = NumberOf(values.GetValueOrDefault("korb")) ?? 0, exp = NumberOf(values.GetValueOrDefault("exp")) ?? 0;
        return korb > 0 || exp > 0 || items.Count > 0 ? new(korb, exp, items) : null;
    }

    private static int? NumberOf(string? text) => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out int number) ? number : null;
}
