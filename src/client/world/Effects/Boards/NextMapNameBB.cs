/*
 * Shows a plate with a map's name that turns with the camera. The constructor builds plate and
 * label, and Init then fills in the text and fits the width to it. After that LateFrame decides
 * anew each frame: the player's distance switches the plate on or off, while closeness to the
 * camera or an overlap with the player's gauges only makes it transparent.
 */
namespace gameMainParts;

/// <summary>Names the map behind an exit, while the player is near.</summary>
public sealed class NextMapNameBB : Behaviour
{
    private const float m_showRange = 1200;

    /// <summary>Nearer to the camera a board would grow beyond its letters.</summary>
    private const float NearestToCamera = 150;
    private const int Height = 40, SideMargins = 48;

    private readonly Sprite m_baseWidget;
    private readonly NameLabel m_labelMapName;

    internal NextMapNameBB(Node root)
    {
        root.Add(new ZQLimitScaleBillboard { m_limitMaxScale = 1 });
        m_baseWidget = root.Add("Plate").Sprite("plate");
        m_labelMapName = new(m_baseWidget.Node.Text("MapName", "", TextStyle.Button, Tones.OnInk.Title));
    }

    public void Init(string mapName)
    {
        m_labelMapName.Text = mapName;
        // The width comes from the printed text, so the text has to be set before it is measured.
        m_baseWidget.SetSize((int)m_labelMapName.Label.PrintedSize.X + SideMargins, Height);
    }

    protected override void LateFrame()
    {
        // Only the plate's node is switched. This behaviour sits on the parent, which stays
        // active, so LateFrame keeps running and can bring the plate back.
        m_baseWidget.Node.Active = Vector3.Distance(Node.Position, Game.m_myPos.m_value.Mirrored()) <= m_showRange;
        if (Camera.Main is { } camera)
        {
            Node.Rotation = camera.Node.Rotation;
            m_baseWidget.Alpha = camera.WorldToScreen(Node.Position).Z < NearestToCamera || IsBehindOwnGauges(camera) ? 0 : 1;
        }
    }

    /// <summary>The gauges have no ground: the board would show through the own name.</summary>
    private bool IsBehindOwnGauges(Camera camera)
    {
        if (MainScreen.Instance?.statusBar.Node.Get<Widget>() is not { Node.ActiveInScene: true } gauges
            || EventCamera.Find(gauges.Node.Layer)?.Node.Get<Camera>() is not { } flat)
        {
            return false;
        }
        Vector3 low = camera.WorldToScreen(m_baseWidget.Corners[0]), high = camera.WorldToScreen(m_baseWidget.Corners[2]);
        Vector3 from = flat.WorldToScreen(gauges.Corners[0]), to = flat.WorldToScreen(gauges.Corners[2]);
        // Two rectangles overlap when each begins before the other ends, on both axes: 100 to 300
        // meets 250 to 400, but 100 to 250 only touches it and does not count.
        return low.X < to.X && high.X > from.X && low.Y < to.Y && high.Y > from.Y;
    }
}
