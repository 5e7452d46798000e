namespace yxMobile;

/// <summary>What the portal tells of, friends or guilds, up to a limit that the server sets.</summary>
public abstract class LimitedList<T> where T : class
{
    protected List<T> Entries { get; } = [];

    protected int Limit { get; private set; }

    /// <summary>Empties it and sets the limit.</summary>
    public void setup(int limitSize)
    {
        Entries.Clear();
        Limit = limitSize;
    }

    public void cleanup() => setup(0);

    /// <returns>False when it is full.</returns>
    public virtual bool addList(T data)
    {
        bool hasRoom = Entries.Count < Limit;
        if (hasRoom)
        {
            Entries.Add(data);
        }
        return hasRoom;
    }

    public int getListSize() => Entries.Count;

    public T? getDataFromIndex(int index) => Entries.ElementAtOrDefault(index);
}
