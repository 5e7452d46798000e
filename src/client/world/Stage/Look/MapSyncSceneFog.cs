/*
 * Compares the scene's fog with the values last seen on each frame, and on a change writes it into
 * the materials of all renderers below the node. Distances and colour are watched separately, each
 * only while its flag is set. Setting m_forceUpdate asks for one pass without a change.
 */
namespace yxMobile;

/// <summary>Keeps the fog of the materials below it equal to that of the scene.</summary>
[Spare]
public sealed class MapSyncSceneFog : Behaviour
{
    private static readonly List<Renderer> ms_rendererWork = new(100);

    public bool m_forceUpdate, m_syncDistance, m_syncColor;

    private float m_lastFogNear = -1, m_lastFogFar = -1;
    private Colour m_lastFogColor = Colour.Black;

    private static Colour FogColour => SceneLook.FogColour ?? SceneLook.Mood.Fog;

    /// <summary>
    /// A distance set on the scene wins. Otherwise the mood gives a share of the far clip: 0.5 with
    /// a far clip of 6000 starts the fog at 3000. Without a main camera it is 0.
    /// </summary>
    private static float FogNear => SceneLook.FogStart ?? SceneLook.Mood.FogStart * (Camera.Main?.Far ?? 0);

    private static float FogFar => SceneLook.FogEnd ?? SceneLook.Mood.FogEnd * (Camera.Main?.Far ?? 0);

    public void SyncMaterial(Material m)
    {
        if (m_syncDistance)
        {
            m.Set("_FogNear", FogNear);
            m.Set("_FogFar", FogFar);
        }
        if (m_syncColor)
        {
            m.Set("_FogCol", FogColour);
        }
    }

    /// <summary>
    /// Takes the present fog as the baseline without touching a material.
    /// </summary>
    protected override void Started() => (m_lastFogColor, m_lastFogNear, m_lastFogFar) = (FogColour, FogNear, FogFar);

    protected override void Frame()
    {
        bool moved = m_syncDistance && (FogNear != m_lastFogNear || FogFar != m_lastFogFar);
        // The limit is a squared distance, so colours less than 0.00001 apart count as equal.
        bool recoloured = m_syncColor && Vector4.DistanceSquared(FogColour.ToVector(), m_lastFogColor.ToVector()) >= 1e-10f;
        if (moved || recoloured || m_forceUpdate)
        {
            SyncFog();
        }
    }

    private void SyncFog()
    {
        Node.CollectBelow(ms_rendererWork, inactiveToo: true);
        foreach (Renderer renderer in ms_rendererWork)
        {
            SyncAll(renderer.Shared);
            SyncAll(renderer.Own);
        }
        ms_rendererWork.Clear();
        if (m_syncColor)
        {
            m_lastFogColor = FogColour;
        }
        if (m_syncDistance)
        {
            (m_lastFogNear, m_lastFogFar) = (FogNear, FogFar);
        }
        m_forceUpdate = false;
    }

    private void SyncAll(Material?[] materials)
    {
        foreach (Material? material in materials)
        {
            if (material.Live())
            {
                SyncMaterial(material);
            }
        }
    }
}
