namespace yxMobile;

public sealed partial class InputPoller
{
    /// <summary>Accepted and ignored: there is one table for all keyboards.</summary>
    public enum KeyboardLayoutType
    {
        QWERTY = 0, AZERTY = 1, QWERTZ = 2
    }

    public enum ShortcutKeyboardLayoutType
    {
        Origin_0 = 0, Origin_1 = 1
    }

    [Flags]
    public enum ShiftKeyType
    {
        None = 0, CTRL = 1, SHIFT = 2, ALT = 4, CtrlShift = CTRL | SHIFT, CtrlAlt = CTRL | ALT, ShiftAlt = SHIFT | ALT, All = CTRL | SHIFT | ALT
    }

    /// <summary>One logical key and the keys of the keyboard that drive it.</summary>
    public sealed class KeyboardKeyData(DisplayKeyCode key, params KeyCode[] keyCode)
    {
        public readonly DisplayKeyCode key = key;
        public readonly KeyCode[] keyCode = keyCode;
    }

    /// <summary>A chord, or a key that stands for a command.</summary>
    public sealed class KeyboardCombineKeyData(DisplayKeyCode key, DisplayKeyCode edgeKey, ShiftKeyType excludeShiftKeyType, params DisplayKeyCode[] extKeys)
        : CombineKeyData(key, edgeKey, 0, extKeys, Excluded(excludeShiftKeyType))
    {
        private static DisplayKeyCode[]? Excluded(ShiftKeyType type) => type == ShiftKeyType.None ? null :
        [
            .. type.HasFlag(ShiftKeyType.CTRL) ? [DisplayKeyCode.KEY_CONTROL] : Array.Empty<DisplayKeyCode>(),
            .. type.HasFlag(ShiftKeyType.SHIFT) ? [DisplayKeyCode.KEY_SHIFT] : Array.Empty<DisplayKeyCode>(),
            .. type.HasFlag(ShiftKeyType.ALT) ? [DisplayKeyCode.KEY_ALT] : Array.Empty<DisplayKeyCode>(),
        ];
    }
}
