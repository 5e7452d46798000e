namespace yxMobile;

/// <summary>Room for a character among the widgets, sunken on ink and open on paper. Dragging turns it.</summary>
public sealed record GachaPreview(Panel Room, CharaViewRenderPanel Renderer, CharaViewControl Control, Node LoadingIndicator)
{
    private const float FacingFront = 180;

    /// <summary>How high and wide a figure in a hat and with wings is, at scale 1.</summary>
    private const float FigureHeight = 54, FigureWidth = 34;

    /// <param name="usualZoom">At which a figure fills the room.</param>
    public static GachaPreview Create(Flow flow, string name, int width, int height, float usualZoom = 1)
    {
        Widget ground = flow.Put(flow.Node.Add(name).Sprite(flow.IsOnPaper ? "" : "well", flow.Depth)).Wide(width).High(height);
        Panel room = ground.Node.Add("Clip").Panel((flow.Node.GetAbove<Panel>()?.Depth ?? 0) + 1);
        room.Node.Add(new DepthStep { By = 1 }); // the window may change its depth
        (room.Clips, room.BaseClip) = (true, new(0, 0, width, height));
        Widget view = room.Node.Add("View").Widget().Touch().At(0, 0, width, height);
        Node model = view.Node.Add("Model");
        CharaViewModelClip clip = model.Add(new CharaViewModelClip { m_panel = room, m_modelScaler = model });
        CharaViewRenderPanel renderer = view.Node.Add(new CharaViewRenderPanel { m_modelParent = model, m_modelClip = clip });
        (renderer.m_scaleModel, renderer.m_offset, renderer.m_rotModel.Y) = (Math.Min(height / FigureHeight, width / FigureWidth) / usualZoom, new(0, -height / 2f + 30, 0), FacingFront);
        CharaViewControl control = view.Node.Add(new CharaViewControl { m_charaViewRenderPanel = renderer, m_enableAnalogStick = true });
        Node waiting = room.Node.Waiting(depth: 10).Node;
        return new(room, renderer, control, waiting);
    }

    /// <summary>1 is the usual size; the player's own zoom counts too.</summary>
    public float Zoom => Renderer.distance / Renderer.m_defaultDistance * Renderer.offsetScale;

    /// <summary>A model that is there already stays as it is.</summary>
    public void Attach(ORVPlayerCharacter? model)
    {
        if (model is not null && Renderer.getViewModel() != model)
        {
            Renderer.AttachModel(model);
        }
    }

    /// <summary>A hidden preview gives its model back, so it is attached again.</summary>
    public void SetShown(bool shown)
    {
        if (Room.Node.Active == shown)
        {
            return;
        }
        Room.Node.Active = shown;
        if (shown && Renderer.getViewModel() is { } model)
        {
            Renderer.AttachModel(model);
        }
    }

    public void ShowLoading() => ZQUITools.SetObjActive(LoadingIndicator, Control.isViewModelLoading);

    /// <param name="zoom">1 is the usual size.</param>
    public void Reset(float zoom)
    {
        Renderer.ResetCamera();
        Renderer.m_rotModel.Y = FacingFront;
        Renderer.ResetDragCamera();
        Renderer.offsetScale = zoom;
    }
}
