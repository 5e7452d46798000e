namespace yxMobile;

/// <summary>What else the portal tells when the player signs in.</summary>
public sealed partial class GameDataSet
{
    /// <summary>The front server of this run. It stays, whatever the portal answers later.</summary>
    public static string m_LastGameServerURI = "";
}
