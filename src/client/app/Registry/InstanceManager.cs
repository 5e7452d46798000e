namespace yxMobile;

/// <summary>The shared objects of the client by their keys in <see cref="INSTANCEID"/>. Only the start-up fills it. Main thread.</summary>
public sealed class InstanceManager
{
    private readonly Dictionary<string, Slot> m_slots = [];

    /// <summary>One for the whole process; a restart of the game replaces its objects, never itself.</summary>
    public static InstanceManager Instance { get; } = new();

    /// <summary>The start-up has registered every service, and none was taken out since.</summary>
    public bool IsComplete { get; set; }

    public static InstanceManager getInstance() => Instance;

    /// <returns>Null when the key is not there.</returns>
    public object? getInstance(string instanceName) => SlotOf(instanceName).Object;

    /// <summary>Throws when the object is there but of another type.</summary>
    public T? getInstance<T>(string instanceName) where T : class => (T?)getInstance(instanceName);

    public void setInstance(object? obj, string instanceName)
    {
        SlotOf(instanceName).Object = obj;
        IsComplete &= obj is not null;
    }

    /// <summary>Where the object of a key is, for those who ask often. The slot stays for good; its object is replaced by a restart.</summary>
    internal Slot SlotOf(string instanceName)
    {
        if (!m_slots.TryGetValue(instanceName, out Slot? slot))
        {
            m_slots[instanceName] = slot = new();
        }
        return slot;
    }

    internal sealed class Slot
    {
        public object? Object { get; set; }
    }
}
