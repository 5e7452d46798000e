namespace yxMobile;

/// <summary>One step of the character.</summary>
public sealed partial class PlayerControlData
{
    /// <returns>True when the player's input asks for a step; an approach to a touched character sets its own.</returns>
    public bool preUpdatePlayer(bool on_up_down, bool reset_autorun, bool on_side_l, bool on_side_r)
    {
        if (!WantsToMove(on_up_down, on_side_l, on_side_r))
        {
            return false;
        }
        if (on_up_down && reset_autorun)
        {
            onTouchMap();
        }
        return m_nTargetType == 0;
    }

    /// <summary>Takes the step past walls and along the ground, and stores the result in the game state.</summary>
    /// <param name="speed">The length of the step; negative goes backward.</param>
    /// <returns>The squared horizontal distance moved.</returns>
    public float postUpdatePlayer(bool on_up_down, float delta_time, Vector3 player_pos, bool move_flag, float speed, bool on_side_l, bool on_side_r)
    {
        Vector3 from = player_pos, step = Vector3.Zero;
        bool moves = move_flag && WantsToMove(on_up_down, on_side_l, on_side_r);
        if (moves)
        {
            bool forward = on_up_down || autoRun || m_nTargetType != 0;
            if (m_nTargetType != 0)
            {
                speed = Approach(from, delta_time);
            }
            step = Vector3.Transform(new Vector3(SteeringKeys.Axis(on_side_r, on_side_l), 0, forward ? 1 : 0), m_rotation) * speed;
            m_playerRunAnime = true;
        }
        position = from;
        if (moves)
        {
            SetGround(from.Mirrored(), step.Mirrored());
        }
        Vector3 wanted = position with { Y = from.Y };
        Vector3 to = Walker.Move(from, wanted, delta_time);
        if (moves && Vector3.Distance(to, from) < Game.getWalksSpeedMin() * delta_time)
        {
            to = from;
        }
        Game.m_myPos.m_value = position = to;
        return (to - from).Flat().LengthSquared();
    }

    /// <summary>
    /// Puts the position on the ground at the end of a step, turning the step by up to 60 degrees where the ground ends. Engine
    /// coordinates.
    /// </summary>
    /// <returns>False when no ground was found: the position is unchanged.</returns>
    public bool SetGround(Vector3 pos, Vector3 diff)
    {
        const int Turns = 10, TurnDegrees = 12;
        Vector3 offset = diff.Flat() == Vector3.Zero ? new(100, 0, 100) : diff;
        for (int i = 0; i <= Turns; i++)
        {
            int angle = (i + 1) / 2 * (i % 2 == 1 ? TurnDegrees : -TurnDegrees);
            if (GroundProbe.At(pos + (i == 0 ? diff : offset.Turned(angle)), out Hit ground))
            {
                position = ground.Point.Mirrored();
                return true;
            }
        }
        return false;
    }

    private static float WalkStep(float seconds) => Game.ClampWalkSpeed(Game.getWalkSpeed() * seconds);

    private bool WantsToMove(bool on_up_down, bool on_side_l, bool on_side_r) => on_up_down || on_side_l || on_side_r || autoRun || m_nTargetType != 0;

    private void TurnHeading(float degrees) => m_rotation = VectorSteps.YawRotation(front.Yaw() + degrees);

    /// <returns>The length of the step toward the touched character.</returns>
    private float Approach(Vector3 from, float seconds)
    {
        if (!m_TargetObj.Live())
        {
            m_nTargetType = 0;
            return 0;
        }
        float step = WalkStep(seconds);
        if (_wayToTarget.Count > 0 && (_wayToTarget[^1] - from).Flat().Length() < Math.Max(step, ArrivalDistance))
        {
            _wayToTarget.RemoveAt(_wayToTarget.Count - 1);
        }
        Vector3 way = ((_wayToTarget.Count > 0 ? _wayToTarget[^1] : m_TargetObj.Position.Mirrored()) - from).Flat();
        if (_wayToTarget.Count == 0 && way.Length() < step)
        {
            m_nTargetType = 0;
        }
        m_rotation = VectorSteps.YawRotation(way.Yaw());
        return step;
    }
}
