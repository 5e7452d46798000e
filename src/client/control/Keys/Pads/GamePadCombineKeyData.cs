namespace yxMobile;

/// <summary>A chord of a pad, or a button that stands for a command.</summary>
public sealed class GamePadCombineKeyData : CombineKeyData
{
    /// <summary>Only while no more buttons are held than the chord has.</summary>
    public GamePadCombineKeyData(DisplayKeyCode key, DisplayKeyCode edgeKey, params DisplayKeyCode[] extKeys)
        : base(key, edgeKey, extKeys.Length + 1, extKeys, null)
    {
    }

    /// <param name="anyNumber">Whatever else is held.</param>
    public GamePadCombineKeyData(DisplayKeyCode key, DisplayKeyCode edgeKey, bool anyNumber)
        : base(key, edgeKey, anyNumber ? 0 : 1, null, null)
    {
    }
}
