namespace yxMobile;

/// <summary>What else the portal tells when the player signs in.</summary>
public sealed partial class GameDataSet
{
    /// <summary>The front server of this run. It stays, whatever the portal answers later.</summary>
    public static string m_LastGameServerURI = "";

    /// <summary>Where the game connects to.</summary>
    public string m_connectURL = "";

    /// <summary>Of the carrier of the player's phone.</summary>
    public string m_docomoUid = "";

    // Which events run, as the portal numbers them
    private int m_orvAdvEventType, m_orvChallengeEventType;

    /// <summary>The page that opens by itself, and how often in days.</summary>
    public string m_strPopupVersion = "", m_strPopupUpdateDate = "";
    public int m_iPopupInterval;
}
