/*
 * Keeps a sprite showing the button that stands for one logical key. The picture is set at the
 * start, when the key changes, and again in each frame in which the poller shows a pad; in other
 * frames the sprite is switched off. The controller name derived from the poller's image type is
 * the key under which pictures and words are looked up, so the constants here must match those
 * maps.
 */
namespace yxMobile;

/// <summary>Shows which button of the player's own pad does something. Without a pad it shows nothing.</summary>
public partial class GPadBtnBadge : Behaviour
{
    public const string CONTROLLER_TYPE_NAME_DUALSHOCK4 = "DualShock4";
    public const string CONTROLLER_TYPE_NAME_DUALSENSE = "DualSense";
    public const string CONTROLLER_TYPE_NAME_NSWITCH = "NSwitch";
    public const string CONTROLLER_TYPE_NAME_XBOX = "Xbox";

    public Sprite? m_target;
    public DisplayKeyCode m_iconKeyCode = DisplayKeyCode.PAD_A;

    /// <summary>
    /// Looked up on the own node at first use unless one was assigned; while none is found, each
    /// access searches again.
    /// </summary>
    public Sprite? target => m_target ??= Node.Get<Sprite>();

    public DisplayKeyCode iconKeyCode
    {
        get => m_iconKeyCode;
        set
        {
            if (m_iconKeyCode != value)
            {
                m_iconKeyCode = value;
                UpdatePadIcon();
            }
        }
    }

    private static bool IsGlobal => InputPoller.gamePadButtonMode == GamePadButtonMode.Global;

    /// <returns>Empty without a pad.</returns>
    public static string GetControllerName() => InputPoller.gamepadButtonImageType switch
    {
        GamepadButtonImageType.PS4 => CONTROLLER_TYPE_NAME_DUALSHOCK4,
        GamepadButtonImageType.PS5 => CONTROLLER_TYPE_NAME_DUALSENSE,
        GamepadButtonImageType.NSwitch => CONTROLLER_TYPE_NAME_NSWITCH,
        GamepadButtonImageType.Xbox => CONTROLLER_TYPE_NAME_XBOX,
        _ => "",
    };

    /// <summary>On this pad confirm and cancel change places outside Japan.</summary>
    public static bool IsControllerExchangeSelectKey(string controllerName) =>
        controllerName is not (CONTROLLER_TYPE_NAME_DUALSENSE or CONTROLLER_TYPE_NAME_XBOX);

    public void UpdatePadIcon() => ZQUITools.SetSpriteNameWithEnabled(target, GetPadIconName(m_iconKeyCode));

    protected override void Started() => UpdatePadIcon();

    protected override void Frame()
    {
        if (InputPoller.ShowsPad)
        {
            // Repeated although the key is the same, because the pad or the button mode can change
            // without passing through the iconKeyCode setter.
            UpdatePadIcon();
        }
        else
        {
            ZQUITools.SetEnabled(target, false);
        }
    }
}
