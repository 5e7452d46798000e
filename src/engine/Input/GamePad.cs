namespace Engine;

/// <summary>A connected game pad. It answers "nothing pressed" after it was taken away.</summary>
public sealed class GamePad
{
    public const int ButtonCount = 34;
    private readonly bool[] _held = new bool[ButtonCount], _upAfterPress = new bool[ButtonCount];
    private readonly long[] _downIn = new long[ButtonCount], _upIn = new long[ButtonCount];
    private readonly Func<long> _frame;
    private readonly Action<float, float, float>? _rumble;
    private long _anyDownIn;

    internal GamePad(string name, GamePadKind kind, Func<long> frame, Action<float, float, float>? rumble) =>
        (Name, Kind, _frame, _rumble) = (name, kind, frame, rumble);

    public string Name { get; }
    public GamePadKind Kind { get; }
    public bool Connected { get; internal set; } = true;

    /// <summary>-1 to 1, y up; exactly 0 at rest.</summary>
    public Vector2 LeftStick => Rest(RawLeft);

    public Vector2 RightStick => Rest(RawRight);

    /// <summary>0 to 1.</summary>
    public float LeftTrigger { get; internal set; }

    public float RightTrigger { get; internal set; }

    /// <summary>A button went down in this frame.</summary>
    public bool AnyDown => _anyDownIn == _frame();

    internal Vector2 RawLeft { get; set; }
    internal Vector2 RawRight { get; set; }

    public bool Button(GamePadButton button) => (uint)button < ButtonCount && _held[(int)button];

    public bool ButtonDown(GamePadButton button) => (uint)button < ButtonCount && _downIn[(int)button] == _frame();

    public bool ButtonUp(GamePadButton button) => (uint)button < ButtonCount && _upIn[(int)button] == _frame();

    /// <summary>It went up in this frame, and was still held when a button went down in the same frame.</summary>
    public bool ButtonUpAfterPress(GamePadButton button) => ButtonUp(button) && _upAfterPress[(int)button];

    /// <param name="low">Strength of the slow motor, 0 to 1.</param>
    /// <param name="high">Strength of the fast motor, 0 to 1.</param>
    public void Rumble(float low, float high, float seconds)
    {
        if (Connected)
        {
            _rumble?.Invoke(Math.Clamp(low, 0, 1), Math.Clamp(high, 0, 1), Math.Max(seconds, 0));
        }
    }

    /// <returns>False when it was so already.</returns>
    internal bool Set(GamePadButton button, bool down, long frame)
    {
        int i = (int)button;
        if ((uint)i >= ButtonCount || _held[i] == down)
        {
            return false;
        }
        _held[i] = down;
        (down ? _downIn : _upIn)[i] = frame;
        if (down)
        {
            _anyDownIn = frame;
        }
        else
        {
            _upAfterPress[i] = _anyDownIn == frame;
        }
        return true;
    }

    internal void LetGo(long frame)
    {
        for (int i = 0; i < ButtonCount; i++)
        {
            Set((GamePadButton)i, false, frame);
        }
        RawLeft = RawRight = Vector2.Zero;
        LeftTrigger = RightTrigger = 0;
    }

    /// <summary>Sticks never come to rest at the very middle, nor reach the very edge.</summary>
    private static Vector2 Rest(Vector2 raw)
    {
        const float middle = 0.125f, edge = 0.925f;
        float length = raw.Length();
        return length <= middle ? Vector2.Zero : raw / length * Math.Min((length - middle) / (edge - middle), 1);
    }
}
