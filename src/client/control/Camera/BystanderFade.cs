namespace gameMainParts;

/// <summary>Characters that hide somebody from the camera turn see-through for that time. Game coordinates.</summary>
internal sealed class BystanderFade
{
    private const float Alpha = 0.22f;

    private readonly HashSet<ModelBehaviour> _faded = [], _between = [];

    /// <param name="spared">Never fades.</param>
    public void FadeBetween(Vector3 eye, Vector3 feet, DrawObjectManagerObject? spared)
    {
        for (int i = Objects.getCharaListNum() - 1; i >= 0; i--)
        {
            if (Objects.getCharaByIndex(i) is { } one && one != spared && IsBetween(one, eye, feet)
                && one.getTransform()?.Get<ModelBehaviour>() is { charaAmbient: { } looks } model && _between.Add(model)
                && looks.m_goalAlpha == 1) // else it fades for another reason
            {
                looks.m_goalAlpha = Alpha;
                _faded.Add(model);
            }
        }
    }

    /// <summary>Shows all again that were not between since the last call.</summary>
    public void RestoreOthers()
    {
        foreach (ModelBehaviour model in _faded)
        {
            if (!_between.Contains(model))
            {
                _faded.Remove(model);
                if (model.Live() && model.charaAmbient is { m_goalAlpha: Alpha } looks)
                {
                    looks.m_goalAlpha = 1;
                }
            }
        }
        _between.Clear();
    }

    private static bool IsBetween(DrawObjectManagerObject one, Vector3 eye, Vector3 feet)
    {
        const float HalfWidth = 12, Height = 48; // of whom must be seen
        float radius = DrawObjectManagerObject.Scaled(one.getModelRadiusXZ(), one.getModelScale());
        float height = DrawObjectManagerObject.Scaled(one.m_nameHeight, one.getModelScale());
        float reach = Math.Max(radius, height - Height); // of the wings and necks of large ones
        Vector3 place = one.m_nowPos.m_value, way = (feet - eye).Flat(), to = (place - eye).Flat(), forward = way.Unit();
        float along = Vector3.Dot(to, forward), share = along / Math.Max(way.Length(), 1);
        if (along < -reach || along > way.Length() - HalfWidth / 2 || (to - forward * along).Length() > reach + HalfWidth * share)
        {
            return false;
        }
        float lowest = float.Lerp(eye.Y, feet.Y, Math.Clamp(share, 0, 1)); // of the lines of sight at that place
        return lowest < place.Y + height && lowest + Height * share > place.Y;
    }
}
