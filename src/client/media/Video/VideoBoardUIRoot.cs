/*
 * Opens, finds and closes the controls by display number, holding at most one for each.
 * ToggleVideo chooses between AddVideo and RemoveVideo by whether the number has an entry. An
 * entry goes either at once in RemoveVideo or, when a control ends by itself, through its
 * m_onClosed.
 */
namespace yxMobile;

/// <summary>Holds the controls that float over the video boards, one for each display number.</summary>
public sealed class VideoBoardUIRoot : Behaviour
{
    private const int PanelDepth = 3;

    private readonly Dictionary<int, VideoBoardUIController> m_videoControllerUIs = [];

    private Node m_root = null!;

    public static VideoBoardUIRoot? Find() => Scene.Find(nameof(VideoBoardUIRoot))?.Get<VideoBoardUIRoot>();

    /// <param name="t">The board: the control takes its place and turn.</param>
    /// <param name="onClick">The player wants to see the video over the whole screen.</param>
    public void AddVideo(int displayNo, Node t, float scale, Action onClick)
    {
        if (m_videoControllerUIs.ContainsKey(displayNo) || Template.Find(VideoBoardUIController.Path) is not { } template)
        {
            return;
        }
        Node control = template.Open(m_root);
        control.Position = t.Position;
        control.Rotation = t.Rotation;
        VideoBoardUIController view = control.Get<VideoBoardUIController>()!;
        (view.m_uiScale, view.m_onClick) = (scale, onClick);
        view.m_onClosed = () =>
        {
            // RemoveVideo frees the number before the old control has faded out, so a new one may
            // already stand under it. The comparison keeps the old one's late report from removing
            // the new entry.
            if (m_videoControllerUIs.GetValueOrDefault(displayNo) == view)
            {
                m_videoControllerUIs.Remove(displayNo);
            }
        };
        m_videoControllerUIs[displayNo] = view;
    }

    public void RemoveVideo(int displayNo)
    {
        // A control already closing by itself keeps its entry until it is destroyed; Close then
        // simply returns.
        if (m_videoControllerUIs.Remove(displayNo, out VideoBoardUIController? control) && control.Live())
        {
            control.Close();
        }
    }

    public void ToggleVideo(int displayNo, Node t, float scale, Action onClick)
    {
        if (m_videoControllerUIs.ContainsKey(displayNo))
        {
            RemoveVideo(displayNo);
        }
        else
        {
            AddVideo(displayNo, t, scale, onClick);
        }
    }

    public void Clear()
    {
        ZQUITools.DestroyAllChild(m_root, forceImmediate: false);
        m_videoControllerUIs.Clear();
    }

    protected override void Created()
    {
        // Controls are opened under this node, so it must exist before the first AddVideo, and
        // Clear can empty it without touching the root's own node.
        m_root = Node.Add("Root");
        m_root.Panel(PanelDepth);
    }
}
