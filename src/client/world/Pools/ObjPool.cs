namespace zq3d;

/// <summary>Things that several models share, by name, with a count of holds. It never destroys them. Main thread.</summary>
public sealed class ObjPool
{
    private static readonly ObjPool ms_instance = new();

    private readonly Dictionary<string, ResourceContainer> m_objects = [];

    public static ObjPool getCommonPool() => ms_instance;

    /// <summary>Takes a hold. When the name is known already, the first object stays.</summary>
    public ResourceContainer? register(string? name, object? obj, string refName)
    {
        if (obj is null || string.IsNullOrEmpty(name))
        {
            return null;
        }
        if (!m_objects.ContainsKey(name))
        {
            m_objects[name] = new(name, obj);
        }
        return getResource(name, refName);
    }

    /// <summary>Takes a hold.</summary>
    public ResourceContainer? getResource(string name, string refName)
    {
        ResourceContainer? container = m_objects.GetValueOrDefault(name);
        container?.incRefCounter(refName);
        return container;
    }

    /// <returns>True when the entry is gone: this was the last hold.</returns>
    public bool release(string name, string refName) => !m_objects.TryGetValue(name, out ResourceContainer? container) || release(container, refName);

    /// <returns>True when the entry is gone: this was the last hold.</returns>
    public bool release(ResourceContainer container, string refName)
    {
        container.decRefCounter(refName);
        if (container.refCounter > 0)
        {
            return false;
        }
        Forget(container.name);
        return true;
    }

    /// <summary>Makes room for a new object of that name. Holders of the old one keep their container.</summary>
    public void Forget(string name) => m_objects.Remove(name);

    public void destroy() => m_objects.Clear();

    /// <summary>One shared thing and those who hold it.</summary>
    public sealed class ResourceContainer(string name, object obj)
    {
        private readonly List<string> m_refNameMap = [];

        public string name { get; } = name;

        public object obj { get; } = obj;

        public int refCounter { get; private set; }

        public void incRefCounter(string refName)
        {
            m_refNameMap.Add(refName);
            refCounter++;
        }

        /// <summary>Counts even when the name held nothing.</summary>
        public void decRefCounter(string refName)
        {
            m_refNameMap.Remove(refName);
            refCounter = Math.Max(0, refCounter - 1);
        }
    }
}
