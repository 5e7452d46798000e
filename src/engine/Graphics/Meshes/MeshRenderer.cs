namespace Engine;

/// <summary>Draws the mesh of the node's <see cref="MeshHolder"/>.</summary>
public sealed class MeshRenderer : Renderer
{
    private MeshHolder? _holder;

    /// <summary>The holder's mesh; setting it makes a holder where there is none.</summary>
    public Mesh? Mesh
    {
        get => Holder?.Mesh;
        set => (Holder ?? Node.Add<MeshHolder>()).Mesh = value;
    }

    public override Bounds Bounds => Mesh is { } mesh ? mesh.Bounds.Moved(Node.LocalToWorld) : new(Node.Position, Node.Position);

    private MeshHolder? Holder => _holder.Live() ? _holder : _holder = Node.Get<MeshHolder>();
}
