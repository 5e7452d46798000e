/*
 * Holds fog, camera, bloom and sun shaft settings, and hands the two effects to the main camera
 * for its subclasses. A subclass decides in its Started what is applied and in which order;
 * nothing here runs by itself.
 */
namespace yxMobile;

/// <summary>What the behaviours share that set up a map's look when they start.</summary>
public abstract class MapLookBehaviour : Behaviour
{
    public FogSettings? m_fogSettings;
    public CameraSettings m_cameraSettings = new();
    public BloomSettings m_bloomSettings = new();
    public SunShaftsSettings m_sunShaftsSettings = new();

    private MainCameraBehaviour? m_cachedMainCameraBehaviour;

    public FogSettings fogSettings => m_fogSettings ??= new();

    public CameraSettings cameraSettings => m_cameraSettings;

    public BloomSettings bloomSettings => m_bloomSettings;

    public SunShaftsSettings sunShaftsSettings => m_sunShaftsSettings;

    /// <summary>
    /// A found camera is kept, but a null is not: each read searches again until there is one.
    /// </summary>
    public MainCameraBehaviour? cachedMainCameraBehaviour => m_cachedMainCameraBehaviour ??= MainCameraBehaviour.Find();

    /// <summary>Hands the settings of the bloom to the main camera.</summary>
    protected void ApplyBloomSettins()
    {
        BloomSettings bloom = bloomSettings;
        // Values go in before the switch, so the effect is never enabled here with older numbers.
        cachedMainCameraBehaviour?.SetEffectBloom(bloom.m_intensity, bloom.m_threshold, bloom.m_thresholdColor, bloom.m_iterations);
        cachedMainCameraBehaviour?.EnableEffectBloom(bloom.m_useBloom);
    }

    protected void ApplySunShaftsSettings()
    {
        SunShaftsSettings rays = sunShaftsSettings;
        cachedMainCameraBehaviour?.SetEffectSunShafts(
            rays.m_iterations, rays.m_color, rays.m_blurRadius, rays.m_intensity, rays.m_maxRadius, rays.m_sunTransform);
        cachedMainCameraBehaviour?.EnableEffectSunShafts(rays.m_useSunShafts);
    }
}
