namespace yxMobile;

/// <summary>Reads on other threads what the first screens show and play, while the window opens and the boot asks the servers.</summary>
public static class FirstAssets
{
    /// <summary>Holds the assets until the game takes them: the boot frees what nothing refers to.</summary>
    private static Task<object?[]>? s_held;

    /// <summary>Call it before the window is opened: both take about the same time.</summary>
    public static void Read() => s_held = Task.WhenAll<object?>(
        Task.Run<object?>(static () =>
        {
            Skin.Load(LocalizeSettings.GetSelectedLanguage() is { Length: > 0 } chosen ? chosen : "en"); // all share one picture
            return LoadingBackground.Load();
        }),
        Task.Run<object?>(static () => SoundManager.LoadEffects()));

    /// <summary>The game has taken them.</summary>
    public static void LetGo() => Interlocked.Exchange(ref s_held, null);
}
