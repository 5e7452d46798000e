namespace yxMobile;

/// <summary>The two keys below the screen of a handset.</summary>
public sealed partial class GameDataSet
{
    /// <summary>The right mouse button takes the place of the first key.</summary>
    public static bool checkAndSet_SoftKey1() => RawInput.KeyDown(KeyCode.Mouse1);

    /// <returns>True when the key went down in this frame.</returns>
    public static bool checkAndSet_SoftKey2(MultiKeyInput? keys) => keys?.oneCheckKey(DisplayKeyCode.KEY_SOFT2) == true;
}
