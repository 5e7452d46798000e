namespace yxMobile;

/// <summary>When something that is held happens again: at once, and then after pauses that change from one to the next. Seconds.</summary>
public sealed class RepeatPace
{
    private const float Longest = 1;

    private float _pause, _time;

    public float Start { get; set; } = 0.1f;

    public float Change { get; set; } = -0.02f;

    /// <summary>The next time comes at once.</summary>
    public void Reset() => _time = _pause = Math.Clamp(Start, 0, Longest);

    public bool IsDue(float passed)
    {
        _time += passed;
        if (_time < _pause)
        {
            return false;
        }
        (_time, _pause) = (0, Math.Clamp(_pause + Change, 0, Longest));
        return true;
    }
}
