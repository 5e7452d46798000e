namespace yxMobile;

/// <summary>
/// The one request that its owner has under way. Each request ends once: by <see cref="End"/>, where its answer is read or its window closes,
/// or by the action for an answer that is late. The frame asks all of them; their owners need not. Main thread.
/// </summary>
public sealed class AnswerWait
{
    /// <summary>Seconds without a word from the server, and after it has said that it is at work. Nobody waits for ever.</summary>
    public const double UsualTime = 30, LongestTime = 180;

    private static readonly List<AnswerWait> s_open = [];

    /// <summary>Null while nothing is under way.</summary>
    private Action? _late;

    /// <summary>Milliseconds of the client's clock.</summary>
    private long _end;

    public bool IsOn => _late is not null;

    /// <summary>The server has the request and takes its time.</summary>
    public bool IsAtWork { get; private set; }

    /// <summary>Every frame, after the messages have been read.</summary>
    public static void ProceedAll()
    {
        for (int i = s_open.Count - 1; i >= 0; i--)
        {
            // What one does about its late answer may end others.
            if (i < s_open.Count && s_open[i] is { _late: { } late } wait && JavaSystem.currentTimeMillisStatic() >= wait._end)
            {
                wait.End();
                late();
            }
        }
    }

    /// <summary>The game ends, and nobody is left to be told.</summary>
    public static void DropAll()
    {
        while (s_open.Count > 0)
        {
            s_open[^1].End();
        }
    }

    /// <param name="send">Sends the request; false when that cannot be done now.</param>
    /// <param name="late">No answer has come in time.</param>
    /// <param name="seconds">For the answer.</param>
    /// <returns>False when nothing was sent, also because another request is under way.</returns>
    public bool Start(Func<bool> send, Action late, double seconds = UsualTime)
    {
        if (IsOn || !send())
        {
            return false;
        }

        Begin(late, seconds);
        return true;
    }

    /// <summary>For a request that is sent elsewhere. It takes the place of one that is under way.</summary>
    public void Begin(Action late, double seconds = UsualTime)
    {
        if (!IsOn)
        {
            s_open.Add(this);
        }

        _late = late;
        Extend(seconds);
        IsAtWork = false;
    }

    /// <summary>The server says that it is at work. It does nothing for a request that has ended.</summary>
    public void Extend(double seconds = LongestTime)
    {
        _end = JavaSystem.currentTimeMillisStatic() + (long)(seconds * 1000);
        IsAtWork = IsOn;
    }

    /// <returns>False when nothing was under way: the answer came too late, or nobody had asked.</returns>
    public bool End()
    {
        (_late, IsAtWork) = (null, false);
        return s_open.Remove(this);
    }
}
