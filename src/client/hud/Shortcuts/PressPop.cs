namespace yxMobile;

/// <summary>Lets a node swell and settle, to answer a use that came by a key as well as one that came by a touch.</summary>
internal sealed class PressPop(Node node)
{
    private const float Swell = 1.25f, Seconds = 0.25f;

    public void Play()
    {
        node.LocalScale = new(Swell);
        ScaleTween.Begin(node, Seconds, Vector3.One).Curve = Times.EaseOut;
    }

    public void Stop()
    {
        node.Get<ScaleTween>()?.Enabled = false;
        node.LocalScale = Vector3.One;
    }
}
