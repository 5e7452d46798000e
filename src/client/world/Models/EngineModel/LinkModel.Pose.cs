/*
 * Carries the game's pose and scale over to the engine object and its target circle. setScale
 * hands a new scale to the behaviours at once, while the node and the circle take it at the next
 * updatePose.
 */
namespace zq3d;

/// <summary>Place and size. Lengths are world units.</summary>
public sealed partial class LinkModel
{
    public float modelRadiusXZ;
    public float modelScale = 1;
    private int nameHeight = 48;

    /// <param name="m">In the game's space. Its place and the way it faces count.</param>
    public void updatePose(Matrix m, bool isDebug)
    {
        if (noUpdatePose || engineObject is not { } node)
        {
            return;
        }
        // X is negated in the place and in the yaw below, as the two spaces mirror each other
        // along that axis.
        Vector3 place = m.getPos().m_value with { X = -m.getPos().m_value.X }, facing = m.m_at.m_value;
        // Radians: facing (1, 0, 0) gives a yaw of -90 degrees, and (0, 1, 1) a pitch of -45.
        float yaw = MathF.Atan2(-facing.X, facing.Z), pitch = facing.Y == 0 ? 0 : -MathF.Atan2(facing.Y, m.m_at.getLengthXZ());
        node.Position = place;
        node.LocalRotation = Quaternion.CreateFromYawPitchRoll(yaw, pitch, 0);
        node.LocalScale = new(modelScale);
        if (targetCircle.Live())
        {
            targetCircle.Position = place + Vector3.UnitY * ProjectorHeight;
            targetCircle.Get<TargetCircleAnimation>()?.Scale = modelScale;
        }
    }

    public void setRadiusXZ(float r) => modelRadiusXZ = r;

    public void setScale(float s)
    {
        modelScale = s;
        GiveScale();
    }

    public void setNameHeight(int height) => nameHeight = height;

    [Spare]
    public float getDefaultScale() => FirstBehaviour?.modelDefaultScale ?? 1;

    private void GiveScale()
    {
        foreach (ModelBehaviour behaviour in behaviours)
        {
            behaviour.modelScale = modelScale;
        }
    }
}
