/*
 * Empties containers and takes them out of the pool. addDeleteLink lets only normal containers
 * without holds into m_deleteResources; proceed ages these and releases them after their stay,
 * while fastRelease and fastAllRelease act at once and on other pool types too.
 * releaseResourceContainer frees only the content and its names, so whoever calls it here also
 * removes the container from both tables, after a loop by way of ForgetReleased.
 */
namespace yxMobile;

/// <summary>Frees containers that nobody holds: normal ones by themselves, the others when told.</summary>
public sealed partial class ResPool
{
    /// <summary>Seconds that a normal container stays after its last hold.</summary>
    private const float Stay = 5;

    private readonly Dictionary<string, ResourceContainer> m_deleteResources = [];
    private readonly List<string> m_deleteContainerNameList = [];

    /// <summary>Once a frame.</summary>
    public void proceed(float oneFrameSpeed)
    {
        foreach (ResourceContainer container in m_deleteResources.Values)
        {
            container.addDelElapsedTime(PassTime.Seconds);
            // A frame adds at most 1, so one long stall cannot use up the 5 seconds.
            if (container.delElapsedTime > Stay)
            {
                releaseResourceContainer(container);
                m_deleteContainerNameList.Add(container.name);
            }
        }
        ForgetReleased();
    }

    public void addDeleteLink(ResourceContainer container)
    {
        // A container that is no longer the one registered under its name is not queued.
        if (container is { poolType: PoolType.NORMAL, refCounter: 0 } && m_resources.GetValueOrDefault(container.name) == container)
        {
            m_deleteResources.TryAdd(container.name, container);
        }
    }

    public void removeDeleteLink(ResourceContainer container)
    {
        if (m_deleteResources.GetValueOrDefault(container.name) == container)
        {
            m_deleteResources.Remove(container.name);
        }
    }

    /// <summary>Frees what is in a container. The container itself stays.</summary>
    public void releaseResourceContainer(ResourceContainer container)
    {
        foreach (EngineObject thing in container.getLoadedAssets() ?? [])
        {
            string name = getNameOnly(thing.Name);
            // The name may by now belong to another container, whose entry must stay. This runs
            // before container.release(), while the things can still be listed.
            if (m_allResourceNameMap.GetValueOrDefault(name) == container)
            {
                m_allResourceNameMap.Remove(name);
            }
        }
        container.release();
    }

    /// <summary>At once, if nobody holds it.</summary>
    public void fastRelease(string name)
    {
        if (m_resources.TryGetValue(name, out ResourceContainer? container) && container.refCounter == 0)
        {
            releaseResourceContainer(container);
            m_deleteResources.Remove(name);
            m_resources.Remove(name);
        }
    }

    /// <param name="force">Also what is in use.</param>
    public void fastAllRelease(PoolType poolType, bool force)
    {
        foreach (ResourceContainer container in m_resources.Values)
        {
            // With force a container in use loses its content too; without it a single hold keeps
            // it.
            if (container.poolType == poolType && (force || container.refCounter == 0))
            {
                releaseResourceContainer(container);
                m_deleteContainerNameList.Add(container.name);
            }
        }
        ForgetReleased();
    }

    /// <summary>Releases what only the last zone needed.</summary>
    public void cleanup() => fastAllRelease(PoolType.NORMAL, true);

    private void ForgetReleased()
    {
        // Runs after the loops, because they walk through the very tables that are changed here.
        foreach (string name in m_deleteContainerNameList)
        {
            m_deleteResources.Remove(name);
            m_resources.Remove(name);
        }
        m_deleteContainerNameList.Clear();
    }
}
