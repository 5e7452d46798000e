using static Wire.ProtocolIds;

namespace Server;

/// <summary>All vendors of the world, from "content/server/shops.csv".</summary>
public sealed class Shops : IFeature
{
    /// <summary>The vendor whose goods every client has at hand: it sells from within other windows.</summary>
    private const int AccountShop = 1000001;

    private readonly Dictionary<int, Shop> _all = Table.Read("shops", static row =>
        new Shop(row.Number("id"), row.Choice<ShopMoney>("money"), [.. row.List("goods").Select(text => Offer.Read(row, text))]))
        .ToDictionary(static shop => shop.Id);

    /// <exception cref="BadFieldException">There is no such shop.</exception>
    public Shop Find(int id) => _all.GetValueOrDefault(id) ?? throw Fields.Bad("shop");

    public void Entered(Character character)
    {
        Shop shop = Find(AccountShop);
        character.State<ToldPrices>().Tell(shop);
        character.Player?.Send(SV_VENDOR_PAYITEM_DATA_NOTIFY, to => GoodsList.WriteAccountGoods(to, shop));
    }
}
