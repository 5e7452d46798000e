namespace Engine;

/// <summary>A part of a node. It is on while it is enabled and its node is active in the scene.</summary>
public abstract class Component : EngineObject
{
    private bool _enabled = true;
    private bool _created;

    public Node Node { get; internal set; } = null!;

    public override string Name
    {
        get => Node?.Name ?? "";
        set => Node.Name = value;
    }

    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled != value)
            {
                _enabled = value;
                Refresh();
            }
        }
    }

    public bool IsOn { get; private set; }

    /// <summary>It has an operation that <see cref="Node.Tell"/> would call.</summary>
    public bool Knows(string operation) => Operations.Has(this, operation);

    /// <summary>Calls its operation of that name, private ones too. <see cref="Node.Tell"/> calls those of all components of a node.</summary>
    /// <returns>False when it has none.</returns>
    public bool Tell(string operation, object? argument = null) => Operations.Call(this, operation, argument);

    /// <summary>Once, when the node first becomes active in the scene. All components of a copy exist by then.</summary>
    protected virtual void Created()
    {
    }

    protected virtual void TurnedOn()
    {
    }

    protected virtual void TurnedOff()
    {
    }

    /// <summary>Once, and only for a component that was created.</summary>
    protected virtual void Destroyed()
    {
    }

    /// <summary>On a fresh copy, before it wakes: give up what belongs to the original alone.</summary>
    protected internal virtual void Copied()
    {
    }

    /// <summary>
    /// The node, or one above it, got another parent or another place among its siblings, and stayed active. Keep it short and change no
    /// nodes.
    /// </summary>
    protected internal virtual void MovedInTree()
    {
    }

    internal void Refresh()
    {
        bool active = Node is { ActiveInScene: true } && !IsDestroyed;
        if (active && !_created)
        {
            _created = true;
            Guard.Run(this, nameof(Created), static c => c.Created());
            active = Node.ActiveInScene && !IsDestroyed;
        }
        bool on = active && _enabled;
        if (on == IsOn)
        {
            return;
        }
        IsOn = on;
        OnChanged();
        if (on)
        {
            Guard.Run(this, nameof(TurnedOn), static c => c.TurnedOn());
        }
        else
        {
            Guard.Run(this, nameof(TurnedOff), static c => c.TurnedOff());
        }
    }

    internal virtual void OnChanged()
    {
    }

    private protected override void BeforeDestruction()
    {
        if (IsOn)
        {
            IsOn = false;
            OnChanged();
            Guard.Run(this, nameof(TurnedOff), static c => c.TurnedOff());
        }
        if (_created)
        {
            Guard.Run(this, nameof(Destroyed), static c => c.Destroyed());
        }
        Node?.Forget(this);
    }

    internal Component CloneFor(Node node)
    {
        var copy = (Component)MemberwiseClone();
        copy.TakeNewId();
        copy.IsDoomed = false;
        copy.Node = node;
        copy._created = false;
        copy.IsOn = false;
        copy.OnCloned();
        return copy;
    }

    private protected virtual void OnCloned()
    {
    }
}
