namespace yxMobile;

/// <summary>The orbit of the follow camera as the player has set it. Angles are degrees.</summary>
public sealed class CameraControlData
{
    private const float StartPitch = 26, PitchLimit = 90;
    private const float PortraitMinDistance = 136, PortraitMaxDistance = 720;
    private const int NoOrientation = -1, Landscape = 0, Portrait = 1;

    /// <summary>Pitch, -90 to 90.</summary>
    private float m_rotX;

    /// <summary>Yaw, from 0 to below 360.</summary>
    private float m_rotY;

    public float m_distance;

    /// <summary>The last change must be shown at once, without easing.</summary>
    public bool m_direct;

    public float m_portraitDistance, m_portraitRotX;
    public float m_landscapeDistance, m_landscapeRotX;

    /// <summary>The orientation of the screen that the current values belong to.</summary>
    private int m_rotateType = NoOrientation;

    public float minDistance => ResolutionSetting.RotateScreenNormal() ? PortraitMinDistance : CameraConfig.m_minDistance;

    public float maxDistance => ResolutionSetting.RotateScreenNormal() ? PortraitMaxDistance : CameraConfig.m_maxDistance;

    /// <summary>The screen has turned since distance and pitch were taken.</summary>
    public bool IsOfOtherOrientation => m_rotateType != Orientation;

    private static int Orientation => ResolutionSetting.RotateScreenNormal() ? Portrait : Landscape;

    /// <summary>Finds where the ground ends along a segment, in tenths of its length. Engine coordinates.</summary>
    /// <param name="result">The last probe that had ground below it.</param>
    /// <returns>False when there is ground all the way, or none below the start.</returns>
    public static bool hitTestWall(Vector3 start, Vector3 end, out Vector3 result)
    {
        const int Probes = 9;
        result = default;
        if (!GroundProbe.At(start, out _) || IsPoint(start, end))
        {
            return false;
        }
        Vector3 step = (end - start) / 10;
        for (int k = 1; k <= Probes; k++)
        {
            if (!GroundProbe.At(k == Probes ? end : start + k * step, out _))
            {
                result = start + Math.Max(k - 1, 1) * step;
                return true;
            }
        }
        return false;
    }

    /// <summary>Casts a ball of the camera's size along a segment. Engine coordinates.</summary>
    /// <param name="bCutoutFade">Objects that fade count too.</param>
    /// <param name="bCamera">Walls that only stop the camera count too.</param>
    public static bool hitTestWall2(Vector3 start, Vector3 end, out Vector3 result, out Vector3 normal, bool bCutoutFade, bool bCamera)
    {
        const float Radius = 5;
        uint mask = CastMasks.Solid | (bCutoutFade ? CastMasks.Fading : 0) | (bCamera ? CastMasks.CameraWalls : 0);
        Hit hit = default;
        bool found = !IsPoint(start, end)
            && PhysicsUtil.SphereCastWrap(start, Radius, Vector3.Normalize(end - start), out hit, Vector3.Distance(start, end), mask);
        result = hit.Point;
        normal = hit.Normal;
        return found;
    }

    public void initialize()
    {
        resetRotXandDistance();
        m_rotY = 0;
        m_direct = false;
        m_rotateType = NoOrientation;
        m_portraitDistance = m_landscapeDistance = m_distance;
        m_portraitRotX = m_landscapeRotX = m_rotX;
    }

    public float GetRotateXCamera() => m_rotX;

    /// <param name="direct">Not read: the pitch is always eased.</param>
    public void SetRotateXCamera(float fRotX, bool direct) => m_rotX = Math.Clamp(fRotX, -PitchLimit, PitchLimit);

    [Spare]
    public void AddRotateXCamera(float fRotX, bool direct) => SetRotateXCamera(m_rotX + fRotX, direct);

    public void adjustRotateXCamera(float min, float max) => m_rotX = Math.Clamp(m_rotX, min, max);

    public float GetRotateYCamera() => m_rotY;

    public void SetRotateYCamera(float fRotY, bool direct)
    {
        m_rotY = (fRotY % 360 + 360) % 360;
        m_direct |= direct;
    }

    public void AddRotateYCamera(float fRotY, bool direct) => SetRotateYCamera(m_rotY + fRotY, direct);

    public float GetDistance() => m_distance;

    /// <param name="fDist">Taken as it is, also beyond the zoom limits.</param>
    public void SetDistance(float fDist, bool direct)
    {
        m_distance = fDist;
        m_direct |= direct;
    }

    /// <returns>0 at the nearest zoom, 1 at the farthest.</returns>
    public float CalcDistanceRate() => (m_distance - minDistance) / (maxDistance - minDistance);

    public bool isDirect() => m_direct;

    public void resetDirect() => m_direct = false;

    public void resetRotXandDistance()
    {
        m_rotX = StartPitch;
        m_distance = CameraConfig.m_firstDistance;
    }

    /// <summary>Remembers distance and pitch for the orientation that they belong to.</summary>
    public void updateRotateCameraPosition()
    {
        if (ResolutionSetting.RotateScreenNormal() && m_rotateType == Portrait)
        {
            (m_portraitDistance, m_portraitRotX) = (m_distance, m_rotX);
        }
        else if (m_rotateType == Landscape)
        {
            (m_landscapeDistance, m_landscapeRotX) = (m_distance, m_rotX);
        }
    }

    /// <summary>Takes the distance and pitch remembered for the screen's current orientation.</summary>
    public void setCameraPosition()
    {
        bool portrait = ResolutionSetting.RotateScreenNormal();
        SetDistance(portrait ? m_portraitDistance : m_landscapeDistance, direct: true);
        SetRotateXCamera(portrait ? m_portraitRotX : m_landscapeRotX, direct: true);
        m_rotateType = Orientation;
    }

    private static bool IsPoint(Vector3 start, Vector3 end) => Vector3.Distance(start, end) < 0.0001f;
}
