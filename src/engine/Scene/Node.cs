namespace Engine;

/// <summary>An object of the scene. It is its own place in space, and everything else about it is in its components.</summary>
/// <remarks>
/// A node made by <see cref="Asleep"/> stays outside the scene, with all below it, until it gets a parent inside or
/// <see cref="EnterScene"/> is called: that is what templates are. Main thread only.
/// </remarks>
public sealed partial class Node : EngineObject
{
    private readonly List<Node> _children = [];
    private string _name;
    private string _tag = "Untagged";
    private int _layer;
    private bool _active = true;
    private bool _inScene;

    public Node(string name = "Node", Node? parent = null)
    {
        _name = name;
        if (parent is null)
        {
            EnterScene();
        }
        else
        {
            SetParent(parent);
        }
    }

    private Node(string name, bool _) => _name = name;

    public override string Name
    {
        get => _name;
        set
        {
            if (_name != value)
            {
                Scene.Unlist(this);
                _name = value;
                Scene.List(this);
            }
        }
    }

    public string Tag
    {
        get => _tag;
        set
        {
            if (_tag != value)
            {
                Scene.Unlist(this);
                _tag = value;
                Scene.List(this);
            }
        }
    }

    /// <summary>0 to 31; cameras and casts choose by it.</summary>
    public int Layer
    {
        get => _layer;
        set => _layer = Math.Clamp(value, 0, 31);
    }

    public Node? Parent { get; private set; }

    public NodeChildren Children => new(_children);

    /// <summary>The place among the parent's children.</summary>
    public int Index
    {
        get => Parent?._children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is { } parent && parent._children.Remove(this))
            {
                parent._children.Insert(Math.Clamp(value, 0, parent._children.Count), this);
                TellMovedInTree();
            }
        }
    }

    public bool Active
    {
        get => _active;
        set
        {
            if (_active != value)
            {
                _active = value;
                Refresh();
            }
        }
    }

    /// <summary>True when this and all above it are active and the topmost is in the scene.</summary>
    public bool ActiveInScene { get; private set; }

    /// <summary>How often the node has become active: routines started before end with that.</summary>
    internal int WakeCount { get; private set; }

    /// <summary>The first and last node of the chains of equal names and tags, kept by <see cref="Scene"/>.</summary>
    internal Node? NextOfName, PreviousOfName, NextOfTag, PreviousOfTag;

    internal bool IsListed;

    public static Node Asleep(string name) => new(name, false);

    /// <summary>Makes a node without a parent a root of the scene.</summary>
    public void EnterScene()
    {
        if (Parent is null && !_inScene)
        {
            _inScene = true;
            Scene.AddRoot(this);
            Refresh();
        }
    }

    public void SetParent(Node? parent, bool keepWorld = false)
    {
        if (parent == Parent && (parent is not null || _inScene))
        {
            return;
        }
        for (Node? above = parent; above is not null; above = above.Parent)
        {
            if (above == this)
            {
                Log.Error($"{this} cannot come below itself.");
                return;
            }
        }
        Matrix4x4 world = keepWorld ? LocalToWorld : default;
        if (Parent is { } old)
        {
            old._children.Remove(this);
        }
        else if (_inScene)
        {
            Scene.RemoveRoot(this);
        }
        Parent = parent;
        _inScene = parent is null;
        if (parent is null)
        {
            Scene.AddRoot(this);
        }
        else
        {
            parent._children.Add(this);
        }
        MarkMoved();
        if (keepWorld)
        {
            SetWorld(world);
        }
        bool wasActive = ActiveInScene;
        Refresh();
        if (wasActive)
        {
            TellMovedInTree();
        }
    }

    public bool IsBelow(Node other)
    {
        for (Node? n = this; n is not null; n = n.Parent)
        {
            if (n == other)
            {
                return true;
            }
        }
        return false;
    }

    private void TellMovedInTree()
    {
        if (!ActiveInScene)
        {
            return;
        }
        foreach (Component component in _components)
        {
            component.MovedInTree();
        }
        foreach (Node child in _children)
        {
            child.TellMovedInTree();
        }
    }

    private void Refresh()
    {
        bool now = _active && !IsDestroyed && (Parent?.ActiveInScene ?? _inScene);
        if (now == ActiveInScene)
        {
            return;
        }
        ActiveInScene = now;
        if (now)
        {
            WakeCount++;
            Scene.List(this);
        }
        else
        {
            Scene.Unlist(this);
        }
        // A step may add, remove or switch what stands in these lists, so no enumerators here.
        for (int i = 0; i < _components.Count && ActiveInScene == now; i++)
        {
            _components[i].Refresh();
        }
        for (int i = 0; i < _children.Count && ActiveInScene == now; i++)
        {
            _children[i].Refresh();
        }
    }

    private protected override void BeforeDestruction()
    {
        for (int i = _children.Count - 1; i >= 0; i = Math.Min(i, _children.Count) - 1)
        {
            _children[i].DestroyNow();
        }
        for (int i = _components.Count - 1; i >= 0; i = Math.Min(i, _components.Count) - 1)
        {
            _components[i].DestroyNow();
        }
    }

    protected override void Release()
    {
        ActiveInScene = false;
        Scene.Unlist(this);
        Parent?._children.Remove(this);
        if (Parent is null && _inScene)
        {
            Scene.RemoveRoot(this);
        }
    }
}
