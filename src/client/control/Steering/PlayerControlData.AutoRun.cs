namespace yxMobile;

/// <summary>Walking without a held key: straight on, to a marker on the ground, or to a touched character.</summary>
public sealed partial class PlayerControlData
{
    private const string MarkerPath = "effect/TapMoveTarget/TapMoveTargetObj";

    /// <summary>This near, the marker or a corner of the way to it is reached.</summary>
    private const float ArrivalDistance = 5;

    /// <summary>A character that gets stuck after this much of its way looks for a new one; sooner, it gives up.</summary>
    private const float ReplanDistance = 50;

    /// <summary>The touched character's scene object.</summary>
    public Node? m_TargetObj;

    /// <summary>Act on the touched character when it is in range.</summary>
    public bool m_bTargetAction;

    /// <summary>The corners that are left on the way to the marker; the next one is last. Game coordinates.</summary>
    private readonly List<Vector3> m_route = [];

    /// <summary>The corners that are left on the way to the touched character; the next one is last. Game coordinates.</summary>
    private readonly List<Vector3> _wayToTarget = [];

    /// <summary>1 while the character runs by itself.</summary>
    private float m_nHoldMove;

    /// <summary>Not 0 while the character walks to <see cref="m_TargetObj"/>.</summary>
    private int m_nTargetType;

    private Node? m_tapMoveObj;
    private Vector3 m_routeStart;

    /// <summary>The distance to the next corner in the frame before; 0 when not measured yet.</summary>
    private float m_tmpTargetObjDistance;

    public bool autoRun
    {
        get => m_nHoldMove != 0;
        set
        {
            m_nHoldMove = value ? 1 : 0;
            m_tmpTargetObjDistance = 0;
            if (!value)
            {
                HideMarker();
            }
        }
    }

    private bool IsTapMoving => m_route.Count > 0;

    public void ResetAutoRun()
    {
        m_nHoldMove = 0;
        HideMarker();
        LookAtBattleTarget(force: true);
    }

    public void ResetTarget()
    {
        m_nTargetType = 0;
        m_TargetObj = null;
        m_bTargetAction = false;
        OnTouch = null;
        if (IsTapMoving)
        {
            m_nHoldMove = 0; // without its marker the run would never end
        }
        HideMarker();
    }

    public bool GetTargetCharacterId(out int groupId, out int characterId) => SceneTags.FindCharacter(m_TargetObj, out groupId, out characterId);

    public void onTouchCharacter(Node obj, bool moveflag)
    {
        if (IsTapMoving)
        {
            onTouchMap();
        }
        m_TargetObj = obj;
        m_nTargetType = moveflag ? 1 : 0;
        m_bTargetAction = moveflag;
        if (moveflag)
        {
            if (Game.getAutoRunMode() == GameDataSet.AUTORUNMODE_NONE)
            {
                MyCharacterController.LeaveTarget(); // who has stopped the run at it still faces it, and would not walk
            }
            Vector3 goal = obj.Position.Mirrored();
            WalkingRoute.Find(Game.m_myPos.m_value, goal, _wayToTarget);
            if (_wayToTarget[0] == goal) // not where it ends before somebody whom it cannot reach, as behind a counter
            {
                _wayToTarget.RemoveAt(0); // who stands there may walk on
            }
        }
    }

    public void onTouchNoCollider() => m_nTargetType = 0;

    /// <summary>A tap on the ground stops the character.</summary>
    public void onTouchMap()
    {
        m_nHoldMove = 0;
        m_nTargetType = 0;
        HideMarker();
    }

    /// <summary>Sends the character to where the ray meets the ground.</summary>
    public void onTouchMap(Ray ray)
    {
        if (!FindGoal(ray, out Vector3 goal))
        {
            return;
        }
        MyCharacterController.LeaveTarget();
        onTouchMap();
        if (!m_tapMoveObj.Live())
        {
            m_tapMoveObj = ZQResources.Load<Node>(MarkerPath)?.Copy() ?? new(MarkerPath);
        }
        m_tapMoveObj.Position = goal.Raised(20); // it is projected downward
        m_tapMoveObj.Active = true;
        autoRun = true;
        PlanRoute(Game.m_myPos.m_value);
        Walker.copyToInnerParam((m_route[^1] - m_routeStart).Yaw());
    }

    /// <summary>Leads the character from corner to corner, and stops it at the marker or where it gets no nearer.</summary>
    public void UpdateTapMove(Vector3 player_pos)
    {
        if (!IsTapMoving)
        {
            return;
        }
        if (m_route.Count > 1 && (m_route[^1] - player_pos).Flat().Length() < ArrivalDistance)
        {
            m_route.RemoveAt(m_route.Count - 1);
            m_tmpTargetObjDistance = 0;
        }
        Vector3 way = (m_route[^1] - player_pos).Flat();
        float distance = way.Length();
        bool steered = isVirtualPadTouching && !IsFixedPadMode && !IsDragButtonHeld;
        bool stalled = distance >= ArrivalDistance && m_tmpTargetObjDistance > 0 && distance >= m_tmpTargetObjDistance;
        if (stalled && !steered && (player_pos - m_routeStart).Flat().Length() > ReplanDistance)
        {
            PlanRoute(player_pos);
            return;
        }
        if (steered || stalled || distance < ArrivalDistance)
        {
            autoRun = false;
            LookAtBattleTarget(force: true);
            return;
        }
        m_tmpTargetObjDistance = distance;
        m_rotation = VectorSteps.YawRotation(way.Yaw());
    }

    private void PlanRoute(Vector3 from)
    {
        m_routeStart = from;
        m_tmpTargetObjDistance = 0;
        WalkingRoute.Find(from, m_tapMoveObj!.Position.Mirrored(), m_route);
    }

    /// <summary>
    /// The place that the ray meets. Where nobody can stand there, the last ground that it passes closely: an exit's arrow stands before the sky or a
    /// slope, and a click on it leads out.
    /// </summary>
    private static bool FindGoal(Ray ray, out Vector3 goal)
    {
        const float Farthest = 1500, Step = 30, Close = 60;
        bool meets = Casts.Ray(ray, out Hit hit, mask: CastMasks.Destinations);
        goal = hit.Point;
        if (meets && CanStandOn(hit))
        {
            return true;
        }
        for (float distance = meets ? hit.Distance : Farthest; distance > 0; distance -= Step)
        {
            Vector3 place = ray.Origin + ray.Direction * distance;
            if (GroundProbe.Below(place, out Hit ground))
            {
                goal = ground.Point;
                return ground.Distance < Close;
            }
        }
        return false;
    }

    private static bool CanStandOn(in Hit hit) => 1u << hit.Collider.Node.Layer == CastMasks.Ground
        || (Math.Abs(hit.Normal.Y) >= MyCharacterController.SteepNormalY && GroundProbe.Below(hit.Point.Raised(20), out _, depth: 100));

    private void HideMarker()
    {
        m_route.Clear();
        m_tmpTargetObjDistance = 0;
        if (m_tapMoveObj.Live())
        {
            m_tapMoveObj.Active = false;
        }
    }
}
