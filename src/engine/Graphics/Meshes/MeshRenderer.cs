/*
 * Hands the mesh of a MeshHolder on the same node to the draw lists. Gather picks the near or far
 * form, has GpuMesh.Of upload it if needed, and passes it to GatherParts.
 */
namespace Engine;

/// <summary>Draws the mesh of the node's <see cref="MeshHolder"/>.</summary>
public sealed class MeshRenderer : Renderer
{
    private MeshHolder? _holder;
    private Bounds _bounds;
    /// <summary>
    /// What _bounds was worked out from: mesh, move count and the mesh's own box.
    /// </summary>
    private (Mesh?, int, Bounds) _boundsOf;

    /// <summary>The holder's mesh; setting it makes a holder where there is none.</summary>
    public Mesh? Mesh
    {
        get => Holder?.Mesh;
        set => (Holder ?? Node.Add<MeshHolder>()).Mesh = value;
    }

    public override Bounds Bounds
    {
        get
        {
            Matrix4x4 place = Node.LocalToWorld;
            Mesh? mesh = Mesh;
            (Mesh?, int, Bounds) now = (mesh, Node.MoveCount, mesh?.Bounds ?? default);
            if (_boundsOf != now)
            {
                _boundsOf = now;
                // Without a mesh the box shrinks to the node's position.
                _bounds = mesh is null ? new(place.Translation, place.Translation) : mesh.Bounds.Moved(place);
            }
            return _bounds;
        }
    }

    /// <summary>
    /// Searches the node again once the remembered holder is gone.
    /// </summary>
    private MeshHolder? Holder => _holder.Live() ? _holder : _holder = Node.Get<MeshHolder>();

    internal override void Gather(in GatherContext context)
    {
        if (Mesh is { } mesh && GpuMesh.Of(mesh.FormFor(context, Node.Position)) is { } uploaded)
        {
            GatherParts(context, uploaded, -1, Node.LocalToWorld);
        }
    }
}
