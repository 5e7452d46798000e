namespace yxMobile;

/// <summary>The one place where lengths pass between the server's units and those of the models. Today both are the same.</summary>
public static class ModelScaleUtil
{
    /// <returns>A new one, for the caller to change.</returns>
    public static Vector3D FromServerScale(Vector3D v) => new(v);

    public static Vector3 FromServerScale(Vector3 v) => v;

    /// <summary>Converts it in place.</summary>
    [Spare]
    public static void ConverFromServerScale(Vector3D v) => v.m_value = FromServerScale(v.m_value);

    public static float ToServerScale(float v) => v;

    /// <returns>A new one, for the caller to change.</returns>
    [Spare]
    public static Vector3D ToServerScale(Vector3D v) => new(v);
}
