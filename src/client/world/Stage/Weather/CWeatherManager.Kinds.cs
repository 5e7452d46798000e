/*
 * Turns a weather number into effects in the scene. Build first looks the number up in the table
 * of effects that follow the camera, then runs the switch for what needs more: fixed places,
 * tinted fog, fog rings or streaks of wind. A kind may use both, as WEATHER_WIND and
 * WEATHER_FOG_LEAF do. Build only adds, so changeWeather calls initialize before it to clear the
 * old effects and reset the shared offset and follow flag.
 */
namespace gameMainParts;

/// <summary>The kinds of weather, by the numbers that servers and maps use, and what each is made of.</summary>
public sealed partial class CWeatherManager
{
    /// <summary>
    /// A number that is in neither the table nor the switch, such as 0 or 27, builds nothing and
    /// raises no error.
    /// </summary>
    public const int WEATHER_NONE = 0, WEATHER_SNOW = 1, WEATHER_SAKURA = 2, WEATHER_RAIN = 3, WEATHER_FIREWORKS = 4, WEATHER_GHOST = 5;
    public const int WEATHER_STEAM = 6, WEATHER_SANDSTORM = 7, WEATHER_SPARKS = 8, WEATHER_WIND = 9, WEATHER_SUNRISE = 10;
    public const int WEATHER_CONFETTI = 11, WEATHER_SNOWSTORM = 12, WEATHER_LEAF = 13, WEATHER_FOG = 14, WEATHER_FOG_LEAF = 15;
    public const int WEATHER_DEEPFOG = 16, WEATHER_DRAGONSPARKS = 17, WEATHER_SPARKFESTIVAL = 18, WEATHER_MANA = 19, WEATHER_DUSTFOG = 20;
    public const int WEATHER_FALLAQUA = 21, WEATHER_FIREFLY = 22, WEATHER_DEEPFOG2 = 23, WEATHER_SEAWIND = 24;
    public const int WEATHER_DUSTFOGFALLSANDS = 25, WEATHER_HARD_RAIN = 26, WEATHER_MANA_GREEN = 28, WEATHER_MANA_PURPLE = 29;
    public const int WEATHER_MANA_RED = 30, WEATHER_MANA_YELLOW = 31, WEATHER_DEEPFOG_GRAY = 32;

    private const string ParticleFolder = "effect/Particle/";

    /// <summary>
    /// Tints are multiplied into the effect's own colour. The white one leaves red, green and blue
    /// alone and takes only the alpha down to 0.78 of its value.
    /// </summary>
    private static readonly Colour s_whiteFog = new(1, 1, 1, 0.78f), s_greyFog = new(0.56f, 0.56f, 0.56f, 0.78f), s_duskFog = new(0.41f, 0.41f, 0.57f, 0.78f);

    // Places in the engine's space, the same in every zone.
    private static readonly Vector3 s_fireworksPlace = new(-10950, -50, 7038), s_sunrisePlace = new(-15150, -53, 7038);
    /// <summary>
    /// One copy of the sparks is placed at each of these points.
    /// </summary>
    private static readonly Vector3[] s_sparkPlaces = [new(-8800, 20, 7400), new(-8659, 28, 6887), new(-8902, 29, 6401), new(-8800, 18, 5138.655f)];

