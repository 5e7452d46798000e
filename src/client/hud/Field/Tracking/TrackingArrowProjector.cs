namespace yxMobile;

/// <summary>An arrow that is thrown onto the ground. It slides away from the character, and starts anew with each flash.</summary>
public sealed class TrackingArrowProjector : TrackingArrow
{
    private const float ANIM_DISTANCE_MIN = 45, SlideSpeed = 15, Height = 50, Faded = 0.05f;

    private float m_fAnimDistance = ANIM_DISTANCE_MIN;

    /// <summary>Its animation hides it in every frame without a draw.</summary>
    public override void Hide()
    {
    }

    public override void draw()
    {
        if (Model?.Get<TrackingArrowAnimation>() is not { } flash)
        {
            return;
        }
        flash.Visible = true;
        bool fadesIn = flash.m_alphaOld <= Faded && flash.m_alpha > flash.m_alphaOld;
        m_fAnimDistance = fadesIn ? ANIM_DISTANCE_MIN : m_fAnimDistance + FrameTime.Delta * SlideSpeed;
        Vector3 ahead = Vector3.Transform(new Vector3(0, Height, m_fAnimDistance), Angles.ToRotation(new(0, rotation.Y, 0)));
        Model.SetLocalPose(EnginePosition + ahead, Angles.ToRotation(new(90, rotation.Y, 0)), Vector3.One);
    }
}
