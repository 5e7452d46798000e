namespace yxMobile;

/// <summary>Mighty enemies, events for all and sales, as the server announces them.</summary>
public sealed partial class GameDataSet
{
    public long m_bossExp, m_bossExpMax = 1;

    /// <summary>Seconds.</summary>
    public float m_bossAppearanceTimeLeft, m_defensiveWarTimeLeft01, m_defensiveWarTimeLeft02, m_saleShopTimer;
    public string m_saleShopURL = "";

    // The mighty enemy that comes, who calls for help against it, and whether the fight is the player's own
    public string m_bossAppearanceDialogMessage = "", m_bossAppearanceAppearanceMessage = "", m_bossAppearanceBossName = "";
    public int m_reqCoopCharaId;
    public bool m_bossBattleOwnerFlag;

    /// <summary>Of an event for all.</summary>
    public string m_defensiveWarMessage = "", m_defensiveWarDialogMessage = "";

    public int getOrvAdvEventType() => m_orvAdvEventType;

    public void setOrvAdvEventType(int type) => m_orvAdvEventType = type;

    public int getOrvChallengeEventType() => m_orvChallengeEventType;

    public void setOrvChallengeEventType(int type) => m_orvChallengeEventType = type;
}
