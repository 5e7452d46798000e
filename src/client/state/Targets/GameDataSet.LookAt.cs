namespace yxMobile;

/// <summary>Turns the character and the camera to a target. Angles are whole degrees.</summary>
public sealed partial class GameDataSet
{
    private readonly Vector3D _direction = new();

    public float calcLookAtTargetRotate(DrawObjectManagerObject? target) => target is null ? getRotate() : calcLookAtTargetRotate(target.m_nowPos);

    public float calcLookAtTargetRotate(Vector3D tpos)
    {
        _direction.sub(tpos, m_myPos);
        return _direction.getLength() < 1 ? getRotate() : ORVPlayerCharacter.calcRotate(_direction);
    }

    /// <param name="force">Also when the option lets the character turn on its own.</param>
    public void lookAtTarget(DrawObjectManagerObject? target, bool force)
    {
        if (target is null || !force && m_moveBackMode != MOVEBACK_MODE_CAMERA_ROTATE)
        {
            return;
        }
        float angle = calcLookAtTargetRotate(target);
        TurnMyCharacter(angle);
        if (PlayerControlData.IsEasyPadMode)
        {
            Walker.copyToInnerParam(angle, Walker.m_controlData.FollowCamera.GetRotateYCamera());
        }
    }

    /// <param name="complement">The camera glides there.</param>
    public void lookAtTargetByCamera(DrawObjectManagerObject? target, bool complement)
    {
        if (target is not null && !PlayerControlData.IsFixedPadMode)
        {
            m_myCameraCfgBack.m_ang[1] = calcLookAtTargetRotate(target);
            m_myCameraCfgBack.m_complement = complement;
        }
    }
}
