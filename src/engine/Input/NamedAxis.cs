namespace Engine;

/// <summary>An axis that can be asked for by name: keys push it, a pad or the mouse moves it directly.</summary>
internal sealed class NamedAxis(Func<float> device, KeyCode plus = KeyCode.None, KeyCode minus = KeyCode.None,
    KeyCode plusToo = KeyCode.None, KeyCode minusToo = KeyCode.None)
{
    /// <summary>A key takes this much a second, so that it reaches the end in a sixth of one.</summary>
    private const float Rate = 6;

    private float _pushed;

    public float Raw
    {
        get
        {
            float keys = (Held(plus, plusToo) ? 1 : 0) - (Held(minus, minusToo) ? 1 : 0);
            return keys != 0 ? keys : device();
        }
    }

    public float Smooth => _pushed != 0 ? _pushed : device();

    public void Advance(float seconds)
    {
        float aim = (Held(plus, plusToo) ? 1 : 0) - (Held(minus, minusToo) ? 1 : 0);
        float from = aim * _pushed < 0 ? 0 : _pushed;
        _pushed = from < aim ? Math.Min(from + Rate * seconds, aim) : Math.Max(from - Rate * seconds, aim);
    }

    private static bool Held(KeyCode a, KeyCode b) => RawInput.Key(a) || RawInput.Key(b);
}
