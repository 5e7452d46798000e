namespace yxMobile;

/// <summary>What a keyboard or a pad holds down, in logical keys. Keys that stand for several others build on it.</summary>
public abstract class PressedKeys
{
    /// <summary>Told as pressed and not yet as released.</summary>
    public HashSet<DisplayKeyCode> m_pressedKeyMap = [];

    /// <summary>Keys of the base table whose real keys are held in this poll.</summary>
    public HashSet<DisplayKeyCode> m_basePressedKeyMap = [];

    public int basePressedCount => m_basePressedKeyMap.Count;

    public void OnKeyPressed(DisplayKeyCode key) => m_pressedKeyMap.Add(key);

    public void OnKeyReleased(DisplayKeyCode key) => m_pressedKeyMap.Remove(key);

    public bool IsPressed(DisplayKeyCode key) => m_pressedKeyMap.Contains(key);

    [Spare]
    public bool IsBasePressed(DisplayKeyCode key) => m_basePressedKeyMap.Contains(key);

    internal void Press(DisplayKeyCode key)
    {
        InputPoller.PostKeyEvent(DisplayEventType.Pressed, key);
        OnKeyPressed(key);
    }

    internal void Release(DisplayKeyCode key)
    {
        InputPoller.PostKeyEvent(DisplayEventType.Released, key);
        OnKeyReleased(key);
    }

    private static bool IsLeftFromChord(CombineKeyData row, CombineKeyData[] rows)
    {
        foreach (CombineKeyData chord in rows)
        {
            if (row.IsLeftFrom(chord))
            {
                return true;
            }
        }
        return false;
    }

    /// <summary>In the order of the table, so that a later row may build on an earlier one.</summary>
    internal void UpdateCombinations(CombineKeyData[] rows)
    {
        foreach (CombineKeyData row in rows)
        {
            bool edge = IsPressed(row.edgeKey);
            if (edge && !row.on && row.isExtPressed(this) && !IsLeftFromChord(row, rows))
            {
                row.on = true;
                Press(row.key);
            }
            else if (!edge && row.on)
            {
                row.on = false;
                Release(row.key);
            }
        }
    }
}
