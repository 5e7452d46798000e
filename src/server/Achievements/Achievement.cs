namespace Server;

/// <summary>A goal with a reward: a row of "achievements.csv".</summary>
/// <param name="Category">The client's tab.</param>
/// <param name="Points">Of gachas, as a reward.</param>
public sealed record Achievement(int Id, int Category, Words Title, Words About, Words Hint, Deed Deed, Goods Reward, int Points)
    : IEntry<Achievement, int>
{
    private static readonly string[] s_categories = ["first", "daily", "event"];

    public static IReadOnlyList<Achievement> All { get; } = Table.Read("achievements", static row => new Achievement(
        row.Number("id"),
        Array.IndexOf(s_categories, row.Text("category")) is >= 0 and var category ? category : throw row.Bad("category", "is none"),
        row.Words("title"),
        row.Words("about"),
        row.Words("hint"),
        Deed.Read(row, "deed") is [var deed] ? deed : throw row.Bad("deed", "must be one"),
        Goods.Read(row, "items") with { Kx = row.Number("kx") },
        row.Number("points")));

    /// <summary>It begins anew with every day of the world.</summary>
    public bool IsDaily => Category == Array.IndexOf(s_categories, "daily");

    /// <exception cref="BadFieldException">There is no such achievement.</exception>
    public static Achievement Find(int id) => All.FirstOrDefault(one => one.Id == id) ?? throw Fields.Bad("achievement");
}
