namespace Server;

/// <summary>With what all reports about an ad begin.</summary>
internal readonly record struct AdReport(AdPay Pays, string Transaction)
{
    /// <summary>The result that clients take as a success.</summary>
    public const int Good = 1;

    private const int LongestId = 512;

    /// <summary>Null for ads on the map, and for what nobody offered.</summary>
    public RewardAd? Ad
    {
        get
        {
            (AdPay pays, string transaction) = this;
            return RewardAd.All.FirstOrDefault(ad => ad.Pays == pays && ad.Transaction == transaction);
        }
    }

    public static AdReport Read(ref MessageFields fields)
    {
        var report = new AdReport((AdPay)fields.Number("pays", (int)AdPay.OnMap, (int)AdPay.HouseOnMap), fields.Text("transaction"));
        fields.Text("name at the network", 0, LongestId);
        return report;
    }

    /// <summary>With what they end.</summary>
    public static void ReadOrder(ref MessageFields fields)
    {
        fields.Flag("had to wait");
        fields.Byte("place among the reports");
    }
}
