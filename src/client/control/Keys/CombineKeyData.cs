namespace yxMobile;

/// <summary>
/// A logical key that stands for another one, perhaps with more keys held. It goes down and up with its edge key, whatever the
/// others do meanwhile.
/// </summary>
public class CombineKeyData(DisplayKeyCode key, DisplayKeyCode edgeKey, int keyNum, DisplayKeyCode[]? extKeys, DisplayKeyCode[]? exclusionKeys)
{
    public readonly DisplayKeyCode key = key;
    public readonly DisplayKeyCode edgeKey = edgeKey;

    /// <summary>All of these must be held too.</summary>
    public readonly DisplayKeyCode[]? extKeys = extKeys;

    /// <summary>No more keys than this may be held in all; 0 for any number.</summary>
    public readonly int keyNum = keyNum;

    /// <summary>None of these may be held.</summary>
    public readonly DisplayKeyCode[]? exclusionKeys = exclusionKeys;

    /// <summary>It was told as pressed and not yet as released.</summary>
    public bool on;

    /// <summary>Other keys that are held keep it from going down.</summary>
    private bool IsLimited => exclusionKeys is not null || keyNum > 0;

    /// <summary>The chord that is on began with the same key: letting go of its other keys first does not make it this one.</summary>
    internal bool IsLeftFrom(CombineKeyData chord) =>
        chord.on && chord.edgeKey == edgeKey && IsLimited && (chord.extKeys?.Length ?? 0) > (extKeys?.Length ?? 0);

    public bool isExtPressed(PressedKeys controller)
    {
        if (exclusionKeys is not null)
        {
            foreach (DisplayKeyCode excluded in exclusionKeys)
            {
                if (controller.IsPressed(excluded))
                {
                    return false;
                }
            }
        }
        else if (keyNum > 0 && controller.basePressedCount > keyNum)
        {
            return false;
        }
        foreach (DisplayKeyCode more in extKeys ?? [])
        {
            if (!controller.IsPressed(more))
            {
                return false;
            }
        }
        return true;
    }
}
