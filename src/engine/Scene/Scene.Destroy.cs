namespace Engine;

public static partial class Scene
{
    private static readonly List<(EngineObject Thing, double Due)> s_toDestroy = [];

    /// <summary>At the end of the frame, or after some seconds of game time. Until then the thing works as before.</summary>
    public static void Destroy(EngineObject? thing, float afterSeconds = 0)
    {
        if (thing.Live())
        {
            thing.IsDoomed |= afterSeconds <= 0;
            s_toDestroy.Add((thing, afterSeconds <= 0 ? double.NegativeInfinity : FrameTime.Now + afterSeconds));
        }
    }

    public static void DestroyNow(EngineObject? thing) => thing?.DestroyNow();

    private static void DestroyDue()
    {
        for (int i = 0; i < s_toDestroy.Count; i++)
        {
            if (FrameTime.Now >= s_toDestroy[i].Due)
            {
                s_toDestroy[i].Thing.DestroyNow();
            }
        }
        s_toDestroy.RemoveAll(static entry => entry.Thing.IsDestroyed);
    }
}
