using static Wire.ProtocolIds;

namespace Server;

/// <summary>How far the characters of an account are with the ads that pay. They come one after the other.</summary>
public sealed class WatchedAds
{
    private readonly Dictionary<RewardAd, Progress> _progress = [];

    /// <summary>As clients number it.</summary>
    private enum Progress
    {
        Later, Next, Watched, Paid = 8
    }

    /// <returns>False when it is not its turn.</returns>
    public bool Watch(RewardAd ad)
    {
        bool counts = Of(ad) == Progress.Next;
        _progress[ad] = counts ? Progress.Watched : Of(ad);
        return counts;
    }

    /// <returns>False when it was not watched, or paid already.</returns>
    public bool Pay(RewardAd ad, Character to)
    {
        bool pays = Of(ad) == Progress.Watched && ad.Give(to);
        _progress[ad] = pays ? Progress.Paid : Of(ad);
        return pays;
    }

    public void Tell(Player player) => player.Send(SV_REWARD_AD_STATUS_NOTIFY, Write);

    /// <summary>The table as the point store gets it.</summary>
    public void Write(MessageWriter to) => to.Block("ads", block =>
    {
        IGrouping<AdPay, RewardAd>[] kinds = [.. RewardAd.All.GroupBy(static ad => ad.Pays)];
        block
            .Flag32("sign at the store", RewardAd.All.Any(ad => Of(ad) == Progress.Next))
            .Number("kinds", kinds.Length)
            .Each("kinds", kinds, (list, kind) => list.Block("kind", fields => Write(fields, kind.Key, [.. kind])));
    });

    private void Write(MessageWriter to, AdPay pays, RewardAd[] ads) => to
        .Number("pays", (int)pays)
        .Number("watched", ads.Count(ad => Of(ad) >= Progress.Watched))
        .Number("paid", ads.Count(ad => Of(ad) == Progress.Paid))
        .Number("offered", ads.Length)
        .Number("state", (int)Progress.Next)
        .Byte("ads", ads.Length)
        .Each("ads", ads.Index(), (list, ad) => list.Block("ad", fields => fields
            .Number("number", ad.Index + 1)
            .Number("state", (int)Of(ad.Item))
            .TextZ("unit", ad.Item.Unit)
            .TextZ("transaction", ad.Item.Transaction)
            .TextZ("name", ad.Item.Name)
            .Long("amount", ad.Item.Amount)
            .TextZ("explanation", ad.Item.Explain)));

    private Progress Of(RewardAd ad) => _progress.TryGetValue(ad, out Progress progress) && progress != Progress.Later ? progress
        : RewardAd.All.First(next => next.Pays == ad.Pays && _progress.GetValueOrDefault(next) != Progress.Paid) == ad ? Progress.Next : Progress.Later;
}
