/*
 * Shows a message in one of two frames that are both built in advance, with parallel arrays for
 * frame, title, text and close button. The caller opens the window, sets the callback and calls
 * Init, which activates one frame and fills it. Dismissing destroys the window first and then runs
 * the callback, so the caller goes on without it.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>A message of the boxes' window: a short one, or notes that may be long.</summary>
public sealed class Gacha2MessageWindow : BaseFrameBehaviour
{
    public const string Path = "Gacha2/Gacha2MessageWindow";

    /// <summary>
    /// Started keeps the height of the notes between LeastHeight and LargeHeight: content of 60
    /// gives 104, 180 stays 180, and 400 gives 260 with the rest to scroll.
    /// </summary>
    private const int LargeWidth = 720, LargeHeight = 260, LeastHeight = 104;

    /// <summary>By <see cref="WindowType"/>.</summary>
    private readonly WindowFrame[] m_dialog;

    private readonly Label[] m_title, m_message;
    private readonly Button[] m_closeButton;
    private readonly Flow _notes;
    private readonly ScrollColumn _page;
    private Action? m_resultEndCallback;

    private Gacha2MessageWindow(Node root)
    {
        root.GetOrAdd<Panel>();
        // The order must follow WindowType, Compact at 0 and Large at 1, since Init uses the type
        // as an index here and in the other arrays.
        m_dialog = [root.Add("Compact").Dialog("glyph_message-text", ButtonKind.Plain), root.Add("Large").Dialog("glyph_information", ButtonKind.Plain, LargeWidth)];
        m_title = Array.ConvertAll(m_dialog, static frame => frame.Header.Text("Title", style: TextStyle.Title, tone: Tone.Title));
        _notes = m_dialog[(int)WindowType.Large].Body.Column("Notes").High(LargeHeight);
        _page = _notes.ScrollColumn("Page");
        m_message = [m_dialog[0].Body.Paragraph("Message", style: TextStyle.Strong).Aligned(Pivot.Centre), _page.Content.Paragraph("Message")];
        m_closeButton = Array.ConvertAll(m_dialog, frame => frame.Footer.Button("Dismiss", Texts.MES_INDEX_COMMON_CLOSE_STR).Cancels());
        Array.ForEach(m_closeButton, button => button.OnClick.Add(OnClickYes));
    }

    public enum WindowType
    {
        Compact, Large
    }

    public override bool CheckFocus() => IsOn;

    public void Init(string title, string message, WindowType type)
    {
        for (int i = 0; i < m_dialog.Length; i++)
        {
            m_dialog[i].Root.Active = i == (int)type;
            m_dialog[i].Root.Get<Panel>()!.Depth = Node.Get<Panel>()!.Depth; // known once the window is open
        }

        m_title[(int)type].Text = title;
        m_message[(int)type].Text = FormatTextCodeToUICode.ConvertToUICode(message);
        // The other frame is inactive, so the focus must go to the button of the frame in use.
        m_dialog[(int)type].Focus.First = m_closeButton[(int)type].Node;
    }

    public void SetResultEndCallback(Action callback) => m_resultEndCallback = callback;

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new Gacha2MessageWindow(root)));

    /// <summary>Short notes leave no empty paper.</summary>
    protected override void Started() => _notes.High(Math.Clamp(_page.Content.Widget.Height, LeastHeight, LargeHeight));

    private void OnClickYes()
    {
        Scene.Destroy(Node);
        Action? end = m_resultEndCallback;
        m_resultEndCallback = null; // a double click ends it once
        end?.Invoke();
    }
}
