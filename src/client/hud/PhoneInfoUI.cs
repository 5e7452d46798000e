/*
 * Draws a row of status signs and a clock over the windows. Other code feeds it through SetSignal,
 * SetBattery and ShowTime, and must call Show(true) again for each frame in which the bar is to be
 * seen. Frame sets the clock, applies and clears that request, and follows the connection type of
 * the game data. Only the inner bar is switched off, not the node of this behaviour.
 */
namespace yxMobile;

/// <summary>The small bar in the top right margin: connection, signal, battery and clock.</summary>
public sealed class PhoneInfoUI : Behaviour
{
    public const string ObjectName = "InfoLUMO";

    private const string HTTP_FRAME_SPRITE = "CHAT_BTN_FRAME_NEAR";
    private const int AboveWindows = 900, Margin = 2, SignSize = 14, BatteryWidth = 22, BatteryHeight = 6, LowBattery = 30, StrongestSignal = 4;
    private const int ColonMilliseconds = 500;

    private readonly Flow _root, _clock, _battery, m_sprTCPHTTP;
    private readonly NumberLabel m_labelTimeHour, m_labelTimeMinute, m_labelBattery;
    private readonly Label m_labelTimeColon;
    private readonly Sprite m_sprBatteryBar, m_sprCharge, m_sprSignal, m_sprSignalBar;
    private bool bShow;
    private int? m_oldConnectionType;

    private PhoneInfoUI(Node node)
    {
        node.Panel(AboveWindows);
        Flow corner = node.Corner(Pivot.TopRight, Margin);
        // The old function is kept in a local, since the new one calls it. The result is moved in
        // by the screen edge and divided by the node's scale, which would otherwise scale the
        // margin too.
        Func<Vector2> unscaled = corner.Pin!;
        corner.Pin = () => (unscaled() - new Vector2(Sizes.ScreenEdgeField, 0)) / node.LocalScale.X;
        _root = corner.Row("Bar", Sizes.Small);

        m_sprTCPHTTP = _root.Row("Connection").Padded(Sizes.Small, 0);
        ((Sprite)m_sprTCPHTTP.Widget).SpriteName = HTTP_FRAME_SPRITE;
        m_sprTCPHTTP.Text("Label", "HTTP", TextStyle.Tiny);
        m_sprSignal = _root.Icon("Signal", "wifi", SignSize);
        m_sprSignalBar = _root.Icon("SignalBar", "signal", SignSize);

        _battery = _root.Row("Battery", Sizes.Hair);
        m_sprCharge = _battery.Glyph("Charge", "glyph_flash", Tone.Title, SignSize);
        Sprite frame = _battery.Icon("Frame", "gauge_thin_back").Wide(BatteryWidth + Sizes.Hair).High(BatteryHeight + Sizes.Hair);
        // The left pivot at -11, half the width of 22, keeps the left end in place while
        // SetBattery changes the width.
        m_sprBatteryBar = frame.Node.Add("Level").Sprite("batteryGreen", frame.Depth + 1).At(-BatteryWidth / 2f, 0, BatteryWidth, BatteryHeight);
        m_sprBatteryBar.Pivot = Pivot.Left;
        // A bare percent sign in a .NET number format multiplies by 100; in quotes it is plain
        // text, so 75 reads "75 %".
        m_labelBattery = new(_battery.Text("Percent", style: TextStyle.Tiny), "0' %'");

        _clock = _root.Row("Clock", gap: 0);
        m_labelTimeHour = new(_clock.Text("Hour", style: TextStyle.Tiny), "00");
        m_labelTimeColon = _clock.Text("Colon", ":", TextStyle.Tiny).Wide(Sizes.Hair + Margin);
        m_labelTimeMinute = new(_clock.Text("Minute", style: TextStyle.Tiny), "00");
        _root.Node.Active = m_sprTCPHTTP.Node.Active = false;
    }

    public enum SignalType
    {
        None, ThreeG, Wifi
    }

    public static PhoneInfoUI Create(Node parent)
    {
        Node node = parent.Add(ObjectName);
        return node.Add(new PhoneInfoUI(node));
    }

    /// <summary>For this frame: it hides again unless it is asked each time.</summary>
    public void Show(bool f) => _root.Node.Active = bShow = f;

    public void ShowTime(bool f) => _clock.SetShown(f);

    public void SetBattery(bool bCharge, int percent)
    {
        _battery.SetShown(bCharge || percent > 0); // a device without a battery tells 0
        m_sprCharge.SetShown(bCharge);
        m_sprBatteryBar.SpriteName = bCharge ? "batteryYellow" : percent > LowBattery ? "batteryGreen" : "batteryRed";
        // Whole-number division rounds down: 50 gives 11 of the 22 units, 33 gives 7.
        m_sprBatteryBar.Width = percent * BatteryWidth / 100;
        m_labelBattery.Show(percent);
    }

    public void SetSignal(SignalType type, int value)
    {
        m_sprSignal.SetShown(type == SignalType.Wifi);
        m_sprSignalBar.SetShown(type != SignalType.None);
        if (type != SignalType.None)
        {
            // ThreeG counts one step higher unless it is 0, and the result stays within 0 to 4: 1
            // becomes 2, while 4 becomes 5 and is cut back to 4.
            int level = Math.Clamp(type == SignalType.ThreeG && value > 0 ? value + 1 : value, 0, StrongestSignal);
            m_sprSignalBar.SpriteName = (type == SignalType.Wifi ? "signalw" : "signal") + level;
        }
    }

    protected override void Frame()
    {
        DateTime now = DateTime.Now;
        m_labelTimeHour.Show(now.Hour);
        m_labelTimeMinute.Show(now.Minute);
        // Lit for milliseconds 0 to 500 and clear for the rest, so the colon blinks once a second.
        m_labelTimeColon.Alpha = now.Millisecond <= ColonMilliseconds ? 1 : 0;
        Show(bShow);
        bShow = false;

        // The first type seen only sets the value to compare with, so the label stays hidden until
        // the type changes.
        if (Services.Find<GameDataSet>(INSTANCEID.GAMEDATASET) is { m_connectionType: int type } && type != (m_oldConnectionType ??= type))
        {
            m_oldConnectionType = type;
            m_sprTCPHTTP.SetShown(type != GameDataSet.CONNECTION_TCP);
        }
    }
}
