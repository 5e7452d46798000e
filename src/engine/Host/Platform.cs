namespace Engine;

public enum Platform
{
    Windows, MacOS, Linux, Android
}
