namespace yxMobile;

/// <summary>The shared objects of the client by their keys in <see cref="INSTANCEID"/>. Only the start-up fills it. Main thread.</summary>
public sealed class InstanceManager
{
    private readonly Dictionary<string, object?> m_instances = [];

    /// <summary>One for the whole process; a restart of the game replaces its objects, never itself.</summary>
    public static InstanceManager Instance { get; } = new();

    /// <summary>The start-up has registered every service, and none was taken out since.</summary>
    public bool IsComplete { get; set; }

    public static InstanceManager getInstance() => Instance;

    /// <returns>Null when the key is not there.</returns>
    public object? getInstance(string instanceName) => m_instances.GetValueOrDefault(instanceName);

    /// <summary>Throws when the object is there but of another type.</summary>
    public T? getInstance<T>(string instanceName) where T : class => (T?)getInstance(instanceName);

    public void setInstance(object? obj, string instanceName)
    {
        m_instances[instanceName] = obj;
        IsComplete &= obj is not null;
    }
}
