namespace util;

[Spare]
public static class T3DMath
{
    public static Transform createMatrix(Vector3D cross, Vector3D up, Vector3D front) => createMatrix(cross, up, front, new());

    /// <summary>The translation stays.</summary>
    public static Transform createMatrix(Vector3D cross, Vector3D up, Vector3D front, Transform mat)
    {
        mat.m_matrix.getRight().copyFrom(cross);
        mat.m_matrix.m_up.copyFrom(up);
        mat.m_matrix.m_at.copyFrom(front);
        return mat;
    }

    public static void mat_transVector(Transform mat, Vector3D from, Vector3D into) => mat.transVector(from, into);

    /// <summary>Where a point of the game's space lies on the screen, from the upper left corner. It may lie behind the camera.</summary>
    /// <param name="screenPos">Gets x, y and, when there is room, the depth.</param>
    public static bool GetWorldToScreen(Matrix? view, Vector3D worldPos, float[] screenPos, float far, float near, float fovy)
    {
        Vector3 seen = MainCameraUtil.WorldToScreenPointFromMainCamera(worldPos.m_value * new Vector3(-1, 1, 1));
        screenPos[0] = seen.X;
        screenPos[1] = Utilzq3d.DISPLAY_H - seen.Y;
        if (screenPos.Length > 2)
        {
            screenPos[2] = seen.Z;
        }
        return true;
    }
}
