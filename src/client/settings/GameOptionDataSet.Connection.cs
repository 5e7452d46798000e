/*
 * Every method hands over to NotBuilt.Yet, the getters with the type they return; no option is
 * read or stored here, and the setters' arguments go unused.
 */
namespace yxMobile;

/// <summary>What is remembered of the connection.</summary>
public sealed partial class GameOptionDataSet
{
    public string getLastGameUid() => NotBuilt.Yet<string>();

    public void setLastGameUid(string gameUid) => NotBuilt.Yet();

    public bool isConnectionType() => NotBuilt.Yet<bool>();

    public void setConnectionType(bool type) => NotBuilt.Yet();

    /// <summary>Milliseconds; 0 for never.</summary>
    public long isHttpChangeTime() => NotBuilt.Yet<long>();

    public void setHttpChangeTime(long time) => NotBuilt.Yet();
}
