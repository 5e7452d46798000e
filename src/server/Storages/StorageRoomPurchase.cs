namespace Server;

/// <summary>The player buys it.</summary>
public abstract class StorageRoomPurchase<TStorage>(int id, int answerId) : IGameRequest where TStorage : Storage, new()
{
    private const int Bought = 1, AtTheLimit = -1, TooLittleKorb = -3;

    public int Id => id;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        int added = fields.Number("added slots", StorageRoomPrice<TStorage>.AddedSlots, StorageRoomPrice<TStorage>.AddedSlots);
        fields.Number("pays in korb", 1, 1);
        fields.Number("person");
        Bag bag = player.Roster.State<TStorage>().Bag;
        int result = bag.Capacity >= StorageRoomPrice<TStorage>.MostSlots ? AtTheLimit
            : me.Belongings.Spend(new Goods(Korb: StorageRoomPrice<TStorage>.Korb)) ? Bought
            : TooLittleKorb;
        bag.Capacity += result == Bought ? added : 0;
        player.Send(answerId, to => to
            .Number("result", result)
            .Kx(me.Belongings.Points)
            .Purse(me.Belongings)
            .Short("slots", bag.Capacity));
    }
}