    /// <summary>The effect that follows the camera, for the kinds that have a plain one.</summary>
    private static readonly Dictionary<int, (string Name, float Up, float Ahead, bool AtOwnHeight)> s_following = new()
    {
        [WEATHER_SNOW] = ("ParticleObj", 100, 500, false),
        [WEATHER_SAKURA] = ("ParticleObjSakura", 30, 200, false),
        [WEATHER_RAIN] = ("ParticleObjRain", 180, 270, false),
        [WEATHER_GHOST] = ("ParticleObjGhost2", 10, 300, false),
        [WEATHER_STEAM] = ("ParticleObjVolcanoSteam", 0, 300, true),
        [WEATHER_SANDSTORM] = ("ParticleObjSandStorm", 0, 400, true),
        [WEATHER_SPARKS] = ("ParticleObjSparks", 0, 300, true),
        [WEATHER_WIND] = ("ParticleObjLeaf", 60, 300, false),
        [WEATHER_CONFETTI] = ("ParticleObjConfetti", 120, 300, false),
        [WEATHER_SNOWSTORM] = ("ParticleObjSnowStorm", 100, 400, true),
        [WEATHER_LEAF] = ("ParticleObjLeaf2", 60, 300, false),
        [WEATHER_FOG_LEAF] = ("ParticleObjLeaf2", 60, 300, false),
        [WEATHER_MANA] = ("ParticleObjMana", 0, 300, true),
        [WEATHER_DUSTFOG] = ("ParticleObjDustFog", 0, 400, true),
        [WEATHER_FALLAQUA] = ("ParticleObjFallAqua", 180, 270, false),
        [WEATHER_FIREFLY] = ("ParticleObjFirefly", 50, 300, true),
        [WEATHER_DUSTFOGFALLSANDS] = ("ParticleObjDustFogFallSands", 0, 400, true),
        [WEATHER_HARD_RAIN] = ("ParticleObjHardRain", 180, 270, false),
        [WEATHER_MANA_GREEN] = ("ParticleObjMana_Green", 0, 300, true),
        [WEATHER_MANA_PURPLE] = ("ParticleObjMana_Purple", 0, 300, true),
        [WEATHER_MANA_RED] = ("ParticleObjMana_Red", 0, 300, true),
        [WEATHER_MANA_YELLOW] = ("ParticleObjMana_Yellow", 0, 300, true),
    };

    private void Build(int weather)
    {
        // Up and Ahead become the offset from the camera. With AtOwnHeight the height counts from
        // the own character instead: snow hangs 100 above the camera and 500 ahead, a snowstorm
        // 100 above the character and 400 ahead.
        if (s_following.TryGetValue(weather, out (string Name, float Up, float Ahead, bool AtOwnHeight) effect))
        {
            BeforeCamera(effect.Name, effect.Up, effect.Ahead, effect.AtOwnHeight);
        }
        switch (weather)
        {
            case WEATHER_FIREWORKS:
                Fireworks();
                break;
            case WEATHER_WIND:
                // The leaves from the table are already there; this adds the streaks.
                // WEATHER_SEAWIND has no table entry and so shows streaks alone.
                Wind(angle: 45, endWidth: 36);
                break;
            case WEATHER_SEAWIND:
                Wind(angle: 90, endWidth: 100);
                break;
            case WEATHER_SUNRISE:
                Fixed("SunriseLensFlare", s_sunrisePlace);
                // The flare needs this layer on the main camera. The next initialize turns it off
                // again, so other kinds need not do so.
                MainCameraUtil.SetEnableFlareLayerForMainCamera(enable: true, add: false);
                break;
            case WEATHER_FOG:
                Fog("ParticleObjFog", s_whiteFog);
                break;
            case WEATHER_FOG_LEAF:
                // Adds fog to the leaves from the table. The offset is shared, so once the fog has
                // loaded its 0 up and 400 ahead replace the 60 and 300 of the leaves for both
                // effects.
                BeforeCamera("ParticleObjFog", 0, 400, atOwnHeight: true);
                break;
            case WEATHER_DEEPFOG:
                Fog("ParticleObjFog", s_whiteFog);
                // The ring comes on top of the fog. It is centred on the own character and leaves
                // the offset that Fog has just set untouched.
                FogRing("fogring", s_whiteFog, shadowless: true);
                break;
            case WEATHER_DEEPFOG2:
                Fog("ParticleObjFog", s_greyFog);
                FogRing("fogring", s_duskFog, shadowless: false);
                break;
            case WEATHER_DEEPFOG_GRAY:
                Fog("ParticleObjFogGray", s_whiteFog);
                FogRing("fogring_half", s_whiteFog, shadowless: true);
                break;
            case WEATHER_DRAGONSPARKS:
                DragonSparks();
                break;
            case WEATHER_SPARKFESTIVAL:
                // Both parts stand at fixed places, so nothing of this kind follows the camera.
                DragonSparks();
                Fireworks();
                break;
        }
    }

    /// <summary>
    /// Three separate effects share one place; if one is missing, the others still show.
    /// </summary>
    private void Fireworks()
    {
        Fixed("ParticleObjFireWorksTail", s_fireworksPlace);
        Fixed("ParticleObjFireWorksSmileTail", s_fireworksPlace);
        Fixed("ParticleObjFireWorksBig", s_fireworksPlace);
    }

    private void DragonSparks() => Array.ForEach(s_sparkPlaces, place => Fixed("ParticleObjDragonSparks", place));
}
