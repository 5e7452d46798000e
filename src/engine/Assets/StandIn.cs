namespace Engine;

/// <summary>What is shown in place of missing things. It catches the eye, so that nobody overlooks the hole.</summary>
public static class StandIn
{
    /// <summary>
    /// The box reaches this far from its middle, so it is 40 units wide.
    /// </summary>
    private const float Half = 20;

    private static readonly Lazy<Texture> s_texture = new(static () =>
    {
        byte[] pixels = new byte[8 * 8 * 4];
        for (int i = 0; i < 64; i++)
        {
            // Halving row and column gives squares two pixels wide. Pixel 2 is in row 0, column 2,
            // where 0 + 1 is odd and so bright; pixel 18 is in row 2, column 2, where 1 + 1 is
            // even and so dark.
            bool dark = (i / 8 / 2 + i % 8 / 2) % 2 == 0;
            ((ReadOnlySpan<byte>)(dark ? [40, 20, 60, 255] : [255, 70, 200, 255])).CopyTo(pixels.AsSpan(i * 4));
        }
        return new(8, 8, pixels) { Name = "stand-in", Filter = TextureFilter.Point, Wrap = TextureWrap.Repeat };
    });

    private static readonly Lazy<Mesh> s_mesh = new(static () =>
    {
        var positions = new List<Vector3>();
        var uv = new List<Vector2>();
        var corners = new List<int>();
        for (int side = 0; side < 6; side++)
        {
            // Sides come in pairs along x, y and z, the odd one of each pointing to the positive
            // end: side 3 faces +y. For the y pair, up must be another axis, or the cross product
            // below would be zero.
            Vector3 up = side / 2 == 1 ? Vector3.UnitZ : Vector3.UnitY, out_ = side / 2 == 0 ? Vector3.UnitX : side / 2 == 1 ? Vector3.UnitY : Vector3.UnitZ;
            out_ *= side % 2 * 2 - 1;
            Vector3 right = Vector3.Cross(up, out_);
            int first = positions.Count;
            // Each side has four corners of its own, 24 in all. Shared ones could not have a flat
            // normal and a full picture on each side.
            foreach ((int x, int y) in ((int, int)[])[(-1, -1), (-1, 1), (1, 1), (1, -1)])
            {
                positions.Add((out_ + right * x + up * y) * Half);
                uv.Add(new((x + 1) / 2f, (y + 1) / 2f));
            }
            // Both triangles are wound so that the cross product of their edges points outwards.
            // Another order would turn the side inside out.
            corners.AddRange([first, first + 2, first + 1, first, first + 3, first + 2]);
        }
        var mesh = new Mesh { Name = "stand-in", Positions = [.. positions], Uv = [.. uv], Parts = [[.. corners]] };
        mesh.RecalculateNormals();
        mesh.RecalculateBounds();
        return mesh;
    });

    private static readonly Lazy<Material> s_material = new(static () => new(Shader, "stand-in") { MainTexture = Texture });

    public static Texture Texture => s_texture.Value;

    /// <summary>A box as wide as a person.</summary>
    public static Mesh Mesh => s_mesh.Value;

    public static Material Material => s_material.Value;

    /// <summary>For surfaces without a material of their own.</summary>
    internal static Shader Shader => Shader.Find("PORV/porv_base_orm")!;

    /// <summary>Null for types that cannot be seen.</summary>
    internal static object? Of(Type type) =>
        type == typeof(Texture) ? Texture : type == typeof(Mesh) ? Mesh : type == typeof(Material) ? Material : null;
}
