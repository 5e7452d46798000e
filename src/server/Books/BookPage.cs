namespace Server;

/// <summary>A page of an adventure book: a row of "book/pages.csv".</summary>
/// <param name="Id">BBBCCPP00: the book, the chapter and the page.</param>
/// <param name="Icon">The number of the client's picture of what it is about.</param>
/// <param name="Levels">The lowest and the highest that it suits.</param>
/// <param name="Classes">Bits of those that can take the reward.</param>
/// <param name="Proofs">What completes it.</param>
public sealed record BookPage(int Id, int Icon, Words Title, Words Story, Words Hint, int[] Levels, bool IsForParties, int Classes, Deed[] Proofs, Goods Reward)
    : IEntry<BookPage, int>
{
    // Kinds of texts
    private const int StoryText = 0, HintText = 1, TitleText = 2;

    public static IReadOnlyList<BookPage> All { get; } = Table.Read("book/pages", static row => new BookPage(
        row.Number("id"),
        row.Number("icon"),
        row.Words("title"),
        row.Words("story"),
        row.Words("hint"),
        row.Numbers("levels"),
        row.Flag("party"),
        row.Numbers("classes") is { Length: > 0 } classes ? classes.Sum(static one => 1 << one) : ItemKind.AllClasses,
        Deed.Read(row, "proofs"),
        Goods.Read(row, "items") with { Korb = row.Number("korb") }));

    /// <exception cref="BadFieldException">There is no such page.</exception>
    public static BookPage Find(int id) => All.FirstOrDefault(page => page.Id == id) ?? throw Fields.Bad("page");

    /// <summary>For the file that the client reads with each zone.</summary>
    public static void WriteTexts(MessageWriter to) => to
        .Number("count", 3 * All.Count)
        .Each("page", All, static (entry, page) => entry
            .Number("page", page.Id).Byte("kind", StoryText).Text16("story", page.Story)
            .Number("page", page.Id).Byte("kind", HintText).Text16("hint", page.HintIn(entry.Language))
            .Number("page", page.Id).Byte("kind", TitleText).Text16("title", page.Title));

    /// <returns>A bit for each proof.</returns>
    public int DoneBy(Character character) => Proofs.Index().Sum(proof => proof.Item.IsDoneBy(character) ? 1 << proof.Index : 0);

    /// <summary>Stands before the reward in the hint. The client cuts the text there, so it is no text to improve.</summary>
    private static string RewardMark(string language) => language switch { "ja" => "報酬詳細", "zh-tw" => "報酬詳情", _ => "Reward Detail" };

    private string HintIn(string language) => $"{Hint.In(language)}\n{RewardMark(language)}@n{Reward.Korb:#,0} {Goods.MoneyName.In(language)}"
        + string.Concat(Reward.Items.Select(item => $"@n{item.Kind.Name.In(language)} ×{item.Count}"));
}
