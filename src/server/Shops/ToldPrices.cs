namespace Server;

/// <summary>What a character was told that things cost. Nobody pays another price than that.</summary>
[NotKept]
public sealed class ToldPrices
{
    private readonly Dictionary<int, Offer[]> _byShop = [];

    public void Tell(Shop shop) => _byShop[shop.Id] = [.. shop.Offers];

    /// <returns>Null when the offer is gone, or another one by now.</returns>
    public Offer? Find(Shop shop, int itemKind) =>
        _byShop.GetValueOrDefault(shop.Id)?.FirstOrDefault(offer => offer.Kind.Id == itemKind && shop.Offers.Contains(offer));
}
