namespace Server;

/// <summary>A vendor. The offers may change while the world runs; what a player was told before then does not hold any more.</summary>
public sealed class Shop(int id, ShopMoney money, Offer[] offers)
{
    /// <summary>The coins that a medal trader takes.</summary>
    private const int Medal = 2801;

    public int Id => id;

    public ShopMoney Money => money;

    public List<Offer> Offers { get; } = [.. offers];

    public Goods Cost(long amount) => money switch
    {
        ShopMoney.Medals => Goods.Of(Catalogue.Find(Medal), (int)Math.Min(amount, int.MaxValue)),
        ShopMoney.FreeKorb => new() { FreeKorb = amount },
        ShopMoney.PaidKorb => new() { PaidKorb = amount },
        ShopMoney.Kx => new(Kx: amount),
        _ => new(Korb: amount),
    };
}
