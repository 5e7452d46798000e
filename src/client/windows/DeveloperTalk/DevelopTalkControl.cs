/*
 * Offers a bar of buttons for trying out a talk and a paper dialog for writing its text. The text
 * lives in m_input and goes out with the chosen language through onSetMessage, which the owner
 * sets after CreateWindow; an empty message is the sign to end the talk. Editing ends the talk,
 * opens the paper and remembers the old text, so that cancelling can restore it. Started sets the
 * language tab before change handling begins, and a later change of language is sent with the next
 * frame.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The buttons of the talk test at the edge of the screen, and the paper on which the text is written.</summary>
public sealed class DevelopTalkControl : BaseFrameBehaviour
{
    public const string Path = "DevelopTalk/DevelopTalk";

    private const int PaperWidth = 760, TextHeight = 260, LongestText = 4000, Inside = 18, English = 1;

    private readonly WindowFrame m_inputWindow;
    private readonly TextInput m_input;
    private readonly TabBar m_languageMode;

    /// <summary>The text before it was edited.</summary>
    private string m_lastText = "";

    /// <summary>
    /// m_started holds back the change handlers until Started has run; m_textProcessing keeps the
    /// text handler from entering itself.
    /// </summary>
    private bool m_languageEn = true, m_started, m_textProcessing;

    /// <summary>The text goes out with the next frame.</summary>
    private bool m_setMessage;

    private DevelopTalkControl(Node root)
    {
        Flow bar = root.Corner(Pivot.TopRight).On(Ground.Plate);
        bar.Text("Title", Texts.DEVELOP_TALK, tone: Tone.Title);
        m_languageMode = bar.Tabs("Language", ["日本語", "English"], keys: false);
        m_languageMode.OnChange.Add(OnValueChanged_Language);
        bar.Button("Edit", Texts.DEVELOP_TALK_EDIT, icon: "glyph_pencil").OnClick.Add(OnEdit);
        bar.Button("Talk", Texts.DEVELOP_TALK_SPEAK, ButtonKind.Yes, "glyph_chat").OnClick.Add(OnTalk);
        bar.Button("Clear", Texts.DEVELOP_TALK_CLEAR, icon: "glyph_trash-can").OnClick.Add(OnClear);
        bar.Button("Close", Texts.MES_INDEX_COMMON_CLOSE_STR).Cancels().OnClick.Add(OnClose);
        root.Add<FocusScope>();

        Node paper = DepthStep.Layer(root, "Input", 1);
        m_inputWindow = paper.Dialog("glyph_pencil", ButtonKind.Plain, PaperWidth);
        m_input = MakeInput(m_inputWindow.Body);
        m_input.OnChange.Add(OnValueChanged_Input);
        m_inputWindow.Footer.Button("CancelInput", Texts.HINT_BACK).Cancels().OnClick.Add(OnCancelInput);
        m_inputWindow.Footer.Button("Submit", Texts.DEVELOP_TALK_SPEAK, ButtonKind.Yes).OnClick.Add(OnSubmit);
        // The paper is built along with the bar but stays hidden until OnEdit shows it.
        paper.Active = false;
    }

    public delegate void SetMessageDelegate(string message, bool languageEn);

    public SetMessageDelegate? onSetMessage { get; set; }

    /// <returns>Null when there is no interface.</returns>
    public static DevelopTalkControl? CreateWindow() =>
        ZQUITools.OpenPrefab(null, Template.Find(Path), once: true, addDepth: Sizes.WindowDepth)?.Get<DevelopTalkControl>();

    /// <summary>Call before the first frame.</summary>
    public void InitLanguageEn(bool en) => m_languageEn = en;

    public void Close() => Scene.Destroy(Node);

    public void OnClose()
    {
        onSetMessage?.Invoke("", m_languageEn); // nobody goes on talking
        Close();
    }

    /// <summary>
    /// The talk stops before the paper opens. The current text is saved first, as OnCancelInput
    /// puts it back; cancelling does not start the talk again.
    /// </summary>
    public void OnEdit()
    {
        onSetMessage?.Invoke("", m_languageEn);
        m_lastText = m_input.Value;
        m_inputWindow.Root.Active = true;
        m_input.IsSelected = true;
    }

    public void OnSubmit()
    {
        // The paper is hidden before the text goes out, so the talk does not begin behind it.
        m_inputWindow.Root.Active = false;
        SetMessage();
    }

    public void OnTalk() => SetMessage();

    /// <summary>
    /// Empties just the field. A running talk goes on until an empty text is sent, as OnTalk would
    /// do now.
    /// </summary>
    public void OnClear() => m_input.Value = "";

    public void OnCancelInput()
    {
        m_inputWindow.Root.Active = false;
        m_input.Value = m_lastText;
    }

    /// <summary>
    /// While the paper is open, the bar gives up the focus to it.
    /// </summary>
    public override bool CheckFocus() => !m_inputWindow.Root.Active;

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new DevelopTalkControl(root)));

    protected override void Started()
    {
        // Set while m_started is still false, so this choice does not count as a change by the
        // user and sends no message.
        m_languageMode.Chosen = m_languageEn ? English : 0;
        m_started = true;
    }

    protected override void Frame()
    {
        if (m_setMessage)
        {
            // Cleared before sending, so one change of language sends the text once.
            m_setMessage = false;
            SetMessage();
        }
    }

    /// <summary>A field with room for many lines.</summary>
    private static TextInput MakeInput(Flow body)
    {
        // The field leaves a margin of Sizes.Group on both sides of the paper's 760.
        const int width = PaperWidth - 2 * Sizes.Group;
        TextInput input = body.Node.TextField("Text", "", 0, 0, width, LongestText, onPaper: true, body.Depth);
        input.Node.Get<Sprite>()!.SetSize(width, TextHeight);
        input.Label!.Pivot = Pivot.TopLeft;
        // Position is counted from the middle of the field, with the label's top left corner as
        // its pivot. With a height of 260 and an inset of 18, the top lies at 130 - 18 = 112 and
        // the label is 260 - 36 = 224 high.
        input.Label.At(Inside - width / 2f, TextHeight / 2f - Inside, width - 2 * Inside, TextHeight - 2 * Inside);
        return body.Put(input);
    }

    private void SetMessage() => onSetMessage?.Invoke(m_input.Value, m_languageEn);

    /// <summary>Texts that were pasted may have line ends of two characters.</summary>
    private void OnValueChanged_Input()
    {
        if (!m_started || m_textProcessing)
        {
            return;
        }
        // Writing Value below can raise the change event again; the flag makes that inner call
        // return at once.
        m_textProcessing = true;
        string text = m_input.Value.Replace("\r\n", "\n");
        // Writes back just when something was replaced: "a\r\nb" becomes "a\nb", while a text
        // without such line ends is left untouched.
        if (text != m_input.Value)
        {
            m_input.Value = text;
        }
        m_textProcessing = false;
    }

    private void OnValueChanged_Language()
    {
        // The text is not sent from here; m_setMessage leaves that to Frame, which speaks it again
        // in the new language.
        if (m_started)
        {
            (m_languageEn, m_setMessage) = (m_languageMode.Chosen == English, true);
        }
    }
}
