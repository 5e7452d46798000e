namespace util;

/// <summary>The nearest hit of a cast, without new memory. Main thread; at most 100 hits are looked at.</summary>
public static class PhysicsUtil
{
    private static readonly Hit[] ms_RaycastWork = new Hit[100];

    /// <param name="layerMask">A bit for each layer.</param>
    public static bool RaycastWrap(Vector3 origin, Vector3 direction, out Hit hit, float maxDistance, uint layerMask) =>
        Nearest(Casts.RayAll(origin, direction, ms_RaycastWork, maxDistance, layerMask), false, out hit);

    /// <param name="layerMask">A bit for each layer.</param>
    public static bool SphereCastWrap(Vector3 origin, float radius, Vector3 direction, out Hit hit, float maxDistance, uint layerMask) =>
        Nearest(Casts.BallAll(origin, radius, direction, ms_RaycastWork, maxDistance, layerMask), true, out hit);

    /// <param name="skipTouching">Leaves out what the ball touched from the start: such hits have no place.</param>
    private static bool Nearest(int count, bool skipTouching, out Hit hit)
    {
        int best = -1;
        for (int i = 0; i < count; i++)
        {
            ref Hit candidate = ref ms_RaycastWork[i];
            bool touching = skipTouching && candidate.Distance == 0 && candidate.Point.LengthSquared() < Vector3D.SamePlace;
            if (!touching && (best < 0 || candidate.Distance < ms_RaycastWork[best].Distance))
            {
                best = i;
            }
        }
        hit = best < 0 ? default : ms_RaycastWork[best];
        return best >= 0;
    }
}
