namespace Engine;

internal static class SoundDevice
{
    public static void Changed()
    {
    }
}
