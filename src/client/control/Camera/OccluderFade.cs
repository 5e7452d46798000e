namespace gameMainParts;

/// <summary>
/// Map objects that hide somebody from the camera are clear before them; those of the fading layers also turn see-through as a whole. When they
/// no longer hide anybody they are as before. Engine coordinates.
/// </summary>
internal sealed class OccluderFade
{
    /// <summary>Shaders of this family have a variant that fades by the distance from the camera.</summary>
    private static readonly string[] s_fadingByDistance = ["PORV/porv_base_orm", "PORV/porv_plant_cutout"];

    private static readonly Property s_distance = "_Distance", s_opens = "_Opens";

    /// <summary>The renderers that wear faded copies, with the materials that they had before.</summary>
    private readonly Dictionary<Renderer, Material?[]> m_matFadeList = [];

    private readonly HashSet<Renderer> m_fadedNow = [];
    private readonly List<Renderer> m_found = [];
    private readonly Hit[] _hits = new Hit[32];
    private readonly Collider[] _near = new Collider[16];

    /// <summary>For a scene that is gone.</summary>
    public void Forget() => m_matFadeList.Clear();

    /// <summary>Crowns right before the camera fill half of the picture, though they stand beside the way to anybody.</summary>
    public void FadeNear(Vector3 eye, Vector3 feet)
    {
        const float Ahead = 60, Reach = 70;
        foreach (Collider near in _near.AsSpan(0, Casts.Overlap(eye + (feet - eye).Unit() * Ahead, Reach, _near, CastMasks.Fading)))
        {
            FadeCutoutObject(near, Vector3.Distance(eye, feet), 0);
        }
    }

    /// <summary>Clears the way to a figure.</summary>
    /// <param name="height">Of the figure.</param>
    /// <returns>What must stay in sight, for <see cref="SceneLook.InSight"/>.</returns>
    public Vector4 FadeBetween(Vector3 eye, Vector3 feet, float height)
    {
        const float LeastHeight = 48, MostHeight = 160, Rim = 1.5f;
        float half = Math.Clamp(height, LeastHeight, MostHeight) / 2;
        Vector3 middle = feet.Raised(half), direction = (middle - eye).Unit();
        float distance = Vector3.Distance(eye, middle), length = distance - half;
        if (length > 0)
        {
            // Things are hit from outside only: the way back finds those that the camera is in, like the crown of a tree.
            foreach (ref readonly Hit around in _hits.AsSpan(0, Casts.BallAll(eye + direction * length, half, -direction, _hits, length, CastMasks.Opening)))
            {
                FadeCutoutObject(around.Collider, distance, 0);
            }
            foreach (ref readonly Hit between in _hits.AsSpan(0, Casts.BallAll(eye, half, direction, _hits, length, CastMasks.Opening)))
            {
                FadeCutoutObject(between.Collider, distance, between.Distance);
            }
        }
        return new(middle, half * Rim);
    }

    /// <summary>Gives back their materials to all that were not faded since the last call.</summary>
    public void RestoreOthers()
    {
        foreach ((Renderer renderer, Material?[] before) in m_matFadeList)
        {
            if (m_fadedNow.Contains(renderer))
            {
                continue;
            }
            foreach (Material copy in renderer.Shared.OfType<Material>())
            {
                Scene.Destroy(copy);
            }
            renderer.Shared = before;
            m_matFadeList.Remove(renderer);
        }
        m_fadedNow.Clear();
    }

    private static Material? FadingCopy(Material? material)
    {
        Material? copy = OpenCopy(material);
        copy?.Shader = Shader.Find(FadingShader(copy.Shader.Name)) ?? copy.Shader;
        return copy;
    }

    private static Material? OpenCopy(Material? material)
    {
        if (!material.Live())
        {
            return null;
        }
        var copy = new Material(material) { Name = $"{material.Name} (Instance)" };
        copy.Set(s_opens, 1);
        return copy;
    }

    private static string FadingShader(string shader)
    {
        if (Array.Exists(s_fadingByDistance, shader.Contains))
        {
            return shader.Contains("_fade") ? shader : shader + "_fade";
        }
        return shader == "MapCutoutRim" || shader.StartsWith("ORV/Particles", StringComparison.Ordinal) ? shader : "MapAlphaCutoutFade"; // the first ones fade as they are
    }

    private void FadeCutoutObject(Collider thing, float mfDistance, float hitDistance)
    {
        bool fades = (CastMasks.Fading >> thing.Node.Layer & 1) != 0;
        float alpha = Math.Min(hitDistance / mfDistance, 1) * 0.4f + 0.3f;
        m_found.Clear();
        thing.Node.CollectBelow(m_found);
        foreach (Renderer renderer in m_found)
        {
            m_fadedNow.Add(renderer);
            if (m_matFadeList.TryAdd(renderer, renderer.Shared))
            {
                renderer.Own = fades ? Array.ConvertAll(renderer.Shared, FadingCopy) : Array.ConvertAll(renderer.Shared, OpenCopy);
            }
            foreach (Material? material in fades ? renderer.Shared : [])
            {
                if (material?.Shader.Name.EndsWith("_fade", StringComparison.Ordinal) == true)
                {
                    material.Set(s_distance, mfDistance);
                }
                else
                {
                    material?.Colour = material.Colour with { A = alpha };
                }
            }
        }
    }
}
