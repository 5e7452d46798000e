namespace Engine;

/// <summary>Draws a mesh that bends with the nodes of a body. Its joints find their nodes by name, so a mesh of another package fits too.</summary>
public sealed class SkinRenderer : Renderer
{
    private Node?[]? _bones;
    private Node? _spare;
    private long _round;
    private int _first = -1;

    public Mesh? Mesh
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                _bones = null;
            }
        }
    }

    /// <summary>The joints are looked for below this node; null looks below the nearest node above that has them.</summary>
    public Node? Skeleton
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                _bones = null;
            }
        }
    }

    /// <summary>The node of each joint of the mesh; null where the body has none of that name.</summary>
    public Node?[] Bones => _bones ??= Bind();

    /// <summary>A guess from the first bone: posed limbs may reach a little further than at rest.</summary>
    public override Bounds Bounds
    {
        get
        {
            if (Mesh is not { } mesh)
            {
                return new(Node.Position, Node.Position);
            }
            if (mesh.BindPoses.Length == 0 || Bones.Length == 0 || !Bones[0].Live())
            {
                return mesh.Bounds.Moved(Node.LocalToWorld);
            }
            Bounds box = mesh.Bounds.Moved(mesh.BindPoses[0] * Bones[0]!.LocalToWorld);
            return new(box.Min - box.Extents * 0.3f, box.Max + box.Extents * 0.3f);
        }
    }

    /// <summary>Looks for the joints again, after nodes of the body came or went.</summary>
    public void Rebind() => _bones = null;

    /// <summary>A place on the body as it stands now, in the world; null without a mesh.</summary>
    internal Vector3? RandomPoint(Random random)
    {
        if (Mesh is not { Positions.Length: > 0 } mesh)
        {
            return null;
        }
        int i = random.Next(mesh.Positions.Length);
        Node?[] bones = Bones;
        int joint = mesh.Joints.Length > i ? (int)(mesh.Joints[i] & 0xFF) : 0;
        return joint < bones.Length && joint < mesh.BindPoses.Length && bones[joint].Live()
            ? Vector3.Transform(mesh.Positions[i], mesh.BindPoses[joint] * bones[joint]!.LocalToWorld)
            : Vector3.Transform(mesh.Positions[i], Node.LocalToWorld);
    }

    internal override void Gather(in GatherContext context)
    {
        if (Mesh is { } mesh && GpuMesh.Of(mesh.FormFor(context, Node.Position)) is { } uploaded)
        {
            bool bends = uploaded.Data.IsSkinned && WriteBones(mesh, context);
            GatherParts(context, uploaded, bends ? _first : -1, Node.LocalToWorld);
        }
    }

    private bool WriteBones(Mesh mesh, in GatherContext context)
    {
        if (_round != context.Round)
        {
            _round = context.Round;
            Node?[] bones = Bones;
            if (_spare is null)
            {
                _first = -1;
                return false;
            }
            _first = context.Bones.Count;
            Span<Vector4> into = context.Bones.Add(mesh.BindPoses.Length * 3);
            for (int i = 0; i < mesh.BindPoses.Length; i++)
            {
                Node? bone = i < bones.Length && bones[i].Live() ? bones[i] : _spare;
                FloatBuffer.Write(into[(i * 3)..], mesh.BindPoses[i] * bone!.LocalToWorld);
            }
        }
        return _first >= 0;
    }

    private Node?[] Bind()
    {
        _spare = null;
        if (Mesh is not { JointNames.Length: > 0 } mesh)
        {
            return [];
        }
        var found = new Node?[mesh.JointNames.Length];
        Node? root = Skeleton;
        for (Node? above = Node; root is null && above is not null; above = above.Parent)
        {
            root = above.FindBelow(mesh.JointNames[0]) is null ? null : above;
        }
        for (int i = 0; i < found.Length && root is not null; i++)
        {
            found[i] = root.FindBelow(mesh.JointNames[i]);
            _spare ??= found[i];
        }
        return found;
    }

    protected internal override void Copied()
    {
        base.Copied();
        _round = 0;
    }
}
