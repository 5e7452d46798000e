namespace Server;

/// <summary>An ad that the player can watch once: a row of "ads.csv".</summary>
/// <param name="Amount">Of money, or the number of an effect.</param>
/// <param name="Unit">What the ad network is asked for.</param>
public sealed record RewardAd(AdPay Pays, int Amount, string Unit, Words Name, Words Explain) : IEntry<RewardAd, string>
{
    public static IReadOnlyList<RewardAd> All { get; } = Table.Read("ads", static row =>
        new RewardAd(row.Choice<AdPay>("pays"), row.Number("amount"), row.Text("unit"), row.Words("name"), row.Words("explain")));

    /// <summary>Names one watching in the client's requests.</summary>
    public string Transaction => $"{Pays}-{Amount}";

    string IEntry<RewardAd, string>.Id => Transaction;

    /// <returns>False when the bank cannot hold it.</returns>
    public bool Give(Character me)
    {
        if (Pays != AdPay.Meal)
        {
            return me.Belongings.Grant(Pays == AdPay.Kx ? new(Kx: Amount) : new() { BankedKorb = Amount });
        }
        me.State<Buffs>().Add(me, Skill.All.First(skill => skill.Id == Amount), me);
        return true;
    }
}
