namespace yxMobile;

/// <summary>The scenes of the client, in their order.</summary>
public static class GameScenes
{
    public static void Register()
    {
        Scene.Register("Splash", SplashScene.Build);
        Scene.Register(StartDownload.SceneName, StartupScene.Build);
        Scene.Register(GameLoop.SceneName, GameScene.Build);
    }
}
