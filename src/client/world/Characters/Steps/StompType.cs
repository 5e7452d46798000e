namespace gameMainParts;

/// <summary>What a step throws up. The names of the maps' footstep volumes hold these numbers.</summary>
public enum StompType
{
    NONE,
    DASH_SMOKE,
    SPLASH,
    SPLASHSMALL,
    RIPPLE,
    GRASS,
    STONE,
    SNOW,
    MAX,
}
