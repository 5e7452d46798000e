namespace gameMainParts;

/// <summary>
/// Whoever stops before a person hides their face, or is hidden by them: the camera then turns a little aside, once, and looks past the nearer
/// one's shoulder. Whoever turns it meanwhile keeps it.
/// </summary>
internal sealed class ShoulderView
{
    /// <summary>Units within which somebody is spoken to.</summary>
    private const float Reach = 110;

    /// <summary>Degrees between the view and the line through both from which on neither hides the other.</summary>
    private const float FreeAngle = 26;

    private const float SecondsOfRest = 0.3f, DegreesASecond = 70;

    private DrawObjectManagerObject? _person;
    private float _rested, _left, _yaw;

    /// <summary>Not a chest or the like.</summary>
    public static bool StandsBefore(DrawObjectManagerObject? target) => target is not null && target.isNPC() && !target.isStateFlag_TreasureBox()
        && !Game.isBattleMode() && Vector3.Distance(target.m_nowPos.m_value, Game.m_myPos.m_value) < Reach;

    /// <summary>Once a frame.</summary>
    public void Turn(CameraControlData camera, DrawObjectManagerObject? target, bool stands, float seconds)
    {
        _rested = stands && StandsBefore(target) ? _rested + seconds : 0;
        if (_rested < SecondsOfRest)
        {
            _person = null;
            return;
        }
        if (_person != target)
        {
            _person = target;
            float angle = MathF.IEEERemainder((target!.m_nowPos.m_value - Game.m_myPos.m_value).Yaw() - camera.GetRotateYCamera(), 180);
            _left = Math.Abs(angle) < FreeAngle ? angle - MathF.CopySign(FreeAngle, angle) : 0;
        }
        else if (_left == 0 || camera.GetRotateYCamera() != _yaw)
        {
            _left = 0;
            return;
        }
        float most = DegreesASecond * seconds, step = Math.Clamp(_left, -most, most);
        _left -= step;
        camera.AddRotateYCamera(step, direct: false);
        _yaw = camera.GetRotateYCamera();
    }
}
