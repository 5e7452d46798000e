namespace yxMobile;

/// <summary>The scenes of the client, in their order.</summary>
public static class GameScenes
{
    /// <summary>Readies the first scenes on other threads. Call it before the window opens, which takes as long.</summary>
    public static void LoadAhead() => StartupScene.LoadAhead();

    public static void Register()
    {
        Scene.Register("Splash", SplashScene.Build);
        Scene.Register(StartDownload.SceneName, StartupScene.Build);
        Scene.Register(GameLoop.SceneName, GameScene.Build);
    }
}
