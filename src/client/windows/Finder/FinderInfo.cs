namespace yxMobile;

/// <summary>A challenge that a party can be found for.</summary>
public sealed class FinderInfo
{
    /// <summary>-1 for none.</summary>
    public int id = -1;
    public int level;
    public int mapid;
    public string name = "", message = "";

    /// <summary>The player has mastered it.</summary>
    public bool cleared;

    /// <summary>Offered now.</summary>
    public bool available;

    public void setInfo(int id, string name, int level, int mapid, string message, bool available, bool cleared) =>
        (this.id, this.name, this.level, this.mapid, this.message, this.available, this.cleared) = (id, name, level, mapid, message, available, cleared);

    public void setInfo(FinderInfo other) => setInfo(other.id, other.name, other.level, other.mapid, other.message, other.available, other.cleared);
}
