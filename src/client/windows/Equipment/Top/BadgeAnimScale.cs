namespace yxMobile;

/// <summary>A badge that swells and shrinks, once in two seconds.</summary>
public sealed class BadgeAnimScale : Behaviour
{
    private const float Period = 2, Least = 0.8f, Swell = 0.5f;

    public required Sprite m_sprite;

    protected override void Frame()
    {
        if (m_sprite.Live())
        {
            float time = (float)(FrameTime.RealNow % Period);
            m_sprite.Node.LocalScale = new(Least + Swell * MathF.Sin(time <= Period / 2 ? time : Period - time));
        }
    }
}
