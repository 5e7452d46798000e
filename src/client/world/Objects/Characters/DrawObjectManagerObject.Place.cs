namespace yxMobile;

/// <summary>Distances and directions. Distances lie in the ground plane.</summary>
public sealed partial class DrawObjectManagerObject
{
    private const float PersonRadius = 19;

    /// <summary>Bodies count for distances only as far as they are wider than this together.</summary>
    private const float BodyAllowance = 50;
    private const float WobbleWidth = 100;

    /// <summary>Sets it apart from others at the same place; always the same for one id.</summary>
    public readonly Vector3D m_ofsWobble = new();

    public void syncGoalAndMoveGoalPos(Vector3D pos)
    {
        m_GoalPos.copyFrom(pos);
        m_moveGoalPos.copyFrom(pos);
    }

    /// <summary>Turns at once.</summary>
    public void setSyncRotate(float rotate)
    {
        m_nowRotate = m_goalRotate = rotate;
        TurnModel();
    }

    /// <summary>The squared distance to the edge of the character's body.</summary>
    /// <param name="fR">Widens the body.</param>
    public float calcDist2(Vector3D pos, float fR)
    {
        float radius = Math.Max(0, (long)m_modelRadiusXZ * m_modelScale / 100f + PersonRadius + fR - BodyAllowance);
        float dx = Math.Max(0, Math.Abs(m_nowPos.getX() - pos.getX()) - radius);
        float dz = Math.Max(0, Math.Abs(m_nowPos.getZ() - pos.getZ()) - radius);
        return dx * dx + dz * dz;
    }

    public float calcDist(Vector3D pos, float fR) => MathF.Sqrt(calcDist2(pos, fR));

    public float calcAttackDist(Vector3D pos, float fR) => calcDist(pos, m_modelAddBattleRadiusXZ * (getModelScale() / 100f) + fR);

    [Spare]
    public float calcLookAtTargetRotate(DrawObjectManagerObject? target, float defRotate) =>
        target is null ? defRotate : calcLookAtTargetRotate(target.m_nowPos, defRotate);

    /// <returns>Whole degrees; <paramref name="defRotate"/> when the character stands on the place.</returns>
    public float calcLookAtTargetRotate(Vector3D targetPos, float defRotate)
    {
        Vector3 front = targetPos.m_value - m_nowPos.m_value;
        return front.Length() < 1 ? defRotate : RotateOf(front);
    }

    public void updateWobbleOffset()
    {
        var random = new Random(m_characterId);
        m_ofsWobble.set((random.nextFloat() - 0.5f) * WobbleWidth, 0, (random.nextFloat() - 0.5f) * WobbleWidth);
    }

    /// <returns>The whole degrees of a direction in the game's space.</returns>
    public static int RotateOf(Vector3 front) => ORVPlayerCharacter.calcRotate(Mem.Vector3D.alloc(front));

    /// <summary>Turns at once, unless the way there is too short for a direction.</summary>
    private void Face(Vector3 front)
    {
        if (front.Length() < 1)
        {
            m_goalRotate = m_nowRotate;
        }
        else
        {
            setSyncRotate(RotateOf(front));
        }
    }
}
