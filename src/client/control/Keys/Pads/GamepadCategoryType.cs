/*
 * Sorts pads into families; the DualShock and DualSense names share PS4.
 */
namespace yxMobile;

public enum GamepadCategoryType
{
    None = 0, Unknown = 1, PS4 = 2, NSwitch = 3, Xbox = 4
}
