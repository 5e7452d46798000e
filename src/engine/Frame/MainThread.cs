using System.Collections.Concurrent;

namespace Engine;

/// <summary>The one door from other threads into the scene: posted work runs at the start of the next frame.</summary>
public static class MainThread
{
    private static readonly ConcurrentQueue<Action> s_posted = new();

    public static void Post(Action work) => s_posted.Enqueue(work);

    internal static void RunPosted()
    {
        for (int left = s_posted.Count; left > 0 && s_posted.TryDequeue(out Action? work); left--)
        {
            Guard.Run(work, "posted work", static w => w());
        }
    }
}
