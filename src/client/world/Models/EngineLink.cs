namespace zq3d;

/// <summary>Keeps the engine's models in step with the game's.</summary>
public static partial class EngineLink
{
    public static void preUpdateAll() => NotBuilt.Yet();

    public static void updateAll() => NotBuilt.Yet();
}
