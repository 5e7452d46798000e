namespace yxMobile;

/// <summary>Waits for packages that a phone's shop delivers after the application. Here all is there from the start. One for the process.</summary>
public sealed class AppGooglePlayAssetDelivery : Behaviour
{
    private static AppGooglePlayAssetDelivery? m_this;

    private long _since;

    /// <summary>From the second frame on.</summary>
    public bool IsDone { get; private set; }

    public static AppGooglePlayAssetDelivery Initialize()
    {
        if (!m_this.Live())
        {
            var node = new Node("AppGooglePlayAssetDeliverly");
            Scene.Keep(node);
            m_this = node.Add(new AppGooglePlayAssetDelivery());
        }
        return m_this;
    }

    protected override void Started() => _since = FrameTime.Count;

    protected override void Frame() => IsDone |= FrameTime.Count > _since;
}
