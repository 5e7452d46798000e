namespace Engine;

/// <summary>Something of a node that cameras draw: a mesh with a material for each of its parts, particles, a line.</summary>
public abstract class Renderer : Component
{
    private Material?[] _materials = [];
    private bool _areOwn;
    private long _seen = -2;

    /// <summary>The materials as they are, shared with whoever else uses them. A part without one is not drawn.</summary>
    /// <remarks>Set the whole array to change which ones it has.</remarks>
    public Material?[] Shared
    {
        get => _materials;
        set
        {
            _materials = value;
            _areOwn = false;
        }
    }

    /// <summary>Private copies, made on the first read and named "X (Instance)". They live until someone destroys them.</summary>
    public Material?[] Own
    {
        get
        {
            if (!_areOwn)
            {
                _areOwn = true;
                _materials = [.. _materials.Select(static m => m.Live() ? new Material(m) { Name = $"{m.Name} (Instance)" } : null)];
            }
            return _materials;
        }
        set
        {
            _materials = value;
            _areOwn = true;
        }
    }

    public ShadowMode Shadow { get; set; } = ShadowMode.On;

    /// <summary>Whether shadows of others fall on it.</summary>
    public bool TakesShadow { get; set; } = true;

    /// <summary>Cameras leave it out; whoever owns it hands it to <see cref="SceneRenderer.Draw"/>.</summary>
    public bool OnDemand { get; set; }

    /// <summary>In the world.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>Whether a camera drew it in this frame or the last.</summary>
    public bool IsSeen => FrameTime.Count - _seen <= 1;

    internal Overrides? Overridden { get; private set; }

    /// <summary>Replaces all values given before; null takes them away. The values are copied.</summary>
    public void Override(Overrides? values)
    {
        if (values is null)
        {
            Overridden = null;
            return;
        }
        Overridden ??= new Overrides();
        Overridden.Take(values);
    }

    internal void MarkSeen() => _seen = FrameTime.Count;

    /// <summary>A copied node shares its materials with the original until it asks for its own.</summary>
    protected internal override void Copied()
    {
        _areOwn = false;
        if (Overridden is { } values)
        {
            Overridden = null;
            Override(values);
        }
    }
}
