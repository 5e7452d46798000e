namespace gameMainParts;

/// <summary>Makes the map objects between the camera and its focus see-through, and solid again when they no longer are. Engine coordinates.</summary>
internal sealed class OccluderFade
{
    /// <summary>Shaders of this family have a variant that fades by the distance from the camera.</summary>
    private static readonly string[] s_fadingByDistance = ["PORV/porv_base_orm", "PORV/porv_plant_cutout"];

    private static readonly Property s_distance = "_Distance";

    /// <summary>The renderers that wear faded copies, with the materials that they had before.</summary>
    private readonly Dictionary<Renderer, Material?[]> m_matFadeList = [];

    private readonly HashSet<Renderer> m_fadedNow = [];
    private readonly List<Renderer> m_found = [];
    private readonly Hit[] _hits = new Hit[16];

    /// <summary>For a scene that is gone.</summary>
    public void Forget() => m_matFadeList.Clear();

    public void FadeBetween(Vector3 eye, Vector3 focus, float length)
    {
        const float HalfWidth = 15; // of what must stay free: a post beside the line hides a face too
        float focusDistance = Vector3.Distance(eye, focus);
        Vector3 direction = (focus - eye).Unit();
        if (direction == Vector3.Zero)
        {
            return;
        }

        // Things are hit from outside only: the way back finds those that the camera is in, like the crown of a tree.
        foreach (ref readonly Hit around in _hits.AsSpan(0, Casts.BallAll(eye + direction * length, HalfWidth, -direction, _hits, length, CastMasks.Fading)))
        {
            FadeCutoutObject(around, focusDistance, 0);
        }
        foreach (ref readonly Hit between in _hits.AsSpan(0, Casts.BallAll(eye, HalfWidth, direction, _hits, length, CastMasks.Fading)))
        {
            FadeCutoutObject(between, focusDistance, between.Distance);
        }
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
        return new(material) { Name = $"{material.Name} (Instance)", Shader = Shader.Find(shader) ?? material.Shader };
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
