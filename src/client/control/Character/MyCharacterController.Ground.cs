namespace gameMainParts;

/// <summary>Puts the character's feet on what is below them. Engine coordinates.</summary>
public sealed partial class MyCharacterController
{
    /// <summary>Nobody stands on a face whose normal points up no more than this.</summary>
    public const float SteepNormalY = 0.3f;

    /// <summary>The character steps down this far without falling.</summary>
    private const float StepDown = 5;

    private const float FootRadius = 3.5f;

    /// <summary>The ground mesh is looked for from this far above the check height, so that it is found uphill too.</summary>
    private const float MeshProbeHeight = 100;

    /// <summary>The character stood on the ground after the previous check.</summary>
    private bool m_tmpGround;

    /// <summary>Seconds for which a falling character has not got anywhere.</summary>
    private float m_stopInterval;

    /// <param name="newPos">Comes in <paramref name="heightOffset"/> above the feet, like <paramref name="oldPos"/>, and goes out at the feet.</param>
    public void CheckGroundMesh(Vector3 oldPos, ref Vector3 newPos, float heightOffset, float delta_time)
    {
        Vector3 requested = newPos, foot = newPos.Raised(-heightOffset);
        bool overSolid = FeelForSolid(requested, out Hit solid);
        Vector3 stand = overSolid ? StandOn(solid, foot) : foot;
        RescueFromHanging(ref stand);

        bool moved = oldPos.X != requested.X || oldPos.Z != requested.Z;
        bool overMesh = moved
            ? FindMeshAlong(oldPos, requested, delta_time, out Hit mesh)
            : GroundProbe.Below(oldPos.Raised(MeshProbeHeight), out mesh);
        if (!overMesh && !moved && m_isGroundS)
        {
            newPos = stand;
        }
        else if (overMesh || (!moved && FeelForSolid(oldPos.Raised(MeshProbeHeight), out mesh) && solid.Normal.Y > SteepNormalY))
        {
            newPos = overSolid && mesh.Point.Y < stand.Y ? stand : StandOnMesh(mesh.Point.Y, foot);
        }
        else
        {
            newPos = oldPos.Raised(-heightOffset);
            return;
        }

        ChooseFootsteps(requested);
        if (m_isGroundS)
        {
            m_accelY = 0;
            if (!m_tmpGround || PlaysJumpMotion())
            {
                jumpEnd();
            }
        }
        m_tmpGround = m_isGroundS;
    }

    private static bool FeelForSolid(Vector3 from, out Hit hit) =>
        PhysicsUtil.SphereCastWrap(from, FootRadius, -Vector3.UnitY, out hit, GroundProbe.Depth, CastMasks.Solid);

    /// <summary>Looks for the ground mesh at the end of a step, then a little way back along it.</summary>
    private static bool FindMeshAlong(Vector3 from, Vector3 to, float seconds, out Hit hit)
    {
        const int Probes = 10;
        Vector3 back = (from - to).Unit() * Game.getWalksSpeedMin() * seconds / Probes;
        hit = default;
        for (int i = 0; i < Probes; i++)
        {
            if (GroundProbe.Below((to + back * i).Raised(MeshProbeHeight), out hit))
            {
                return true;
            }
        }
        return false;
    }

    private Vector3 StandOn(in Hit solid, Vector3 foot)
    {
        const float Touching = 0.3f;
        float above = foot.Y - solid.Point.Y;
        bool steep = solid.Normal.Y <= SteepNormalY;
        if (above <= StepDown && !steep && m_accelY <= 0)
        {
            setGround();
            return foot with { Y = solid.Point.Y };
        }
        if (steep)
        {
            foot += solid.Normal.Flat();
        }
        if (m_isGroundS && Math.Abs(above) <= Touching)
        {
            return foot with { Y = solid.Point.Y };
        }
        clearGround();
        return foot;
    }

    private Vector3 StandOnMesh(float height, Vector3 foot)
    {
        if (foot.Y <= height || (m_isGroundS && foot.Y - height < StepDown))
        {
            setGround();
            return foot with { Y = height };
        }
        clearGround();
        return foot;
    }

    /// <summary>A character that is wedged between steep faces stands after a second, so that it can jump out.</summary>
    private void RescueFromHanging(ref Vector3 stand)
    {
        const float SamePlace = 0.1f, Patience = 1;
        bool hangs = !m_isGroundS && m_accelY < 0 && Vector3.Distance(stand, m_tmpPos) < SamePlace
            && Game.m_controlMode == GameDataSet.CTRLMODE_NORMAL;
        m_stopInterval = hangs ? m_stopInterval + FrameTime.Delta : 0;
        if (m_stopInterval > Patience)
        {
            stand = m_tmpPos;
            setGround();
        }
    }

    private void ChooseFootsteps(Vector3 from)
    {
        if (SetStompSmoke() is not { } steps)
        {
            return;
        }
        if (m_isGroundS && GroundProbe.Below(from, out Hit ground, mask: DrawObjectManager.WalkableMask))
        {
            DrawObjectManager.SetGroundAttribute(steps.Node, steps, ground);
        }
        else
        {
            steps.SetAttribute(GroundAttribute.None);
        }
    }
}
