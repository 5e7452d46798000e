namespace yxMobile;

/// <summary>What the game state holds about keys and typing.</summary>
public sealed partial class GameDataSet
{
    /// <summary>The next frame drops the waiting key events.</summary>
    public bool m_flushKeyEvent;

    /// <summary>Key events do not wait for the frame.</summary>
    public bool m_interruptProcessEvent;

    /// <summary>The player types.</summary>
    public bool m_imeOn;

    // Of the two keys below the screen; -1 for none.
    public int m_softKeyLabelIndex1 = -1, m_softKeyLabelIndex2 = -1;

    private readonly MultiKeyInput m_keys = new();

    public void flushKeyEvent() => m_flushKeyEvent = true;

    public bool isImeOn() => m_imeOn;

    public void setImeOnStatus(bool on) => m_imeOn = on;

    public void inputCleanup() => m_keys.cleanup();

    public void clearSoftKeyLabelIndex() => (m_softKeyLabelIndex1, m_softKeyLabelIndex2) = (-1, -1);

    /// <summary>Turns the labels' numbers into their texts.</summary>
    public void fixSoftKeyLabel() => NotBuilt.Yet();
}
