namespace mainMode;

/// <summary>What it costs to get up on the spot.</summary>
public sealed partial class ModeGameMain
{
    private readonly List<RevivePointData> m_revivePointData = [];

    /// <summary>How the payment went: it finished, or failed.</summary>
    public const int NETWORK_STATUS_FINSH = 2, NETWORK_STATUS_ERROR = -1;
    public int m_networkStatus;

    /// <summary>The server's words for the offer.</summary>
    public string m_revivePointMessage = "";

    public void resetRevivePointData()
    {
        m_revivePointData.Clear();
        m_revivePointMessage = "";
    }

    /// <param name="hprate">Percent of the life that comes back.</param>
    public void addRevivePointData(int level, long price, int hprate, int mprate) => m_revivePointData.Add(new(level, price, hprate, mprate));

    /// <returns>0 when there is no offer for the character's level.</returns>
    public long getPayRevivePoint() => MyPrice?.m_price ?? 0;

    /// <returns>Null when there is no offer for the character's level.</returns>
    public string? getPayRevivePointMessage()
    {
        if (MyPrice is not { } price)
        {
            return null;
        }
        string name = Game.getAccountPointName();
        string text = Texts.MES_INDEX_SP_30314.Replace("<POINT_NAME>", name)
            .Replace("<TOTAL_POINT>", Game.m_myStatus.GetAccountPoint().ToString());
        return $"{text}@n@n{m_revivePointMessage}".Replace("<hprate>", price.m_hprate.ToString()).Replace("<mprate>", price.m_mprate.ToString())
            .Replace("<price>", $"{name} {price.m_price}").Replace("<level>", price.m_level.ToString());
    }

    private RevivePointData? MyPrice => m_revivePointData.Find(p => p.m_level == Game.m_myStatus.GetLevel());

    private sealed record RevivePointData(int m_level, long m_price, int m_hprate, int m_mprate);
}
