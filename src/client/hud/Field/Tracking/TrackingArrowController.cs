/*
 * Sets the arrow above the character's feet, turned towards the target, and larger the more the
 * camera looks that way.
 */
namespace yxMobile;

/// <summary>The guide arrow beside the own character, in the views from behind.</summary>
public sealed class TrackingArrowController(TrackingArrow arrow) : TrackingArrowControllerBase(arrow)
{
    private const float Lift = 5;

    public void update(Vector3 character, Vector3 target, Vector3 cameraDirection)
    {
        Vector3 toTarget = Heading(target - character);
        // This can only hide the arrow; setVisible(true) has to bring it back.
        m_visible &= toTarget != Vector3.Zero && Game.ExistsNaviPathPosList;
        // Maps -1 to 1 onto 0 to 1: a target straight ahead gives scale 1.5, one behind gives 1.
        float ahead = Vector3.Dot(toTarget, Heading(cameraDirection)) * 0.5f + 0.5f;
        m_trackingArrow.position = character + new Vector3(0, AboveFeet + Lift, 0);
        m_trackingArrow.rotation = Facing(toTarget);
        m_trackingArrow.scale = new(1 + ahead * 0.5f);
    }
}
