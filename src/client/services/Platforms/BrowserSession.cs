namespace yxMobile;

/// <summary>A visit to the browser that some phones show inside the game. Here none is ever opened. Main thread.</summary>
/// <typeparam name="T">The kind of visit; there is one of each for the whole program.</typeparam>
[Spare]
public abstract class BrowserSession<T> : Behaviour where T : BrowserSession<T>, new()
{
    private static T? s_instance;

    protected bool m_isOpened { get; set; }

    public static void OpenURL(string url) => CreateInstance();

    public static void Close() => CreateInstance();

    public static bool IsOpened() => CreateInstance().m_isOpened;

    /// <summary>Finds it or makes it.</summary>
    public static T CreateInstance()
    {
        if (!s_instance.Live())
        {
            s_instance = Scene.Find(typeof(T).Name)?.Get<T>() ?? new Node(typeof(T).Name).Add<T>();
            Scene.Keep(s_instance.Node);
        }
        return s_instance;
    }
}
