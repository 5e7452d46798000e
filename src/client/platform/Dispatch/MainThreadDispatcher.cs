using System.Collections;

namespace tbx;

/// <summary>Takes work from any thread and starts it on the main thread, once a frame. Long routines may also live on it: it outlives the scenes.</summary>
/// <typeparam name="T">The dispatcher itself; each has a queue of its own.</typeparam>
public abstract class MainThreadDispatcher<T> : Behaviour where T : MainThreadDispatcher<T>, new()
{
    private static readonly Queue<Action> m_execQueue = [];
    private static T? ms_instance;

    /// <summary>The first call belongs to the main thread.</summary>
    public static T Instance
    {
        get
        {
            if (ms_instance is null)
            {
                var dispatcher = new T();
                new Node(dispatcher.NodeName).Add(dispatcher);
            }
            return ms_instance!;
        }
    }

    public int mainThreadId { get; private set; }

    public bool isMainThread => mainThreadId == Environment.CurrentManagedThreadId;

    protected abstract string NodeName { get; }

    /// <summary>Any thread.</summary>
    public void Enqueue(IEnumerator routine)
    {
        lock (m_execQueue)
        {
            m_execQueue.Enqueue(() => Run(routine));
        }
    }

    /// <summary>Any thread.</summary>
    public void Enqueue(Action action) => Enqueue(ActionWrapper(action));

    /// <summary>Runs the action now when this is the main thread, else as soon as that has time.</summary>
    public void EnqueueAuto(Action action)
    {
        if (isMainThread)
        {
            action();
        }
        else
        {
            Enqueue(action);
        }
    }

    /// <summary>Starts all that is queued, also what is queued meanwhile.</summary>
    public void ExecAll()
    {
        while (Next() is { } action)
        {
            action();
        }
    }

    protected override void Created()
    {
        if (ms_instance is not null)
        {
            Scene.Destroy(Node); // there is one already
            return;
        }
        ms_instance = (T)this;
        mainThreadId = Environment.CurrentManagedThreadId;
        Scene.Keep(Node);
    }

    protected override void Frame() => ExecAll();

    protected override void Destroyed()
    {
        if (ms_instance == this)
        {
            ms_instance = null;
        }
    }

    private static Action? Next()
    {
        lock (m_execQueue)
        {
            return m_execQueue.TryDequeue(out Action? action) ? action : null;
        }
    }

    private static IEnumerator ActionWrapper(Action action)
    {
        action();
        yield break;
    }
}
