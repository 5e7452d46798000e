using Engine;

namespace ClientTests;

/// <summary>The machine counts as a phone for a while.</summary>
public sealed class AsPhone : IDisposable
{
    private readonly Platform _before = Device.Platform;

    public AsPhone() => Device.Platform = Platform.Android;

    public void Dispose() => Device.Platform = _before;
}
