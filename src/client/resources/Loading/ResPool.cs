namespace yxMobile;

/// <summary>
/// Keeps what was taken out of loaded resources, so that all who need a thing share one copy. Things are found by their short names, over
/// all containers. Main thread.
/// </summary>
public sealed partial class ResPool
{
    private static ResPool? s_common;

    private readonly Dictionary<string, ResourceContainer> m_resources = [];

    /// <summary>Short names of things. Of several things with one name the first counts.</summary>
    private readonly Dictionary<string, ResourceContainer> m_allResourceNameMap = [];

    public enum PoolType
    {
        UNKNOWN = -1, NORMAL = 0, GAME_MAIN = 1, ALWAYS = 2
    }

    public static ResPool getCommonPool() => s_common ??= new();

    /// <summary>Without the folders.</summary>
    public static string getNameOnly(string name) => name[(name.LastIndexOf('/') + 1)..];

    [Spare]
    public string getResourceNameFromIndex(int index) => m_allResourceNameMap.Keys.ElementAtOrDefault(index) ?? "";

    [Spare]
    public ResourceContainer? getResourceContainerFromIndex(int index) => m_resources.Values.ElementAtOrDefault(index);

    /// <param name="name">A short name.</param>
    public bool isExistsResource(string name) => m_allResourceNameMap.ContainsKey(name);

    /// <summary>There is a container of this name.</summary>
    public bool isExistsResourceContiner(string name) => m_resources.ContainsKey(name);

    /// <summary>Takes a hold, also when the container has no such thing in it.</summary>
    public EngineObject? getResource(string name, string refName) => getResourceToResourceContainer(name, refName)?.findObject(name, "ResPool.getResource");

    /// <summary>Who has a thing of that name, with a hold; else the built-in thing in a new container.</summary>
    public ResourceContainer? getResourceToResourceContainer(string name, string refName)
    {
        if (!m_allResourceNameMap.TryGetValue(getNameOnly(name), out ResourceContainer? container))
        {
            return autoRegistResourceContainer(name, PoolType.NORMAL, refName);
        }
        container.incRefCounter(refName);
        return container;
    }

    /// <param name="name">That of the container.</param>
    public ResourceContainer? getResourceContiner(string name, string refName) => autoRegistResourceContainer(name, PoolType.NORMAL, refName);

    /// <returns>False when nothing has that name.</returns>
    [Spare]
    public bool addRefCounter(string name, string refName)
    {
        bool known = m_allResourceNameMap.TryGetValue(getNameOnly(name), out ResourceContainer? container);
        container?.incRefCounter(refName);
        return known;
    }

    /// <returns>False when nothing has that name.</returns>
    public bool releaseResource(string name, string refName)
    {
        bool known = m_allResourceNameMap.TryGetValue(getNameOnly(name), out ResourceContainer? container);
        container?.decRefCounter(refName);
        return known;
    }

    public ResourceContainer? autoRegistResourceContainer(string name, PoolType poolType, string refName) => registResourceContainer(name, poolType, refName);

    /// <summary>Fetches the built-in thing of that name, unless there is a container.</summary>
    public ResourceContainer? registResourceContainer(string name, PoolType poolType, string refName)
    {
        if (!m_resources.TryGetValue(name, out ResourceContainer? container))
        {
            container = new(this, name, poolType);
            if (!container.loadFromStreamingAssets(name))
            {
                return null;
            }
            Register(container);
        }
        container.incRefCounter(refName);
        return container;
    }

    /// <summary>Takes what is in the load, unless there is a container.</summary>
    public ResourceContainer registResourceContainer(string name, IDownloadResource? dlRes, PoolType poolType, string refName)
    {
        if (!m_resources.TryGetValue(name, out ResourceContainer? container))
        {
            container = new(this, name, poolType);
            container.setDownloadResource(dlRes);
            Register(container);
        }
        container.incRefCounter(refName);
        return container;
    }

    private void Register(ResourceContainer container)
    {
        foreach (EngineObject thing in container.getLoadedAssets() ?? [])
        {
            m_allResourceNameMap.TryAdd(getNameOnly(thing.Name), container);
        }
        m_resources[container.name] = container;
    }
}
