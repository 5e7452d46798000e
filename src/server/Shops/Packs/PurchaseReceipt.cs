namespace Server;

/// <summary>Something was paid in the shop for real money. Only receipts of the stand-in shop are known here, and they cost nothing.</summary>
public sealed class PurchaseReceipt : IWebRequest
{
    public string Path => "/purchase_receipt_api";

    public object Answer(Fields fields, LocalWorld world)
    {
        fields.OneOf("store", "google");
        fields.Number("app_id");
        fields.Text("region", 0, 32);
        fields.Language("locale");
        string product = fields.Text("product_code", 1), receipt = fields.Text("purchase_token", 1);
        if (world.Accounts.Find(fields.Hex("connect_session_id", 32)) is not { } account
            || Pack.All.FirstOrDefault(pack => pack.Id == product) is not { } pack
            || !receipt.StartsWith($"trial-{product}-", StringComparison.Ordinal))
        {
            return new { result = 0 };
        }
        lock (world.Gate)
        {
            Roster roster = world.RosterOf(account);
            AccountPoints points = roster.State<AccountPoints>();
            roster.State<SoldPacks>().Take(receipt, pack, points);
            return new
            {
                result = 1,
                list = new[]
                {
                    new
                    {
                        result = 1,
                        product_type_id = pack.Kind,
                        purchase_lock_time = pack.Lock,
                        buy_point = pack.IsKx ? points.Kx : points.PaidKorb,
                        no_charge_point = pack.IsKx ? 0 : points.Korb,
                    },
                },
            };
        }
    }
}
