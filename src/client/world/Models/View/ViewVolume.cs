namespace zq3d;

/// <summary>What the main camera could see at the last <see cref="proceed"/>.</summary>
public sealed class ViewVolume
{
    private const int Sides = 6;

    public readonly Matrix m_view = new();

    /// <summary>Null until there has been a main camera.</summary>
    private Plane[]? m_frustum;

    /// <summary>That of the common environment.</summary>
    public static ViewVolume Instance => ZQ3dEnvironment.getCommon().getViewVolume();

    public void setTransform(Matrix m) => m_view.copyFrom(m);

    public void proceed()
    {
        if (Camera.Main is not null)
        {
            MainCameraUtil.CalculateFrustumPlanesFromMainCamera().CopyTo(m_frustum ??= new Plane[Sides], 0);
        }
    }

    /// <summary>Every box counts as seen until there has been a camera.</summary>
    public bool isViewable(DispBBox? box)
    {
        if (box is null)
        {
            return false;
        }
        if (m_frustum is null)
        {
            proceed();
        }
        Bounds bounds = box.m_cachedBounds;
        foreach (Plane side in m_frustum ?? [])
        {
            if (Plane.DotCoordinate(side, bounds.Centre) < -Vector3.Dot(Vector3.Abs(side.Normal), bounds.Extents))
            {
                return false;
            }
        }
        return true;
    }
}
