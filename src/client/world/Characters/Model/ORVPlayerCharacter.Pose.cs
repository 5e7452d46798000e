namespace orv3DEngine;

/// <summary>Place, turn and size.</summary>
public sealed partial class ORVPlayerCharacter
{
    private const float Percent = 100;
    private const float LeastMoveSquared = 0.00001f;
    private const float NoDirection = 0.000001f;

    /// <summary>Degrees about the vertical axis.</summary>
    public float m_rotate;
    public float m_scaleX = 1;
    public float m_scaleY = 1;
    public float m_scaleZ = 1;
    public float m_height;

    /// <summary>Every new body is created at the initial placement, which is in the engine's space.</summary>
    public bool m_isInitPos;
    public Vector3 m_initPos;
    public Quaternion m_initRot = Quaternion.Identity;
    public Vector3 m_initScale = Vector3.One;

    /// <returns>Whole degrees from the x axis towards the z axis; 0 for no direction.</returns>
    public static int calcRotate(float x, float z) =>
        x is >= -NoDirection and < NoDirection && z is >= -NoDirection and < NoDirection ? 0 : (int)float.RadiansToDegrees(MathF.Atan2(z, x));

    /// <returns>The turn at which a character looks along the vector.</returns>
    public static int calcRotate(Vector3D front) => calcRotate(front.getZ(), front.getX());

    public static int calcRotate(Transform mat) => calcRotate(mat.m_matrix);

    public static int calcRotate(Matrix mat) => calcRotate(mat.getRight().getX(), mat.m_at.getX());

    public Matrix getTransform() => m_character?.getTransform() ?? new();

    public void setPos(Vector3D nowPos)
    {
        _standIn.Place.getPos().copyFrom(nowPos);
        if (m_character is { } body && body.getTransform().getPos().getDistanceSq(nowPos) > LeastMoveSquared)
        {
            body.getTransform().getPos().copyFrom(nowPos);
            calcTransform();
        }
    }

    /// <returns>False without a body.</returns>
    [Spare]
    public bool getPos(Vector3D pos)
    {
        m_character?.getTransform().getTranslation(pos);
        return m_character is not null;
    }

    public void calcTransform()
    {
        if (m_character?.getTransform() is not { } pose)
        {
            return;
        }
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(m_rotate));
        pose.getRight().set(cos * m_scaleX, 0, -sin * m_scaleX);
        pose.m_up.set(0, m_scaleY, 0);
        pose.m_at.set(sin * m_scaleZ, 0, cos * m_scaleZ);
    }

    public void setRotate(int rotate)
    {
        if (m_rotate != rotate)
        {
            m_rotate = rotate;
            calcTransform();
        }
    }

    /// <param name="scale">Percent.</param>
    /// <exception cref="ArgumentException">It is 0.</exception>
    public void setScale(int scale)
    {
        if (scale == 0)
        {
            throw new ArgumentException($"ORVPlayerCharacter.setScale(0) modelNo={m_modelNo}");
        }
        float factor = scale / Percent;
        if (m_scaleX != factor || m_scaleY != factor || m_scaleZ != factor)
        {
            m_scaleX = m_scaleY = m_scaleZ = factor;
            calcTransform();
        }
        findLinkModel()?.setScale(factor); // a new body begins at its own size
    }

    /// <param name="scale">Percent.</param>
    [Spare]
    public void setScaleY(int scale)
    {
        m_scaleY = scale / Percent;
        calcTransform();
    }

    /// <returns>Percent, as it was set.</returns>
    public int getScale() => (int)MathF.Round(m_scaleY * Percent);

    public float getHeight() => m_height * m_scaleY;

    /// <param name="scale">Percent of the size that the model had when it appeared.</param>
    [Spare]
    public void setModelScale(int scale)
    {
        if (findLinkModel() is { } link && getEngineObject()?.Get<ModelBehaviour>() is not null)
        {
            link.setScale(scale / Percent * link.getDefaultScale());
        }
    }

    /// <param name="rot">Degrees about the vertical axis.</param>
    public void setInitPos(Vector3D pos, float rot, float scale)
    {
        m_isInitPos = true;
        m_initPos = new(-pos.getX(), pos.getY(), pos.getZ());
        m_initRot = Angles.ToRotation(new(0, rot, 0));
        m_initScale = new(scale);
        m_character?.setInitPos(m_initPos, m_initRot, m_initScale);
        if (getEngineObject() is { } node)
        {
            node.Position = m_initPos;
            node.Rotation = m_initRot;
            node.LocalScale = m_initScale;
        }
    }

    public void setPosEngine(Vector3D pos) => m_character?.setPosEngine(pos);

    public void updatePose() => m_character?.updatePose();
}
