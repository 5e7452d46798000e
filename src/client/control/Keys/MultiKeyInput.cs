namespace yxMobile;

/// <summary>A handle on the keys. There is one table behind all of them: who clears it, clears it for everyone.</summary>
public sealed class MultiKeyInput
{
    private static readonly KeyMapper m_keyMapper = new();

    /// <summary>Presses and releases that are new belong to whoever writes.</summary>
    private static bool IsTyping => TextInput.IsWriting || GameMain.HasInstance && GameMain.getInstance().isImeOn();

    [Spare]
    public static DisplayKeyCode GetDisplayKeyCode(string name) => m_keyMapper.GetDisplayKeyCode(name);

    /// <param name="time">Milliseconds of the client's clock.</param>
    public void keyEvent(DisplayEventType type, DisplayKeyCode key, long time)
    {
        if (type == DisplayEventType.Pressed)
        {
            m_keyMapper.onPress(key, time);
        }
        else if (type == DisplayEventType.Released)
        {
            m_keyMapper.onRelease(key, time);
        }
    }

    /// <summary>Empties the queue of <see cref="InputPoller"/> into the table, for screens that stand before the game's own frame.</summary>
    public void takeQueuedEvents()
    {
        foreach (KeyEventData data in InputPoller.EventQueue)
        {
            if (InputPoller.IsDue(data))
            {
                keyEvent(data.type, data.keyCode, JavaSystem.currentTimeMillisStatic());
                InputPoller.RemoveKeyEvent(data);
            }
        }
    }

    public void proceed() => m_keyMapper.proceed();

    public void postProceed() => m_keyMapper.postProceed();

    public void cleanup() => m_keyMapper.clearState();

    /// <summary>Held.</summary>
    public bool checkKey(DisplayKeyCode key) => m_keyMapper.checkKey(key);

    /// <summary>Went down in this frame.</summary>
    public bool edgeKey(DisplayKeyCode key) => m_keyMapper.edgeKey(key);

    /// <summary>Consumes a press.</summary>
    public bool oneCheckKey(DisplayKeyCode key) => !IsTyping && m_keyMapper.oneCheckKey(key);

    /// <summary>Consumes a press, also while someone writes.</summary>
    public bool oneCheckKeyForToolkit(DisplayKeyCode key) => m_keyMapper.oneCheckKey(key);

    public bool edgeDoubleClick(DisplayKeyCode key) => m_keyMapper.edgeDoubleClick(key);

    /// <summary>Consumes a double click.</summary>
    public bool checkDubbleClick(DisplayKeyCode key) => m_keyMapper.checkDubbleClick(key);

    /// <summary>Consumes a tick of a key that is held.</summary>
    public bool repeatCheckKey(DisplayKeyCode key) => m_keyMapper.repeatCheckKey(key);

    public bool checkLongPressKey(DisplayKeyCode key) => m_keyMapper.checkLongPressKey(key);

    /// <summary>Consumes a long press.</summary>
    public bool oneCheckLongPressKey(DisplayKeyCode key) => m_keyMapper.oneCheckLongPressKey(key);

    /// <summary>Consumes a release.</summary>
    public bool oneCheckOffKey(DisplayKeyCode key) => !IsTyping && m_keyMapper.oneCheckOffKey(key);
}
