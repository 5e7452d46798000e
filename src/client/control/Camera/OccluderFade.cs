namespace gameMainParts;

/// <summary>Makes the map objects before the camera see-through, and solid again when they no longer are. Engine coordinates.</summary>
internal sealed class OccluderFade
{
    /// <summary>Shaders of this family have a variant that fades by the distance from the camera.</summary>
    private static readonly string[] s_fadingByDistance = ["PORV/porv_base_orm", "PORV/porv_plant_cutout"];

    private static readonly Property s_distance = "_Distance", s_opens = "_Opens";

    /// <summary>The renderers that wear faded copies, with the materials that they had before.</summary>
    private readonly Dictionary<Renderer, Material?[]> m_matFadeList = [];

    private readonly HashSet<Renderer> m_fadedNow = [];
    private readonly List<Renderer> m_found = [];
    private readonly Hit[] _hits = new Hit[16];

    /// <summary>For a scene that is gone.</summary>
    public void Forget() => m_matFadeList.Clear();

    /// <summary>Fades what hides a figure, and what stands right before the camera: seen from so near, that fills half of the picture.</summary>
    /// <param name="height">Of the figure.</param>
    /// <param name="layers">Of what may fade.</param>
    /// <returns>What must stay in sight, for <see cref="SceneLook.InSight"/>.</returns>
    public Vector4 FadeBetween(Vector3 eye, Vector3 feet, float height, uint layers)
    {
        const float LeastHeight = 48, MostHeight = 160, Rim = 2.2f;
        float half = Math.Clamp(height, LeastHeight, MostHeight) / 2;
        Vector3 middle = feet.Raised(half), direction = (middle - eye).Unit();
        float distance = Vector3.Distance(eye, middle), length = distance - half;
        if (length > 0)
        {
            // Things are hit from outside only: the way back finds those that the camera is in, like the crown of a tree.
            foreach (ref readonly Hit around in _hits.AsSpan(0, Casts.BallAll(eye + direction * length, half, -direction, _hits, length, layers)))
            {
                FadeCutoutObject(around, distance, 0);
            }
            foreach (ref readonly Hit between in _hits.AsSpan(0, Casts.BallAll(eye, half, direction, _hits, length, layers)))
            {
                FadeCutoutObject(between, distance, between.Distance);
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
        if (!material.Live())
        {
            return null;
        }
        string shader = material.Shader.Name;
        if (Array.Exists(s_fadingByDistance, shader.Contains))
        {
            shader = shader.Contains("_fade") ? shader : shader + "_fade";
        }
        else if (shader != "MapCutoutRim" && !shader.StartsWith("ORV/Particles", StringComparison.Ordinal)) // these fade as they are
        {
            shader = "MapAlphaCutoutFade";
        }
        var copy = new Material(material) { Name = $"{material.Name} (Instance)", Shader = Shader.Find(shader) ?? material.Shader };
        copy.Set(s_opens, 1);
        return copy;
    }

    private void FadeCutoutObject(in Hit chit, float mfDistance, float hitDistance)
    {
        float alpha = Math.Min(hitDistance / mfDistance, 1) * 0.4f + 0.3f;
        m_found.Clear();
        chit.Collider.Node.CollectBelow(m_found);
        foreach (Renderer renderer in m_found)
        {
            m_fadedNow.Add(renderer);
            if (m_matFadeList.TryAdd(renderer, renderer.Shared))
            {
                renderer.Own = Array.ConvertAll(renderer.Shared, FadingCopy);
            }
            foreach (Material? material in renderer.Shared)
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
