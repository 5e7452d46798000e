/*
 * Names a battery's charge states; an unset value is Unknown, 0.
 */
namespace Engine;

public enum BatteryState
{
    Unknown, Charging, Discharging, Full
}
