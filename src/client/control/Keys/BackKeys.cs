namespace yxMobile;

/// <summary>Every way to say "back": the pad's button, backspace, and Escape, which players at a desktop try first.</summary>
public static class BackKeys
{
    /// <summary>Consumes a press.</summary>
    public static bool oneCheckBack(this MultiKeyInput keys) =>
        keys.oneCheckKey(DisplayKeyCode.KEY_CLEAR) || keys.oneCheckKey(DisplayKeyCode.KEY_ESCAPE);
}
