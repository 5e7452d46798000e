namespace Widgets;

/// <summary>3D models and particles that hang below panels. Cameras leave them out; the interface draws them right after the panel's widgets.</summary>
internal static class PanelModels
{
    private static readonly Property s_range = "_ClipRange0", s_args = "_ClipArgs0";
    private static readonly List<(Renderer Model, Panel Panel)> s_held = [];

    /// <summary>Once a frame, before any camera draws.</summary>
    public static void Find()
    {
        foreach ((Renderer model, _) in s_held)
        {
            model.OnDemand = false;
        }
        s_held.Clear();
        uint layers = UiPainter.Layers;
        IReadOnlyList<Renderer> all = Renderer.All;
        for (int i = 0; i < all.Count; i++)
        {
            Renderer model = all[i];
            if ((layers >> model.Node.Layer & 1) != 0 && !model.OnDemand && model.Shared.Length > 0 && model.Node.GetAbove<Panel>() is { } panel)
            {
                model.OnDemand = true;
                s_held.Add((model, panel));
            }
        }
    }

    public static void Collect(Panel panel, List<Renderer> into)
    {
        foreach ((Renderer model, Panel holder) in s_held)
        {
            if (holder == panel && model.IsOn)
            {
                into.Add(model);
            }
        }
    }

    /// <summary>Tells the clip to materials whose shader can cut.</summary>
    public static void Cut(List<Renderer> models, ClipSet clip, in Eye eye)
    {
        if (clip.Count == 0)
        {
            return;
        }
        (Vector4 range, Vector4 args) = clip.ForModels(eye);
        foreach (Renderer model in models)
        {
            foreach (Material? material in model.Shared)
            {
                if (material.Live() && material.Has(s_range))
                {
                    material.Set(s_range, range);
                    material.Set(s_args, args);
                }
            }
        }
    }
}
