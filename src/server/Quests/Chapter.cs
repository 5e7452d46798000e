namespace Server;

/// <summary>A chapter of the story: a row of "chapters.csv".</summary>
/// <param name="Eye">Where the road map looks from, over the model of the world map, and where it looks to, in degrees.</param>
public sealed record Chapter(int Id, Words Before, Words Name, int[] Eye, int[] Turn, Goods Reward)
{
    public static IReadOnlyList<Chapter> All { get; } = Table.Read("chapters", static row => new Chapter(row.Number("id"), row.Words("before"),
        row.Words("name"), row.Numbers("eye"), row.Numbers("turn"),
        new Goods(row.Number("korb"), row.Number("kx")) { Items = [(Catalogue.Find(row.Number("item")), row.Number("count"))] }));

    public IEnumerable<Quest> Quests => Quest.All.Where(quest => quest.Chapter == Id);
}
