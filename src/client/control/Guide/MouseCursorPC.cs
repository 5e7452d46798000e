namespace yxMobile;

/// <summary>A mouse pointer drawn by the interface. It starts hidden; whoever needs it activates its node.</summary>
[Spare]
public sealed class MouseCursorPC : Behaviour
{
    private ZQResolutionSettings? m_zqResoSettings;

    protected override void Created() => m_zqResoSettings = Scene.Find(nameof(ZQResolutionSettings))?.Get<ZQResolutionSettings>();

    protected override void Started() => Node.Active = false;

    protected override void Frame()
    {
        float scale = m_zqResoSettings?.GetScale(ZQResolutionSettings.ScaleType.RESO_SCALE) ?? 1;
        Node.LocalPosition = Vector3.Truncate(new Vector3(RawInput.Mouse - new Vector2(Screen.Width / 2, Screen.Height / 2), 0) / scale);
    }
}
