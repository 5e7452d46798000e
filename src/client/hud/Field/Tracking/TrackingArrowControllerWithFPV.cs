namespace yxMobile;

/// <summary>The guide arrow in the first-person view: it lies where the camera looks, or it could not be seen.</summary>
public sealed class TrackingArrowControllerWithFPV(TrackingArrow arrow) : TrackingArrowControllerBase(arrow)
{
    private const float InFront = 112.5f;

    public void update(Vector3 character, Vector3 target, Vector3 cameraDirection)
    {
        Vector3 toTarget = Heading(target - character);
        m_visible &= toTarget != Vector3.Zero;
        m_trackingArrow.position = character + Heading(cameraDirection) * InFront + new Vector3(0, AboveFeet, 0);
        m_trackingArrow.rotation = Facing(toTarget);
    }
}
