namespace Engine;

/// <summary>Something of a node that cameras draw: a mesh with a material for each of its parts, particles, a line.</summary>
public abstract class Renderer : Component
{
    private Material?[] _materials = [];
    private bool _areOwn;
    private long _seen = -2;
    private int _place = -1;
    private Surface?[] _surfaces = [];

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

    /// <summary>Leaves its shadow out for now, whatever <see cref="Shadow"/> says: for a budget of shadows.</summary>
    public bool ShadowPaused { get; set; }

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

    /// <summary>All that are on, in no order.</summary>
    public static IReadOnlyList<Renderer> All => AllOn;

    internal static List<Renderer> AllOn { get; } = [];

    internal long SeenInPass { get; private set; }

    internal void MarkSeen(long pass) => (_seen, SeenInPass) = (FrameTime.Count, pass);

    /// <summary>Adds what the camera has to draw. The bounds were seen already.</summary>
    internal abstract void Gather(in GatherContext context);

    /// <summary>What fails would fail again in every frame, so it is switched off.</summary>
    internal void GatherOrTurnOff(in GatherContext context)
    {
        try
        {
            Gather(context);
        }
        catch (Exception e)
        {
            Log.Exception($"{this} cannot be drawn", e);
            Enabled = false;
        }
    }

    /// <summary>What drawing needs of one of the materials; null when there is nothing to draw.</summary>
    internal Surface? SurfaceOf(int part)
    {
        if (part >= _materials.Length || !_materials[part].Live())
        {
            return null;
        }
        if (_surfaces.Length <= part)
        {
            Array.Resize(ref _surfaces, _materials.Length);
        }
        Surface surface = _surfaces[part] ??= new();
        surface.Refresh(_materials[part]!, Overridden);
        return surface.IsHidden ? null : surface;
    }

    private protected void GatherParts(in GatherContext context, GpuMesh mesh, int bones, in Matrix4x4 place)
    {
        Bounds bounds = Bounds;
        bool casting = context.Stream is null;
        for (int part = 0; part < mesh.Data.Parts.Length; part++)
        {
            if (mesh.Data.Parts[part].Count > 0 && SurfaceOf(part) is { } surface && !(casting && surface.IsSeeThrough))
            {
                var item = new DrawItem
                {
                    Surface = casting ? surface.Caster : surface,
                    Renderer = this,
                    Mesh = mesh,
                    Part = part,
                    Bones = bones,
                    Place = bones < 0 ? place : default,
                    Shadowed = TakesShadow && (surface.Look & Look.Lit) != 0 && context.ShadowArea.Touches(bounds),
                };
                float distance = context.DistanceTo(bounds.Centre);
                context.Pass.Add(item, distance);
                if (surface.HasOutline && !casting)
                {
                    item.IsOutline = true;
                    context.Pass.Add(item, distance);
                }
            }
        }
    }

    internal override void OnChanged()
    {
        if (IsOn)
        {
            _place = AllOn.Count;
            AllOn.Add(this);
        }
        else if (_place >= 0)
        {
            Renderer last = AllOn[^1];
            AllOn[_place] = last;
            last._place = _place;
            AllOn.RemoveAt(AllOn.Count - 1);
            _place = -1;
        }
    }

    /// <summary>A copied node shares its materials with the original until it asks for its own.</summary>
    protected internal override void Copied()
    {
        _areOwn = false;
        _place = -1;
        _surfaces = [];
        if (Overridden is { } values)
        {
            Overridden = null;
            Override(values);
        }
    }
}
