using Engine;

namespace ClientTests;

/// <summary>The machine counts as a phone, or as another device, for a while.</summary>
public sealed class AsPhone : IDisposable
{
    private readonly Platform _before = Device.Platform;

    public AsPhone(Platform platform = Platform.Android) => Device.Platform = platform;

    public void Dispose() => Device.Platform = _before;
}
