/*
 * Shows one stamp: its picture, and around it a frame that carries the drag area and the delete
 * button. Create and Init make it with a waiting sign; Frame then runs UpdateCallback, through
 * which StampControl gets the picture and hands it to SetTexture. Delete tells the owner through
 * DeleteCallback before it destroys the node. When the screen is turned, Frame fits the size again
 * and puts the stamp back at the origin.
 */
namespace ScreenShot;

/// <summary>A stamp on the picture. While it is edited it can be dragged.</summary>
public sealed class StampItem : Behaviour
{
    public const int ERROR_MAX = 3;

    /// <summary>In each dimension, how much larger the focus frame is than the picture.</summary>
    public const int FOCUS_IMAGE_SIZE = 10;

    /// <summary>The side of the delete button.</summary>
    public const int DELETE_SIZE = 40;

    private const int IconDepth = 1;

    private readonly Picture m_texture;
    private readonly Sprite m_focus, m_deleteSprite, _deleteIcon;
    private readonly Button m_deleteButton;
    private readonly Widget m_dragArea;
    private readonly Node m_loadingIndicator;

    private ZQResolutionSettings? m_resolution;
    /// <summary>
    /// m_isFocus only permits MoveLocalPosition. It does not tell whether the frame is visible:
    /// SetTexture clears it and leaves the frame on.
    /// </summary>
    private bool m_beforeIsPortrait, m_isFocus;
    /// <summary>
    /// The picture's natural size, kept because the shown size may be smaller and Fit needs the
    /// true shape.
    /// </summary>
    private int width, height;

    private StampItem(Node root)
    {
        m_texture = root.Picture(null);
        m_focus = root.Add("Focus").Sprite("focus");
        m_dragArea = m_focus.Node.Add("DragArea").Widget().Touch(); // it and the button go with the frame
        m_dragArea.Node.Add(new DragMove { Target = root });
        m_deleteSprite = m_focus.Node.Add("Delete").Sprite("button_small").Touch();
        m_deleteSprite.Colour = Tones.Danger;
        _deleteIcon = m_deleteSprite.Node.Add("Icon").Sprite("glyph_close", IconDepth);
        _deleteIcon.SetSize(DELETE_SIZE / 2, DELETE_SIZE / 2);
        m_deleteButton = m_deleteSprite.Node.Add<Button>();
        m_deleteSprite.Node.Reachable();
        m_loadingIndicator = root.Add("Loading");
        m_loadingIndicator.Waiting();
    }

    public enum State
    {
        none, loading, end, error
    }

    public int ID { get; private set; } = -1;

    public Action<StampItem>? DeleteCallback { get; set; }

    /// <summary>Runs once a frame.</summary>
    public Action<StampItem>? UpdateCallback { get; set; }

    public bool EvenOnceConfirmed { get; set; }

    public int ErrorCount { get; set; }

    public State LoadState { get; set; }

    private bool IsPortrait => m_resolution.Live() && m_resolution.IsPortrait;

    public static StampItem Create(Node root) => root.Add(new StampItem(root));

    public void Init(int id)
    {
        ID = id;
        m_loadingIndicator.Active = true;
        // The button and the drag area are switched off themselves, not only through the frame
        // they hang on: ChangeFocus(true) shows the frame while the picture still loads, and these
        // two must wait for SetTexture.
        m_deleteSprite.Node.Active = m_focus.Node.Active = m_dragArea.Node.Active = false;
    }

    public void SetTexture(Texture picture)
    {
        m_loadingIndicator.Active = false;
        m_focus.Node.Active = m_deleteSprite.Node.Active = m_dragArea.Node.Active = true;
        m_deleteSprite.SetSize(DELETE_SIZE, DELETE_SIZE);
        m_texture.Texture = picture;
        m_isFocus = false; // what remains to be done is the player's: the frame stays
        (width, height) = (picture.Width, picture.Height);
        // The natural size has to be set first, as AdjustmentTextureSize judges by what the
        // texture measures at that moment.
        m_texture.SetSize(width, height);
        AdjustmentTextureSize();
        m_deleteButton.OnClick.Set(Delete);
    }

    /// <summary>Keeps it within the screen.</summary>
    public void AdjustmentTextureSize()
    {
        (int w, int h) = Fit(m_texture.Width, m_texture.Height, width, height, IsPortrait);
        m_texture.SetSize(w, h);
        // For a picture shown at 440 by 220 the frame is 450 by 230, the delete button sits at
        // (225, 115) on its corner, and the drag area is 480 by 260. Button and drag area overlap
        // there, so SetDepth puts the button higher.
        int frameWidth = w + FOCUS_IMAGE_SIZE, frameHeight = h + FOCUS_IMAGE_SIZE;
        m_focus.SetSize(frameWidth, frameHeight);
        m_deleteSprite.Node.LocalPosition = new(frameWidth / 2, frameHeight / 2, 0);
        m_dragArea.SetSize(w + DELETE_SIZE, h + DELETE_SIZE);
    }

    public void SetDepth(int depth)
    {
        m_texture.Depth = depth;
        m_focus.Depth = depth + 1;
        m_dragArea.Depth = depth + 2;
        m_deleteSprite.Depth = depth + 3;
        _deleteIcon.Depth = depth + 3 + IconDepth;
    }

    public void ChangeFocus(bool isFocus)
    {
        m_isFocus = isFocus;
        m_focus.Node.Active = isFocus;
    }

    /// <summary>Only while it has the focus.</summary>
    public void MoveLocalPosition(Vector3 position)
    {
        if (m_isFocus)
        {
            Node.LocalPosition = position;
        }
    }

    public void Delete()
    {
        DeleteCallback?.Invoke(this);
        Scene.Destroy(Node);
    }

    /// <param name="w">What it measures now.</param>
    /// <param name="naturalWidth">What its picture measures.</param>
    internal static (int Width, int Height) Fit(int w, int h, int naturalWidth, int naturalHeight, bool isPortrait)
    {
        (int mostWidth, int wide, int mostHeight, int high) = isPortrait ? (480, 440, 800, 760) : (1280, 1240, 720, 680);
        // A height of zero counts as square, which keeps infinity and NaN out of the sizes below.
        float shape = naturalHeight == 0 ? 1 : (float)naturalWidth / naturalHeight;
        // Width is tested first, height only if the width passes. A 960 by 480 picture in portrait
        // is wider than 480 and becomes 440 by 220; after a turn to landscape 440 and 220 are both
        // within the limits, so it gets its natural size back.
        return w > mostWidth ? (wide, (int)(wide / shape)) : h > mostHeight ? ((int)(high * shape), high) : (naturalWidth, naturalHeight);
    }

    protected override void Started()
    {
        m_resolution = ZQUITools.FindResolutionSettings();
        // The starting value, so that the first frame is not taken for a turn of the screen.
        m_beforeIsPortrait = IsPortrait;
    }

    protected override void Frame()
    {
        UpdateCallback?.Invoke(this);
        if (m_beforeIsPortrait != IsPortrait)
        {
            m_beforeIsPortrait = IsPortrait;
            AdjustmentTextureSize();
            // The old place may lie outside the turned screen.
            Node.LocalPosition = Vector3.Zero;
        }
    }
}
