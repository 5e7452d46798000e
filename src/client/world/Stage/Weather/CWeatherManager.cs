/*
 * Holds which weather is meant and runs the effects that show it. A caller sets the world or local
 * number, copies one of them to the current number, and calls changeWeather, which clears the
 * scene through initialize, lets Build add effects and places them at once. After that, proceed
 * moves them in each frame and drives the wind. The effects of one weather share a single offset
 * and a single follow flag, so what one builder sets holds for all of them.
 */
namespace gameMainParts;

/// <summary>Shows the weather of the zone, or of the area that the own character stands in, and keeps it before the camera.</summary>
public sealed partial class CWeatherManager
{
    private const string ParentName = "WeatherEffects";

    private readonly List<(Node Effect, bool AtOwnHeight)> m_weatherObjList = [];

    /// <summary>From the camera to the effects that follow it, along its axes as seen from above.</summary>
    private Vector3 m_weatherOffset;

    private CWindObjManager? m_windObjManager;
    /// <summary>
    /// True after initialize. A single Fixed effect turns it off for the whole weather, because
    /// Follow would move the fixed effect too.
    /// </summary>
    private bool m_isWeatherFollowCamera;
    public int m_worldWeather;
    private int m_currentWeather, m_localWeather;
    private Node? m_weatherEffectsParent;

    /// <summary>
    /// Asked anew each time, so a changed option counts from the next call.
    /// </summary>
    private bool IsSwitchedOff => !Options.isWeatherEffect();

    public static Node? findWeatherEffectParent() => Scene.Find(ParentName);

    public void setWorldWeather(int no) => m_worldWeather = no;

    public void setLocalWeather(int no) => m_localWeather = no;

    public int getCurrentWeather() => m_currentWeather;

    /// <summary>Shows with the next <see cref="changeWeather"/>.</summary>
    public void changeCurrentToWorld() => m_currentWeather = m_worldWeather;

    /// <summary>Shows with the next <see cref="changeWeather"/>.</summary>
    public void changeCurrentToLocal() => m_currentWeather = m_localWeather;

    /// <summary>Takes all effects away; the kind of weather stays known.</summary>
    public void initialize()
    {
        release();
        m_weatherOffset = Vector3.Zero;
        m_isWeatherFollowCamera = true;
        // Starts disabled; only Wind enables it, so other kinds of weather get no streaks.
        m_windObjManager = new() { enable = false };
        MainCameraUtil.SetEnableFlareLayerForMainCamera(enable: false, add: true);
        MainCameraUtil.SetEnableFlareLayerForSkyCamera(enable: true, add: true);
        m_weatherEffectsParent = findWeatherEffectParent();
    }

    /// <summary>
    /// Leaves no wind manager and no parent behind, so initialize must run before anything is built
    /// again.
    /// </summary>
    public void release()
    {
        m_weatherObjList.ForEach(static entry => Scene.DestroyNow(entry.Effect));
        m_weatherObjList.Clear();
        m_windObjManager?.release();
        m_windObjManager = null;
        m_weatherEffectsParent = null;
    }

    /// <summary>Builds the effects of the current weather anew.</summary>
    public void changeWeather()
    {
        // Runs even when effects are switched off, so that the old ones disappear.
        initialize();
        if (!IsSwitchedOff)
        {
            Build(m_currentWeather);
            // Places the new effects now, so that they do not wait for the next frame at the spot
            // where they were loaded.
            proceed();
        }
    }

    /// <summary>In every frame, after the camera has moved.</summary>
    public void proceed()
    {
        // Switching the option off only stops the movement here; the effects are taken away by the
        // next changeWeather, initialize or release.
        if (IsSwitchedOff)
        {
            return;
        }
        if (m_isWeatherFollowCamera && m_weatherObjList.Count > 0 && MainCameraUtil.getMainCameraObject() is { } camera)
        {
            // Negates X to get from the game's space to the engine's: a character at X 1200 stands
            // at -1200 there.
            Follow(camera, Game.m_myPos.m_value with { X = -Game.m_myPos.getX() });
        }
        m_windObjManager?.proceed();
    }

    private void Follow(Node camera, Vector3 own)
    {
        // Only the turn about the vertical axis counts, so looking up or down does not lift or
        // sink the weather. Without any turn, a camera at (10, 50, 20) and an offset of (0, 100,
        // 500) give (10, 150, 520).
        Quaternion turn = Angles.ToRotation(new(0, camera.Euler.Y, 0));
        Vector3 ahead = camera.Position + Vector3.Transform(m_weatherOffset, turn);
        foreach ((Node effect, bool atOwnHeight) in m_weatherObjList)
        {
            if (!effect.Live())
            {
                // An effect may have been destroyed elsewhere; its entry stays in the list until
                // release.
                continue;
            }
            // Matches "fogring_half" as well. Rings surround the character, so they take neither
            // the offset nor the camera's turn.
            if (effect.Name.Contains("fogring"))
            {
                effect.Position = own;
                continue;
            }
            effect.Rotation = turn;
            // With the character at height 20 and an offset of 50 up, the effect stays at 70
            // however high the camera is.
            effect.Position = atOwnHeight ? ahead with { Y = own.Y + m_weatherOffset.Y } : ahead;
        }
    }

    /// <returns>Null when the effect is missing.</returns>
    private Node? Add(string path, bool atOwnHeight)
    {
        Node? effect = ZQResources.Load<Node>(path, true)?.Copy(m_weatherEffectsParent);
        if (effect is not null)
        {
            // Being listed is what lets Follow move the effect and release destroy it.
            m_weatherObjList.Add((effect, atOwnHeight));
        }
        return effect;
    }

    private Node? BeforeCamera(string name, float up, float ahead, bool atOwnHeight = false)
    {
        Node? effect = Add(ParticleFolder + name, atOwnHeight);
        if (effect is not null)
        {
            // Replaces the offset for all following effects, so the last one that loads decides. A
            // missing effect leaves it as it was.
            m_weatherOffset = new(0, up, ahead);
        }
        return effect;
    }

    private void Fixed(string name, Vector3 place)
    {
        // Set before loading, so following stops even when the effect is missing.
        m_isWeatherFollowCamera = false;
        Add(ParticleFolder + name, atOwnHeight: false)?.Position = place;
    }

    private void Fog(string name, Colour colour) => Tint(BeforeCamera(name, 0, 400, atOwnHeight: true)?.GetBelow<Particles>(), colour);

    private void FogRing(string name, Colour colour, bool shadowless)
    {
        // Uses Add and not BeforeCamera, to keep the offset that the fog has set.
        MeshRenderer? ring = Add("effect/fogring/" + name, atOwnHeight: true)?.GetBelow<MeshRenderer>();
        Tint(ring, colour);
        if (shadowless)
        {
            ring?.Shadow = ShadowMode.Off;
        }
    }

    private void Wind(float angle, float endWidth)
    {
        // Relies on initialize having made the manager, as changeWeather does before Build.
        m_windObjManager!.enable = true;
        m_windObjManager.angle = angle;
        m_windObjManager.SetWidth(CWindObjManager.UsualStartWidth, endWidth);
    }

    /// <summary>What the effect itself lets through stays.</summary>
    private static void Tint(Renderer? renderer, Colour colour)
    {
        // Only the first material is tinted; a missing renderer or an empty list is passed over.
        if (renderer?.Own is [{ } material, ..])
        {
            // Multiplies and does not replace: an alpha of 0.5 under a tint of 0.78 becomes 0.39.
            material.Colour *= colour;
        }
    }
}
