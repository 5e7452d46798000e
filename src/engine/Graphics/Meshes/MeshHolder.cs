namespace Engine;

/// <summary>Keeps a mesh on a node. It is drawn once the node also has a <see cref="MeshRenderer"/>.</summary>
public sealed class MeshHolder : Component
{
    public Mesh? Mesh { get; set; }
}
