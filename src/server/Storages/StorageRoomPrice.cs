namespace Server;

/// <summary>The player asks what more room in a storage costs.</summary>
public abstract class StorageRoomPrice<TStorage>(int id, int answerId) : IGameRequest where TStorage : Storage, new()
{
    public const int MostSlots = 100, AddedSlots = 10, Korb = 100;

    public int Id => id;

    public void Answer(ref MessageFields fields, Player player)
    {
        fields.Number("person");
        player.Send(answerId, to => to
            .Short("slots", player.Roster.State<TStorage>().Bag.Capacity)
            .Short("most slots", MostSlots)
            .Long("price in kx", 0)
            .Long("price in korb", Korb)
            .Short("added slots", AddedSlots));
    }
}
