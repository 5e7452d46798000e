namespace ScreenShot;

/// <summary>Puts a copy of the own character onto a floor or a table in the picture of the device's camera.</summary>
public sealed class ARController : Behaviour
{
    public const float MIN_SCALE = 0.005f, MAX_SCALE = 0.05f;

    private ArState m_lastState;
    private ORVPlayerCharacter? m_myCharacter;
    private LinkModel? m_linkModel;
    private bool m_drawCharacter;
    private Vector3 m_characterPosition;
    private Quaternion m_characterRotation = Quaternion.Identity;
    private float m_characterScale = MIN_SCALE;

    /// <summary>It does not blink by itself.</summary>
    public CharacterAnimationEye? AnimationEye { get; private set; }

    /// <summary>A tap moves the copy.</summary>
    public bool IsPlaceCharacter { get; set; }

    public bool IsPauseEmote { get; private set; }

    /// <summary>In each frame in which the copy could not be placed, or could.</summary>
    public Action? OnCannotPlaced { get; set; }

    public Action? OnCanPlaced { get; set; }

    private static IArService? Service => ArSession.Service;

    public static bool CanPlace() => Service?.PlaneCount > 0;

    public void Init()
    {
        m_myCharacter = Game.createMyCharacter2();
        m_linkModel = m_myCharacter.findLinkModel();
        if (m_linkModel is not null)
        {
            m_linkModel.noUpdatePose = true;
        }
        (m_characterPosition, m_characterRotation, m_characterScale) = (Vector3.Zero, Quaternion.Identity, MIN_SCALE);
        AdoptModel();
        IsPlaceCharacter = IsPauseEmote = m_drawCharacter = false;
        m_lastState = ArSession.State;
    }

    public new void Release()
    {
        m_myCharacter?.destroy(fromCreate: false);
        (m_myCharacter, m_linkModel, AnimationEye) = (null, null, null);
        (m_characterPosition, m_characterRotation) = (Vector3.Zero, Quaternion.Identity);
        IsPlaceCharacter = IsPauseEmote = m_drawCharacter = false;
        Scene.Destroy(Node);
    }

    /// <summary>Once a frame, before the two below.</summary>
    public void Proceed()
    {
        ArState state = ArSession.State;
        if (m_lastState == ArState.SessionTracking && state == ArState.SessionInitializing)
        {
            Service?.Reset(); // it has lost its way; a placed copy stays where it is
        }
        m_lastState = state;
        if (IsPlaceCharacter)
        {
            (CanPlace() ? OnCanPlaced : OnCannotPlaced)?.Invoke();
        }
    }

    /// <summary>The copy goes to where a finger has just come down, and looks at the player.</summary>
    public void PlaceCharacter()
    {
        if (!IsPlaceCharacter || !CanPlace() || InputPoller.CountPoint == 0 || EventCamera.Hovered is not null
            || InputPoller.Points[0] is not { phase: TouchPhase.Began } touch || !Service!.HitsPlane(touch.position, out Vector3 place))
        {
            return;
        }
        Vector3 towards = ((Service.Eye?.Position ?? Vector3.Zero) - m_characterPosition) with { Y = 0 };
        m_characterRotation = VectorSteps.YawRotation(towards.Yaw());
        m_characterPosition = place;
        m_drawCharacter = true;
    }

    public void Draw()
    {
        if (!m_drawCharacter || m_myCharacter is not { } copy)
        {
            return;
        }
        copy.getEngineObject()?.SetLocalPose(m_characterPosition, m_characterRotation, new(m_characterScale));
        copy.proceed(FrameTime.Delta, CCharacterView.MODEL_PROCEED_LIMIT_TIME_MS, JavaSystem.currentTimeMillisStatic(), loadModel: true);
        copy.draw();
        AdoptModel();
    }

    public void SetScale(float scale) => m_characterScale = Math.Clamp(scale, MIN_SCALE, MAX_SCALE);

    public void EmoteCharacter(int id)
    {
        if (m_drawCharacter)
        {
            m_myCharacter?.changeAction(id, repeat: false, force: true);
        }
    }

    public void PauseEmoteCharacter()
    {
        if (m_drawCharacter)
        {
            IsPauseEmote = !IsPauseEmote;
            m_myCharacter?.MyCharaMotionPause(IsPauseEmote, isEmote: true, IsPauseEmote ? 0 : 1);
        }
    }

    /// <summary>The body may come only frames after the copy was made.</summary>
    private void AdoptModel()
    {
        if (AnimationEye is null && m_myCharacter?.getEngineObject() is { } body)
        {
            body.Get<ModelBehaviour>()?.m_isAR = true;
            AnimationEye = body.GetBelow<CharacterAnimationEye>(true);
            AnimationEye?.Enabled = false;
        }
    }
}
