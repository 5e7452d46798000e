namespace yxMobile;

/// <summary>What the buttons of one kind of pad mean.</summary>
public sealed class GpadControllerData : PressedKeys
{
    /// <summary>One list, or one for each <see cref="GamePadButtonMode"/>. Each holds the button that goes back, then the one that confirms.</summary>
    public required GpadKeyData[][] m_modeFlipKeyMap;

    public required GpadKeyData[] m_baseKeyTable;
    public required GamePadCombineKeyData[] m_combDispKeyMap;

    /// <summary>PAD_ANY was told as pressed and not yet as released.</summary>
    public bool m_pressedAnyKey;

    /// <summary>Shares its tables and sets with this one.</summary>
    public GpadControllerData Clone() => (GpadControllerData)MemberwiseClone();

    /// <returns>Null when there is none.</returns>
    public GpadKeyData[]? ModeFlip(GamePadButtonMode mode) =>
        m_modeFlipKeyMap.Length == 0 ? null : m_modeFlipKeyMap[mode == GamePadButtonMode.Global && m_modeFlipKeyMap.Length > 1 ? 1 : 0];

    /// <summary>Takes what the pad says now.</summary>
    public void UpdateBasePressedKeyMap(GamePad pad)
    {
        m_basePressedKeyMap.Clear();
        foreach (GpadKeyData row in m_baseKeyTable)
        {
            if (pad.Button((GamePadButton)row.keyCode))
            {
                m_basePressedKeyMap.Add(row.key);
            }
        }
    }

    /// <summary>All that is pressed counts as released.</summary>
    internal void LetGo()
    {
        foreach (DisplayKeyCode key in m_pressedKeyMap.ToArray())
        {
            Release(key);
        }
        foreach (GpadKeyData row in m_modeFlipKeyMap.SelectMany(static list => list).Concat(m_baseKeyTable))
        {
            row.on = false;
        }
        foreach (GamePadCombineKeyData row in m_combDispKeyMap)
        {
            row.on = false;
        }
        if (m_pressedAnyKey)
        {
            m_pressedAnyKey = false;
            InputPoller.PostKeyEvent(DisplayEventType.Released, DisplayKeyCode.PAD_ANY);
        }
    }
}
