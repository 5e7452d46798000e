/*
 * Casts a sphere with the radius of the character's model from the pivot's old place to the wished
 * one. On a hit it tries a place beside the wall plus a slide along it, then a place beside the
 * second wall, and at last stays where it was.
 */
namespace ScreenShot;

/// <summary>Keeps the pivot out of walls: it slides along them.</summary>
public sealed partial class ScreenShotCamera
{
    private const float WallGap = 1, LeastSlide = 0.00001f;

    private static float PivotRadius => Game.m_myModelRadiusXZ * Game.m_myModelScale / 100f;

    private static Vector3 KeepOutOfWalls(Vector3 from, Vector3 to)
    {
        if (!Meets(from, to, out Hit wall))
        {
            return to;
        }
        Vector3 beside = Beside(wall), slide = beside - from;
        // Without its part along the normal the slide is parallel to the wall. Head-on nothing is
        // left of it, and LeastSlide keeps Normalize from dividing by zero.
        slide -= wall.Normal * Vector3.Dot(slide, wall.Normal);
        Vector3 along = slide.Length() < LeastSlide ? Vector3.Zero : Vector3.Normalize(slide);
        Vector3 slid = beside + along * Vector3.Distance(beside, from);
        if (!Meets(from, slid, out Hit corner))
        {
            return slid;
        }
        Vector3 inCorner = Beside(corner);
        return Meets(from, inCorner, out _) ? from : inCorner;
    }

    private static Vector3 Beside(in Hit wall) => wall.Point + wall.Normal * (PivotRadius + WallGap);

    private static bool Meets(Vector3 from, Vector3 to, out Hit hit) =>
        PhysicsUtil.SphereCastWrap(from, PivotRadius, (to - from).Unit(), out hit, Vector3.Distance(from, to), MyCharacterController.WallMask);
}
