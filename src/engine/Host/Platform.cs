namespace Engine;

public enum Platform
{
    Windows, MacOS, Linux, Android, IPhone, PlayStation4, Switch
}
