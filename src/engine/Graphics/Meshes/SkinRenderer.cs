namespace Engine;

/// <summary>Draws a mesh that bends with the nodes of a body. Its joints find their nodes by name, so a mesh of another package fits too.</summary>
public sealed class SkinRenderer : Renderer
{
    public Mesh? Mesh { get; set; }

    /// <summary>The joints are looked for below this node; null looks below the nearest node above that has them.</summary>
    public Node? Skeleton { get; set; }

    /// <summary>The node of each joint of the mesh; null where the body has none of that name.</summary>
    public Node?[] Bones => NotBuilt.Yet<Node?[]>() ?? [];

    public override Bounds Bounds => Mesh is { } mesh ? mesh.Bounds.Moved(Node.LocalToWorld) : new(Node.Position, Node.Position);
}
