namespace Server;

/// <summary>The client wants to see what lies in a storage.</summary>
public abstract class StorageListRequest<TStorage>(int id, int answerId) : IGameRequest where TStorage : Storage, new()
{
    private const int ListAnswer = 1, MostIds = 1000;

    public int Id => id;

    public void Answer(ref MessageFields fields, Player player)
    {
        int request = fields.Number("request");
        fields.Number("what of it", 1, 2);
        fields.Flag("needs all");
        fields.Flag("opens");
        fields.Skip("items", sizeof(long) * fields.Short("count", MostIds));
        fields.Number("person");
        TStorage storage = player.Roster.State<TStorage>();
        player.Send(answerId, to => to
            .Number("unused", 0)
            .Number("unused", 0)
            .Byte("result", (int)StorageResult.Done)
            .Text16("unused", "")
            .Byte("about", ListAnswer)
            .Block("rules", rules => WriteRules(rules, storage)));
        storage.Bag.TellAll(player, request);
    }

    protected virtual void WriteRules(MessageWriter to, TStorage storage)
    {
    }
}
