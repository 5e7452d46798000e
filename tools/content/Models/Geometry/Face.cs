namespace ContentBuilder.Models.Geometry;

/// <summary>A flat, convex facet. Its front is the side to which (b - a) x (c - a) points.</summary>
public sealed record Face(Vector3[] Corners, Vector3 Colour)
{
    public Finish Finish { get; init; }

    /// <summary>Both sides are drawn.</summary>
    public bool TwoSided { get; init; }

    /// <summary>False for small marks that lie on another facet: they throw no shade.</summary>
    public bool Casts { get; init; } = true;

    /// <summary>False keeps the facet free of the shade that its own body throws on it.</summary>
    public bool TakesShade { get; init; } = true;

    /// <summary>How much of the sun reaches it past its own body, 0 to 1.</summary>
    public float Sun { get; init; } = 1;

    /// <summary>The bones that each corner follows; null for things that do not bend.</summary>
    public Influence[][]? Bones { get; init; }

    /// <summary>A place in the material's picture for each corner, v running up; null for a facet without a picture.</summary>
    public Vector2[]? Uv { get; init; }

    /// <summary>What the shader of its finish wants to know more: how far leaves bend in the wind, how much of a body is skin.</summary>
    public Vector2[]? Uv2 { get; init; }

    /// <summary>The material's name where the finish does not tell it.</summary>
    public string? Material { get; init; }

    public Vector3 Centre
    {
        get
        {
            Vector3 sum = Vector3.Zero;
            foreach (Vector3 corner in Corners)
            {
                sum += corner;
            }
            return sum / Corners.Length;
        }
    }

    /// <summary>Zero for a facet without area.</summary>
    public Vector3 Normal
    {
        get
        {
            Vector3 n = Vector3.Zero;
            for (int i = 1; i + 1 < Corners.Length; i++)
            {
                n += Vector3.Cross(Corners[i] - Corners[0], Corners[i + 1] - Corners[0]);
            }
            float length = n.Length();
            return length > 1e-9f ? n / length : Vector3.Zero;
        }
    }

    public Face Turned() => this with { Corners = [.. Corners.Reverse()], Uv = Uv is null ? null : [.. Uv.Reverse()], Uv2 = Uv2 is null ? null : [.. Uv2.Reverse()], Bones = Bones is null ? null : [.. Bones.Reverse()] };
}

/// <summary>Up to four of them hold a corner; their weights have the sum 1.</summary>
public readonly record struct Influence(string Bone, float Weight);
