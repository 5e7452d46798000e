namespace zq3d;

/// <summary>Pairs objects of the game with the linkers that show them, and hides what was not drawn. Main thread.</summary>
public sealed partial class EngineLink
{
    private static readonly MessageParam m_mp = new(0);
    private static EngineLink m_inst = new();

    /// <summary>Runs once, after the main camera has drawn.</summary>
    public readonly List<DelegateDraw> OnPostRenderQueue = [];

    private readonly Dictionary<object, IEngineLinker> m_objList = new(ReferenceEqualityComparer.Instance);

    /// <summary>What the passes of a frame walk, so that hooks may register and remove.</summary>
    private readonly List<IEngineLinker> _pass = [];

    private bool _passIsOld;

    public delegate void MessageCallback(MessageParam param);

    public delegate void DelegateDraw();

    public static EngineLink getCommon() => m_inst;

    /// <summary>The one message that all share, emptied: fill it and send it before anybody makes another.</summary>
    public static MessageParam createMessageParam(int id)
    {
        m_mp.messageID = id;
        m_mp.Clear();
        return m_mp;
    }

    /// <exception cref="InvalidOperationException">The key is registered already, or the parent is not.</exception>
    public void regist(IEngineLinker obj, object key, object? parent_key = null)
    {
        if (contains(key))
        {
            throw new InvalidOperationException("The object has a linker already.");
        }
        obj.key = key;
        if (parent_key is not null)
        {
            (find(parent_key) ?? throw new InvalidOperationException("The parent has no linker.")).addChild(obj);
        }
        obj.onRegist();
        m_objList.Add(key, obj);
        _passIsOld = true;
    }

    /// <summary>With all its descendants, the deepest first.</summary>
    public void remove(object? key)
    {
        if (find(key) is not { } linker)
        {
            return;
        }
        _passIsOld = true;
        foreach (IEngineLinker below in linker.childrenAllPostOrder)
        {
            below.onRemove();
            m_objList.Remove(below.key!);
        }
        linker.onRemove();
        linker.parent?.removeChild(linker);
        if (!m_objList.Remove(key!))
        {
            throw new InvalidOperationException("The linker was removed while it was being removed.");
        }
    }

    public void remove(IEngineLinker obj) => remove(obj.key);

    public IEngineLinker? find(object? key) => key is null ? null : m_objList.GetValueOrDefault(key);

    public bool contains(object? key) => find(key) is not null;

    /// <summary>Before the game's logic of a frame.</summary>
    public void preUpdateAll()
    {
        foreach (IEngineLinker linker in Pass())
        {
            if (!_passIsOld || contains(linker.key))
            {
                linker.onPreUpdate();
            }
        }
    }

    /// <summary>After the game's logic of a frame, before its drawing.</summary>
    public void updateAll()
    {
        foreach (IEngineLinker linker in Pass())
        {
            if (_passIsOld && !contains(linker.key))
            {
                continue;
            }
            if (!linker.skipUpdate)
            {
                linker.onUpdate();
            }
            linker.skipUpdate = false;
            foreach (CallWathcer watcher in linker.Watchers)
            {
                if (!watcher.called)
                {
                    Missed(linker, watcher);
                }
                watcher.called = false;
            }
        }
    }

    /// <summary>Now, in place of this frame's turn.</summary>
    [Spare]
    public void update(object? key)
    {
        if (find(key) is { } linker)
        {
            update(linker);
        }
    }

    [Spare]
    public void update(IEngineLinker obj)
    {
        obj.onUpdate();
        obj.skipUpdate = true;
    }

    /// <param name="func">Runs before this returns, for commands that answer.</param>
    public void sendMessage(object? sender_key, MessageParam param, MessageCallback? func = null) => find(sender_key)?.recvMessage(param, func);

    [Spare]
    public void callWatch(object? key, string function) => find(key)?.callWatch(function);

    public void onPostRender()
    {
        for (int i = 0; i < OnPostRenderQueue.Count; i++)
        {
            OnPostRenderQueue[i]();
        }
        OnPostRenderQueue.Clear();
    }

    /// <summary>Tells every linker that it is over, and puts an empty registry in the common one's place.</summary>
    [Spare]
    public void clear()
    {
        foreach (IEngineLinker linker in m_objList.Values.ToArray())
        {
            linker.onRemove();
        }
        m_inst = new();
    }

    private List<IEngineLinker> Pass()
    {
        if (_passIsOld)
        {
            _passIsOld = false;
            _pass.Clear();
            _pass.AddRange(m_objList.Values);
        }
        return _pass;
    }

    private static void Missed(IEngineLinker linker, CallWathcer watcher)
    {
        if (watcher.state is CallWathcer.State.FirstCall or CallWathcer.State.Call)
        {
            linker.onCallSuspend(watcher);
            watcher.state = CallWathcer.State.NoCall;
        }
        else if (linker is LinkModel { visible: true, engineObject: not null } model && watcher == model.DrawWatcher)
        {
            linker.onCallSuspend(watcher); // it was shown by other means, and nobody draws it
        }
    }
}
