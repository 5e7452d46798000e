/*
 * Pushes the settings of one node into the scene when the behaviour starts. Fog and ambient light
 * go to SceneLook, while camera, bloom and sun shafts go through the main camera that the base
 * class finds, and are skipped without one.
 */
namespace yxMobile;

/// <summary>On a node of some maps: its fog, light and camera effects replace those of the map's markers.</summary>
public sealed class MapBehaviourPORV : MapLookBehaviour
{
    public AmbientSettings? m_ambientSettings;

    public AmbientSettings ambientSettings => m_ambientSettings ??= new();

    protected override void Started()
    {
        ApplyFogSettings();
        ApplyAmbientSettings();
        ApplyCameraSettins();
        ApplyBloomSettins();
        ApplySunShaftsSettings();
    }

    private void ApplyFogSettings()
    {
        fogSettings.Apply();
        // The models keep fog numbers of their own, so they must get the same ones as the scene.
        ModelBehaviour.SetMapFogParameter(fogSettings.m_fogColor, fogSettings.m_startDistance, fogSettings.m_endDistance);
    }

    private void ApplyAmbientSettings() => SceneLook.Ambient = ambientSettings.m_AmbientLight;

    private void ApplyCameraSettins()
    {
        if (cachedMainCameraBehaviour?.Node.Get<Camera>() is { } camera)
        {
            camera.Background = cameraSettings.m_background;
            camera.Clear = cameraSettings.m_clearFlags;
            camera.Far = cameraSettings.m_farClip;
        }
    }
}
