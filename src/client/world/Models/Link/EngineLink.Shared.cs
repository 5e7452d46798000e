/*
 * Builds engine materials and meshes on first request and keeps them in static dictionaries, so
 * callers share one instance of each kind. getMaterial picks a shader by kind, while getMesh fills
 * the whole mesh table once and then looks up. A change to a returned object shows wherever it is
 * used.
 */
namespace zq3d;

/// <summary>A few plain meshes and materials for everybody.</summary>
public sealed partial class EngineLink
{
    private static readonly Dictionary<Material, Engine.Material> _mat = [];
    private static readonly Dictionary<Mesh, Engine.Mesh> _mesh = [];

    public enum Material
    {
        Diffuse, DiffuseTexture, BlendAdd, AlphaTexture2D
    }

    public enum Mesh
    {
        /// <summary>A square of side 1 around the origin, facing along z.</summary>
        Sprite,
    }

    /// <summary>White again at each call. All share it, and so its colour.</summary>
    [Spare]
    public static Engine.Material getMaterial(Material type)
    {
        if (!_mat.TryGetValue(type, out Engine.Material? material))
        {
            _mat[type] = material = new(Shader.Find(type switch
            {
                Material.Diffuse => "CommonDiffuse",
                Material.DiffuseTexture => "CommonDiffuseTexture",
                Material.BlendAdd => "CommonBlendAdd",
                _ => "CommonAlphaTexture2D",
            })!);
        }
        // Runs for a cached material too, so set your colour after this call, not before.
        material.Set("Main Color", Colour.White);
        return material;
    }

    [Spare]
    public static Engine.Mesh getMesh(Mesh type)
    {
        // A new kind of mesh must be added in initializeMesh, or the lookup below throws.
        if (_mesh.Count == 0)
        {
            initializeMesh();
        }
        return _mesh[type];
    }

    [Spare]
    public static void initializeMesh()
    {
        // Both triangles share the diagonal from corner 0 to corner 2.
        var square = new Engine.Mesh
        {
            Positions = [new(0.5f, 0.5f, 0), new(0.5f, -0.5f, 0), new(-0.5f, -0.5f, 0), new(-0.5f, 0.5f, 0)],
            Normals = [Vector3.UnitZ, Vector3.UnitZ, Vector3.UnitZ, Vector3.UnitZ],
            Uv = [new(1, 1), new(1, 0), new(0, 0), new(0, 1)],
            Parts = [[0, 1, 2, 2, 3, 0]],
        };
        square.RecalculateBounds();
        _mesh[Mesh.Sprite] = square;
    }
}
