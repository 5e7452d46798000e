using System.Text.Json;

namespace Server;

/// <summary>
/// Ads on the way into a zone. Each arrival announces the one of the next; it is shown only after the player has asked for ads. One is of the
/// house, the next of an ad network, and so on.
/// </summary>
public sealed class MapAds
{
    private const int Seconds = 5;

    private int _announced;

    /// <summary>Seconds since 1970; 0 for never.</summary>
    public long LastShown { get; set; }

    public bool AreWanted { get; set; }

    /// <summary>Tells the client of the next one, and that it may show what it has loaded.</summary>
    public void Announce(MessageWriter to, Character me)
    {
        bool isOfHouse = _announced++ % 2 == 0;
        to
            .Flag("sign at the store", false)
            .Text("unit", isOfHouse ? "house" : "interstitial")
            .Text("transaction", $"map-{_announced}")
            .Long("last ad on the map", LastShown)
            .Number("seconds between two", Seconds)
            .Number("pays", (int)(isOfHouse ? AdPay.HouseOnMap : AdPay.OnMap))
            .Text("video", isOfHouse ? "lanterns" : "")
            .Text("what it shows", isOfHouse ? JsonSerializer.Serialize(HouseAd.Describe(me.Zone.World, to.Language)) : "")
            .Flag("shows now", AreWanted)
            .Byte("network", 0);
    }
}
