namespace yxMobile;

/// <summary>Whose signs stand on the buttons.</summary>
public enum GamepadButtonImageType
{
    None = 0, Unknown = 1, PS4 = 2, PS5 = 3, NSwitch = 4, Xbox = 5
}
