namespace yxMobile;

/// <summary>Hides a guide while one of some keys is held, or is not.</summary>
[Spare]
public class GPadGuideButtonControl2 : Behaviour
{
    public Node? m_target;
    public KeyData?[] m_offKeyList = [];

    private readonly MultiKeyInput m_mkeyInput = new();

    protected override void Frame()
    {
        bool hidden = false;
        foreach (KeyData? key in m_offKeyList)
        {
            hidden |= key is not null && m_mkeyInput.checkKey(key.keyCode) == key.on;
        }
        ZQUITools.SetObjActive(m_target, !hidden);
    }

    /// <param name="on">Hides while the key is held; false while it is not.</param>
    public sealed record KeyData(bool on, DisplayKeyCode keyCode);
}
