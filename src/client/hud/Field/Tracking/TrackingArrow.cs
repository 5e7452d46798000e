namespace yxMobile;

/// <summary>An arrow in the world. It is seen only in the frames in which it is drawn.</summary>
public class TrackingArrow
{
    private const float ModelScale = 4;

    /// <summary>In the game's coordinates; the rotation in degrees.</summary>
    public Vector3 position, rotation, scale = Vector3.One;

    /// <summary>Null when its template is missing.</summary>
    protected Node? Model { get; private set; }

    protected Vector3 EnginePosition => position with { X = -position.X };

    public void init(string model_name)
    {
        if (!Model.Live())
        {
            Model = ZQResources.Load<Node>($"effect/tracking_arrow/{model_name}")?.Copy();
            Hide();
        }
    }

    public void destroy()
    {
        Scene.Destroy(Model);
        Model = null;
    }

    public virtual void Hide() => Model?.Active = false;

    public virtual void draw()
    {
        Model?.SetLocalPose(EnginePosition, Angles.ToRotation(rotation), scale * ModelScale);
        Model?.Active = true;
    }
}
