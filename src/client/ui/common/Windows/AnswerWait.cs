namespace yxMobile;

/// <summary>The one request that a window has under way, and how long its answer may take. Main thread.</summary>
public sealed class AnswerWait
{
    /// <summary>Milliseconds without a word from the server, and after it has said that it is at work. Nobody waits for ever.</summary>
    private const int UsualTime = 30000, LongestTime = 180000;

    private long _end;

    public bool IsOn { get; private set; }

    /// <summary>The answer has not come in time.</summary>
    public bool IsOver => IsOn && JavaSystem.currentTimeMillisStatic() >= _end;

    /// <param name="send">Sends the request; false when that cannot be done now.</param>
    /// <returns>False when nothing was sent, also because another request is under way.</returns>
    public bool Start(Func<bool> send)
    {
        if (IsOn || !send())
        {
            return false;
        }

        Begin();
        return true;
    }

    public void Begin() => (IsOn, _end) = (true, JavaSystem.currentTimeMillisStatic() + UsualTime);

    /// <summary>The server has the request and takes its time.</summary>
    public void Extend() => _end = JavaSystem.currentTimeMillisStatic() + LongestTime;

    public void End() => IsOn = false;
}
