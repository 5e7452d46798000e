/*
 * Holds a character, its pose and its view, and draws it with the renderer that all views share,
 * RenderModel2D.Main. Call create first, since it drops the model held; then attachModel or
 * createModel, and in each frame proceed and draw. The matrices follow the public pose fields only
 * when updateMatrix runs. An attached model stays the caller's, while one from createModel belongs
 * to the view and is destroyed with it.
 */
namespace yxMobile;

/// <summary>A character with its pose and a camera, in the game's space. It advances the model, and can draw it through <see cref="RenderModel2D"/>.</summary>
public sealed class CCharacterView
{
    /// <summary>Milliseconds of loading in a frame.</summary>
    public const int MODEL_PROCEED_LIMIT_TIME_MS = 100;

    private const int LargestSide = 2048;
    private const float LeastCameraScale = 0.1f, TurnFrameSeconds = 0.0167f, FullTurn = 360;

    private static readonly Vector3D m_up = new(0, 1, 0);

    /// <summary>
    /// The vectors are fixed objects whose contents change; call updateMatrix after changing them.
    /// </summary>
    public readonly Vector3D m_posModel = new(), m_posAt = new(), m_posCam = new();

    /// <summary>Degrees.</summary>
    public float m_rotModelY;

    /// <summary>
    /// The share of the square texture's height that the picture fills; below 1, draw moves the
    /// camera back.
    /// </summary>
    public float m_cameraScaleY = 1;

    private readonly Matrix m_world = new(), m_view = new();
    private readonly CharaChangeMotion _motions = new();
    private LinkCharaView? m_linkCharaView;
    private ORVPlayerCharacter? m_viewModel;
    /// <summary>
    /// m_created marks a model of the view's own, the only kind that deleteModel destroys.
    /// </summary>
    private bool m_created, m_autoTurn, m_disableAmbient = true;
    private float m_autoTurnRotSpeed = 0.5f;

    private static RenderModel2D Shared => RenderModel2D.Main;

    public void cleanup()
    {
        deleteModel();
    }

    public bool create(int clipW, int clipH)
    {
        deleteModel();
        m_rotModelY = 19;
        m_posModel.set(-28, 0, 0);
        m_posCam.set(0, 21, 105);
        m_posAt.set(0, 21, 0);
        updateMatrix();
        (m_autoTurn, m_autoTurnRotSpeed) = (false, 0.5f);
        return recreate(clipW, clipH);
    }

    /// <summary>Another rectangle for the same model and pose.</summary>
    public bool recreate(int clipW, int clipH)
    {
        // The old link must leave the registry before the field is overwritten, or it could no
        // longer be removed.
        delLinkCharaView();
        m_linkCharaView = new();
        EngineLink.getCommon().regist(m_linkCharaView, this);

        float width = MathF.Ceiling(LayoutObject.AdjustBaseScale * clipW), height = MathF.Ceiling(LayoutObject.AdjustBaseScale * clipH);
        int side = CharaViewRenderBase.LeastSide;
        // Both the plain and the scaled sizes count, as the scale may lie below 1. Starting from
        // 256, a largest size of 600 would give 512, then 1024. Doubling ends at 2048 even if more
        // is asked for.
        while (side < LargestSide && side < Math.Max(Math.Max(clipW, clipH), Math.Max(width, height)))
        {
            side *= 2;
        }
        // A height of 512 in a texture of 1024 gives 0.5. The lower limit keeps the division in
        // draw from moving the camera back more than tenfold.
        m_cameraScaleY = Math.Max(height / side, LeastCameraScale);
        // If the size changes, the shared renderer also forgets its model, and the next draw
        // attaches it again.
        Shared.Create(side, side);
        return true;
    }

    [Spare]
    public bool createModel(int modelType, Colour skinBaseColor, Colour skinShadowColor, string label)
    {
        m_viewModel?.destroy(fromCreate: false);
        m_viewModel = PreviewModels.Rebuild(new(), modelType, skinBaseColor, skinShadowColor, label);
        m_created = true;
        return true;
    }

    public bool attachModel(ORVPlayerCharacter? model)
    {
        // Destroys a model of the view's own and only lets go of an attached one. It also clears
        // m_created, so the new model will not be destroyed here.
        deleteModel();
        m_viewModel = model;
        return model is not null;
    }

