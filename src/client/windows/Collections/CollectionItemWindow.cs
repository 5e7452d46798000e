/*
 * Shows a picture with its title and text, and polls the shared image store until the texture is
 * there. Create opens the template and calls Init, which starts the load and sets the state to
 * kLoading. Frame then asks the store again on each frame until the state becomes kEnd, with the
 * texture fitted and shown, or kError, after too many failures. The close button destroys the node
 * and then tells the two callbacks.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>One picture with its title and its text. The picture comes from the server when it is first seen.</summary>
public sealed class CollectionItemWindow : WindowView
{
    public const string Path = "Collection/CollectionItemWindow";

    /// <summary>How often a picture that did not come is asked for again.</summary>
    private const int kErrorCountMax = 3;

    private const int Above = 200, Width = 520, PictureWidth = 400, PictureHeight = 300;

    private readonly Picture _picture;
    private readonly Node _loading;
    private readonly Label _title, _message;

    /// <summary>
    /// The count of failures is never set back, so the retries are shared by the whole life of the
    /// window.
    /// </summary>
    private int m_collectionId, m_errorCont;
    private Action? m_closeCallback, _onClose;

    private CollectionItemWindow(Node root) : base(root.Dialog("glyph_image", ButtonKind.Reward, Width))
    {
        _title = Window.Header.Text("Title", style: TextStyle.Title, tone: Tone.Title);
        // The room keeps its 400 by 300 while SetMainTexture resizes just the picture inside it.
        // The waiting sign lies in the same room.
        Widget room = Window.Body.Put(Window.Body.Node.Add("Room").Widget().At(0, 0, PictureWidth, PictureHeight));
        room.Node.Get<FlowItem>()!.Alignment = Pivot.Centre;
        _picture = room.Node.Add("Texture").Picture(null, Window.Body.Depth).At(0, 0, PictureWidth, PictureHeight);
        _loading = room.Node.Waiting(depth: Window.Body.Depth).Node;
        _message = Window.Body.Paragraph("Message");
        Window.Footer.Button("BtnClose", Texts.MES_INDEX_COMMON_CLOSE_STR, ButtonKind.Yes).Cancels().OnClick.Add(Close);
    }

    private enum State
    {
        kNone, kLoading, kEnd, kError
    }

    private State m_state { get; set; }

    private static CollectionItemImage Images => Game.m_collectionItemImage;

    /// <param name="parent">Null for the interface itself.</param>
    /// <returns>Null when there is no interface.</returns>
    public static CollectionItemWindow? Create(Node? parent, int collectionId, string title, string message, string linkTwitterId, Action onClose)
    {
        CollectionItemWindow? window = ZQUITools.OpenPrefab(parent, Template.Find(Path), once: true, addDepth: Above)?.Get<CollectionItemWindow>();
        window?.Init(collectionId, title, message, linkTwitterId, onClose);
        return window;
    }

    /// <param name="linkTwitterId">Nothing shows it.</param>
    public void Init(int collectionId, string title, string message, string linkTwitterId, Action onClose)
    {
        _ = linkTwitterId;
        (m_collectionId, _onClose, m_state) = (collectionId, onClose, State.kLoading);
        (_title.Text, _message.Text) = (title, message);
        Images.StartLoad(collectionId);
    }

    /// <summary>For the logic that opened it. It runs before the other one.</summary>
    public void setCloseCallback(Action callback) => m_closeCallback = callback;

    /// <summary>Fits the picture into its room without bending it.</summary>
    public void SetMainTexture(Texture texture)
    {
        // Full height is tried first, and the width decides. A texture of 800 by 400 has aspect 2
        // and would be 600 wide at height 300, so it becomes 400 by 200; one of 300 by 300 fits as
        // 300 by 300. The cast to double keeps the division from dropping the fraction.
        double aspect = (double)texture.Width / texture.Height;
        int width = (int)(aspect * _picture.Height);
        if (width <= PictureWidth)
        {
            _picture.SetSize(width, _picture.Height);
        }
        else
        {
            _picture.SetSize(PictureWidth, (int)(PictureWidth / aspect));
        }
        _picture.Texture = texture;
    }

    public override bool CheckFocus() => true;

    /// <summary>
    /// Runs when the module is loaded, so the template is known under Path before Create looks for
    /// it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new CollectionItemWindow(root)));

    protected override void Frame()
    {
        if (m_state != State.kLoading)
        {
            return;
        }
        if (Images.IsError(m_collectionId))
        {
            // The first three failures ask for the picture again; the fourth ends the polling with
            // kError.
            if (++m_errorCont <= kErrorCountMax)
            {
                Images.Reload(m_collectionId);
            }
            else
            {
                m_state = State.kError;
            }
        }
        else if (Images.GetTexture(m_collectionId, out Texture? texture) && texture is not null)
        {
            _loading.Active = false;
            SetMainTexture(texture);
            m_state = State.kEnd;
        }
    }

    /// <summary>
    /// Runs for the close button. A window destroyed from outside calls neither callback, so
    /// whoever does that must clear its own reference.
    /// </summary>
    private void Close()
    {
        Scene.Destroy(Node);
        m_closeCallback?.Invoke();
        _onClose?.Invoke();
    }
}
