namespace Server;

/// <summary>The player moves things between the bag and a storage: all that are named, or none.</summary>
public abstract class StorageMoveRequest<TStorage>(int id, int answerId) : IGameRequest where TStorage : Storage, new()
{
    private const int Accepted = 2, Finished = 3, MostItems = 10;

    public int Id => id;

    public void Answer(ref MessageFields fields, Player player)
    {
        fields.Number("request");
        fields.Number("session of the list");
        int count = fields.Short("count", MostItems);
        bool storesThem = fields.Flag("into the storage");
        List<(long Id, int Count)> wanted = [];
        for (; count > 0; count--)
        {
            wanted.Add((fields.Long("item"), fields.Short("pieces")));
        }

        fields.Number("person");
        Tell(player, Accepted, StorageResult.Done);
        Tell(player, Finished, Move(player.Here, wanted, storesThem));
    }

    private static StorageResult Move(Character me, List<(long Id, int Count)> wanted, bool storesThem)
    {
        TStorage storage = me.Roster.State<TStorage>();
        (Bag from, Bag to) = storesThem ? (me.Bag, storage.Bag) : (storage.Bag, me.Bag);
        (Item? Item, int Count)[] pieces = [.. wanted.Select(one => (from.All.FirstOrDefault(item => item.Id == one.Id), one.Count))];
        if (pieces.Length == 0 || pieces.Any(static piece => piece.Item is null))
        {
            return StorageResult.Failed;
        }

        if (pieces.Any(static piece => piece.Item!.IsWorn))
        {
            return StorageResult.Worn;
        }

        if (storesThem && pieces.Select(piece => storage.Refusal(piece.Item!.Kind)).FirstOrDefault(static answer => answer != StorageResult.Done)
            is var refusal and not 0)
        {
            return refusal;
        }

        Goods fee = storage.Price(storesThem ? pieces.Sum(piece => storage.FeeFor(piece.Item!.Kind) * piece.Count) : 0);
        return !me.Belongings.Holds(fee) ? StorageResult.TooLittleMoney
            : me.Belongings.Move(from, to, [.. pieces.Select(static piece => (piece.Item!, piece.Count))], fee) ? StorageResult.Done
            : StorageResult.Failed;
    }

    private void Tell(Player player, int about, StorageResult result) => player.Send(answerId, to => to
        .Number("unused", 0)
        .Number("unused", 0)
        .Byte("result", (int)result)
        .Text16("unused", "")
        .Byte("about", about)
        .Block("unused", static _ => { }));
}
