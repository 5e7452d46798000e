namespace zq3d;

/// <summary>Stands for one object of the game in the engine's scene. The <see cref="EngineLink"/> calls its hooks.</summary>
public class IEngineLinker
{
    /// <summary>The game's object.</summary>
    public object? key;

    public IEngineLinker? parent;

    /// <summary>It was updated out of turn in this frame.</summary>
    public bool skipUpdate;

    private readonly List<IEngineLinker> m_children = [];
    private readonly Dictionary<string, CallWathcer> m_callWatchers = [];

    /// <summary>The same watchers; the registry walks them in every frame.</summary>
    internal CallWathcer[] Watchers { get; private set; } = [];

    /// <summary>Each after its own descendants.</summary>
    public IEngineLinker[] childrenAllPostOrder => [.. m_children.SelectMany(static child => child.childrenAllPostOrder.Append(child))];

    public virtual void onRegist()
    {
    }

    public virtual void onRemove()
    {
    }

    public virtual void onPreUpdate()
    {
    }

    public virtual void onUpdate()
    {
    }

    public virtual void onFirstCall(CallWathcer watcher)
    {
    }

    public virtual void onCallResume(CallWathcer watcher)
    {
    }

    public virtual void onCallSuspend(CallWathcer watcher)
    {
    }

    public virtual void recvMessage(MessageParam param, EngineLink.MessageCallback? callback)
    {
    }

    public void addChild(IEngineLinker child)
    {
        m_children.Add(child);
        child.parent = this;
    }

    public void removeChild(IEngineLinker child)
    {
        if (m_children.Remove(child))
        {
            child.parent = null;
        }
    }

    public void addCallWatcher(CallWathcer watcher)
    {
        m_callWatchers[watcher.name] = watcher;
        Watchers = [.. m_callWatchers.Values];
    }

    [Spare]
    public CallWathcer? findCallWathcer(string name) => m_callWatchers.GetValueOrDefault(name);

    [Spare]
    public void callWatch(string name) => callWatch(findCallWathcer(name) ?? throw new InvalidOperationException($"Nobody watches {name}."));

    /// <summary>The watched call has come in this frame.</summary>
    public void callWatch(CallWathcer watcher)
    {
        watcher.called = true;
        CallWathcer.State before = watcher.state;
        watcher.state = before == CallWathcer.State.None ? CallWathcer.State.FirstCall : CallWathcer.State.Call;
        if (before == CallWathcer.State.None)
        {
            onFirstCall(watcher);
        }
        else if (before == CallWathcer.State.NoCall)
        {
            onCallResume(watcher);
        }
    }
}