    /// <returns>Null for the view's own model, which is destroyed.</returns>
    public ORVPlayerCharacter? detachModel()
    {
        // Must be read before deleteModel, which clears both fields.
        ORVPlayerCharacter? model = m_created ? null : m_viewModel;
        deleteModel();
        return model;
    }

    public void deleteModel()
    {
        if (m_created)
        {
            m_viewModel?.destroy(fromCreate: false);
        }
        (m_viewModel, m_created) = (null, false);
        // The light goes back to the map's before the shared renderer forgets the node, because
        // the node is reached through it; a model given back would otherwise stay white.
        SetAmbient(Shared.Model?.Target, ModelBehaviour.AmbientMode.Map);
        Shared.DetachModel();
    }

    public void delLinkCharaView()
    {
        if (m_linkCharaView is not null)
        {
            EngineLink.getCommon().remove(m_linkCharaView);
            m_linkCharaView = null;
        }
        SetAmbient(Shared.Model?.Target, ModelBehaviour.AmbientMode.Map);
    }

    public void exit() => deleteModel();

    /// <summary>True draws the model in white light instead of the map's.</summary>
    public void setDisableAmbient(bool disable) => m_disableAmbient = disable;

    public void updateMatrix()
    {
        m_world.setIdentity();
        m_world.setRotationZXY(0, m_rotModelY, 0);
        m_world.getPos().copyFrom(m_posModel);
        m_view.lookAt(m_posCam, m_posAt, m_up);
    }

    /// <param name="flameTime">Seconds.</param>
    public void proceed(float flameTime)
    {
        if (m_viewModel is { } model)
        {
            if (m_autoTurn)
            {
                updateMatrix();
                m_rotModelY = (m_rotModelY + flameTime / TurnFrameSeconds * m_autoTurnRotSpeed) % FullTurn;
            }
            model.proceed(flameTime, MODEL_PROCEED_LIMIT_TIME_MS, JavaSystem.currentTimeMillisStatic(), loadModel: true);
        }
        Shared.Camera?.UpdateFov();
    }

    [Spare]
    public void changeCharaMotion(int dir) => _motions.changeCharaMotion(m_viewModel, dir);

    /// <summary>Draws into the shared texture; place and order on the screen are the caller's matter.</summary>
    [Spare]
    public void draw(Graphics? g, int drawType, int dispOfsX, int dispOfsY, int pri)
    {
        if (g is null)
        {
            return;
        }
        // The node may have been destroyed since the last draw. Clearing it here lets the code
        // below attach the new body in the same call.
        if (Shared.Model is { } held && !held.Target.Live())
        {
            m_viewModel?.findLinkModel()?.detachParticle();
            Shared.DetachModel();
        }
        if (m_viewModel is not { } model || !model.isModelDrawReadyCreated())
        {
            return;
        }
        WorldView.setView(m_view);
        if (model.getEngineObject() is { } body)
        {
            // Only the first draw after a detach attaches the body and starts its particles; later
            // draws find it held.
            if (Shared.Model is null)
            {
                Shared.AttachModel(body);
                CharaViewRenderBase.StartParticles(body);
            }
            // Set at each draw, so setDisableAmbient takes effect with the next one.
            SetAmbient(body, m_disableAmbient ? ModelBehaviour.AmbientMode.White : ModelBehaviour.AmbientMode.Map);
        }

        Vector3 at = m_posAt.m_value, eye = m_posCam.m_value;
        if (m_cameraScaleY < 1)
        {
            // Scale 0.5 doubles the distance along z: with the eye at 105 and the target at 0, 105
            // is added and the eye stands at 210. The figure then takes about half the texture's
            // height.
            eye.Z += (1 / m_cameraScaleY - 1) * (eye.Z - at.Z);
        }
        Shared.Camera?.LookAtModel(at with { X = -at.X }, eye with { X = -eye.X }); // the engine's x axis runs the other way
        // The pose must reach the model before model.draw.
        model.getTransform().copyFrom(m_world);
        model.draw();
        EngineLink.getCommon().callWatch(this, LinkCharaView.CN.CCharaView_draw);
    }

    private static void SetAmbient(Node? body, ModelBehaviour.AmbientMode mode)
    {
        // A missing or destroyed node is passed over, so callers need not check.
        if (body.Live())
        {
            body.Get<ModelBehaviour>()?.GetParam<CharacterParam>()?.ambientMode = mode;
        }
    }
}
