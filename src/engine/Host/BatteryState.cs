namespace Engine;

public enum BatteryState
{
    Unknown, Charging, Discharging, NotCharging, Full
}
