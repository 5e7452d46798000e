namespace yxMobile;

/// <summary>Mighty enemies, events for all and sales, as the server announces them.</summary>
public sealed partial class GameDataSet
{
    // Which events run, as the portal numbers them
    private int m_orvAdvEventType, m_orvChallengeEventType;

    /// <summary>The page of a sale; empty without one.</summary>
    public string m_saleShopURL { get; private set; } = "";

    /// <summary>What the player reads of a mighty enemy that comes, and of an event for all.</summary>
    public string m_bossAppearanceAppearanceMessage { get; private set; } = "";
    public string m_defensiveWarMessage { get; private set; } = "";

    public void setSaleShopURL(string url) => m_saleShopURL = url;

    public void setBossAppearanceMessage(string message) => m_bossAppearanceAppearanceMessage = message;

    public void setDefensiveWarMessage(string message) => m_defensiveWarMessage = message;

    public int getOrvAdvEventType() => m_orvAdvEventType;

    public void setOrvAdvEventType(int type) => m_orvAdvEventType = type;

    public int getOrvChallengeEventType() => m_orvChallengeEventType;

    public void setOrvChallengeEventType(int type) => m_orvChallengeEventType = type;
}
