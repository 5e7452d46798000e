/*
 * Shows a character by hanging its node below a node of the interface and turning the base class's
 * camera settings into changes of that parent: distance becomes scale, shift becomes position,
 * tilt becomes the X angle. AttachModel, or Draw when the node hangs elsewhere, takes the node and
 * notes its former parent in m_oldParent. HandBack returns it when the model is detached, the
 * component is turned off or a node above is doomed. Models with m_created set are not handed
 * back.
 */
namespace yxMobile;

/// <summary>Shows a character between the widgets of a panel, without camera or texture: for lists and scrolling windows.</summary>
/// <remarks>Here a larger distance means a larger model.</remarks>
public sealed class CharaViewRenderPanel : CharaViewRenderBase
{
    /// <summary>The model hangs below it. It carries zoom, shift and tilt.</summary>
    public Node? m_modelParent;

    public CharaViewModelClip? m_modelClip;

    /// <summary>Below 0 for the default distance.</summary>
    public float m_startDistance = -1;

    /// <summary>Units of the screen for one of the world.</summary>
    public float m_scaleModel = 5;

    private float m_offsetScale = 1;
    /// <summary>
    /// Whether the model was complete at the last FollowLoading; DetachModel resets it.
    /// </summary>
    private bool m_loaded;
    private Node? m_oldParent;

    public CharaViewRenderPanel()
    {
        m_clampRotateX = new(-5, 30);
        m_clampDistance = new(70, 200);
        (m_clampPosCameraMin, m_clampPosCameraMax) = (new(-150, -200), new(150, 300));
        m_defaultDistance = m_distance = 80;
        m_offset = new(0, -130, 0);
        m_ambientMode = ModelBehaviour.AmbientMode.FixedColor;
    }

    /// <summary>A factor on the zoom.</summary>
    public float offsetScale
    {
        get => m_offsetScale;
        set
        {
            m_offsetScale = value;
            UpdateCameraMatrix();
        }
    }

    public static void SetModelLayer(ORVPlayerCharacter viewModel, int layer)
    {
        if (viewModel.getEngineObject() is { } body)
        {
            SetModelLayerRecursive(body, layer);
        }
    }

    public static void SetModelLayerRecursive(Node t, int layer)
    {
        if (t.Layer != layer)
        {
            t.Layer = layer;
        }
        foreach (Node child in t.Children)
        {
            SetModelLayerRecursive(child, layer);
        }
    }

    public override bool AttachModel(ORVPlayerCharacter? viewModel)
    {
        base.AttachModel(viewModel);
        if (viewModel is not null)
        {
            SetupPanelLayer(viewModel);
            FollowLoading(viewModel);
        }
        return viewModel is not null;
    }

    /// <summary>The model goes back to its former parent and keeps the interface's layer.</summary>
    public override ORVPlayerCharacter? DetachModel()
    {
        if (m_created)
        {
            return null;
        }
        // HandBack finds the node through m_viewModel, so it must run before the base class
        // detaches the model.
        HandBack();
        m_viewModel?.findLinkModel()?.noUpdatePose = false;
        (m_oldParent, m_loaded) = (null, false);
        return base.DetachModel();
    }

    public void SetupPanelLayer(ORVPlayerCharacter viewModel)
    {
        SetModelLayer(viewModel, UiRoot.Layer);
        viewModel.findLinkModel()?.noUpdatePose = true;
        // Without a parent or a body the model has still got its layer and its stopped pose
        // update, but it is not moved.
        if (m_modelParent is null || viewModel.getEngineObject() is not { } body)
        {
            return;
        }
        // Must be read before SetParent, or the way back is lost.
        m_oldParent = body.Parent;
        body.SetParent(m_modelParent);
        body.LocalPosition = Vector3.Zero;
    }

    public override void UpdateCameraMatrix()
    {
        // With distance 120, default distance 80 and offsetScale 1.1 the scale is 1.5 * 1.1 =
        // 1.65. Comparing X is enough, since the scale is written alike on all axes.
        float scale = m_distance / m_defaultDistance * m_offsetScale;
        if (m_modelParent is not null && m_modelParent.LocalScale.X != scale)
        {
            m_modelParent.LocalScale = new(scale);
        }
    }

