namespace yxMobile;

/// <summary>The small bar with battery and clock.</summary>
public sealed partial class PhoneInfoUI : Behaviour
{
    public const string ObjectName = "InfoLUMO";

    public enum SignalType
    {
        None, ThreeG, Wifi
    }

    /// <summary>For this frame: it hides again unless it is asked each time.</summary>
    public void Show(bool f) => NotBuilt.Yet();

    public void ShowTime(bool f) => NotBuilt.Yet();

    public void SetBattery(bool bCharge, int percent) => NotBuilt.Yet();

    public void SetSignal(SignalType type, int value) => NotBuilt.Yet();
}