    public override void ZoomCamera(float distance, float offset) => base.ZoomCamera(distance, -offset);

    /// <summary>
    /// Mirrored because a larger distance enlarges here: slider value 0.2 reaches the base class as
    /// 0.8, and getZoomValue turns 0.8 back into 0.2.
    /// </summary>
    public override void ZoomCameraForSlider(float value) => base.ZoomCameraForSlider(1 - value);

    public override float getZoomValue() => 1 - base.getZoomValue();

    public override void RotateCamera(float x, float y)
    {
        if (m_renderTarget is null || m_modelParent is null)
        {
            return;
        }
        // The angle is made signed before it is clamped, so that it can be compared with limits
        // below 0. A tilt of 28 with x = -5 would give 33 and stops at 30.
        m_modelParent.LocalEuler = new(Math.Clamp(AdjustAngle180(m_modelParent.LocalEuler.X - x), m_clampRotateX.X, m_clampRotateX.Y), 0, 0);
    }

    public override void Draw()
    {
        if (m_viewModel is not { } model || !model.isModelDrawReadyCreated() || model.getEngineObject() is not { } body)
        {
            return;
        }
        Reveal(model);
        // After a HandBack the node hangs elsewhere while m_viewModel is still set; this takes it
        // again.
        if (body.Parent != m_modelParent)
        {
            SetupPanelLayer(model);
        }
        FollowLoading(model);
        model.findLinkModel()?.noUpdatePose = true;
        // The scale multiplies with that of m_modelParent: 5 here and 1.5 there give 7.5 units for
        // one of the world.
        body.SetLocalPose(m_posModel + m_offset, Angles.ToRotation(m_rotModel with { Y = -m_rotModel.Y }), new(m_scaleModel));
        model.draw();
    }

    protected override void Started()
    {
        // A start distance of 0 counts as set; only negative values select the default.
        m_distance = m_startDistance >= 0 ? m_startDistance : m_defaultDistance;
        UpdateCameraMatrix();
    }

    /// <summary>The model's node must not go down with the window's, which ends with this frame.</summary>
    protected override void LateFrame()
    {
        // The walk starts at the own node and goes on past a doomed one; a further HandBack does
        // nothing once the node has left m_modelParent.
        for (Node? above = Node; above is not null; above = above.Parent)
        {
            if (above.IsDoomed)
            {
                HandBack();
            }
        }
    }

    protected override void TurnedOff()
    {
        base.TurnedOff();
        HandBack();
    }

    protected override void Destroyed()
    {
        DetachModel();
        DeleteModel();
    }

    private protected override void Rebuild(float uw, float vh) => m_uvRect = new((1 - uw) / 2, (1 - vh) / 2, uw, vh);

    private protected override void ApplyDrag()
    {
        base.ApplyDrag();
        m_modelParent?.LocalPosition = m_posCamera;
    }

    private void HandBack()
    {
        if (!m_created && m_viewModel?.getEngineObject() is { } body && body.Parent == m_modelParent)
        {
            // If the former parent is gone, the node is left without a parent rather than below
            // the panel.
            body.SetParent(m_oldParent.Live() ? m_oldParent : null, keepWorld: true);
        }
    }

    /// <summary>Parts that arrive later need the layer and the clipping too.</summary>
    private void FollowLoading(ORVPlayerCharacter model)
    {
        bool hasAll = model.isModelCreatedAll();
        // Runs on each call while model and textures exist but parts are still missing, once more
        // when the model is complete, then no longer. If the model becomes incomplete again, it
        // starts anew.
        if (!(m_loaded && hasAll) && (hasAll || model.isModelAndTextureCreated()))
        {
            SetModelLayer(model, UiRoot.Layer);
            m_modelClip?.Reset();
        }
        m_loaded = hasAll;
    }
}
