/*
 * Asks a yes-or-no question in a window and tells its owner through a callback when it is over.
 * OpenDialog resets the state, fills in the texts, fits the page to the message and sets the
 * focus. A tap stores Result before it calls CloseDialog, so the answer is there when the callback
 * runs after the shrinking. SetTutorial(true) has to follow OpenDialog, because opening goes
 * through Init, which switches it off.
 */
namespace yxMobile;

/// <summary>The last question before points are spent. Its owner reads the answer.</summary>
public sealed class SkillYesNoDialog : BaseFrameBehaviour
{
    private const int Width = 560, MostHeight = 250, Room = 24;

    private readonly Label _title, _message, _cancelText, _selectText;
    private readonly Button _select, _cancel;
    private readonly ScrollColumn _page;
    private readonly WindowFrame _window;

    /// <summary>Runs when the dialog is gone.</summary>
    private Action? _gone;
    private bool m_isTutorial;

    private SkillYesNoDialog(Node root)
    {
        _window = root.Dialog("glyph_head-question", ButtonKind.Yes, Width);
        _title = _window.Body.Text("Title", style: TextStyle.Title, tone: Tone.Title).Aligned(Pivot.Centre);
        _page = _window.Body.ScrollColumn("Page");
        _message = _page.Content.Paragraph("Message");
        _cancel = _window.Footer.Button("Cancel", "").Cancels();
        _select = _window.Footer.Button("Select", "", ButtonKind.Yes);
        _cancel.OnClick.Add(TapCancelButton);
        _select.OnClick.Add(TapSelectButton);
        (_cancelText, _selectText) = (_cancel.Node.GetBelow<Label>(true)!, _select.Node.GetBelow<Label>(true)!);
        root.Active = false;
    }

    public enum YesNoResult
    {
        None, Yes, No
    }

    public bool IsOpen { get; private set; }

    public YesNoResult Result { get; private set; }

    public static SkillYesNoDialog Create(Node root) => root.Add(new SkillYesNoDialog(root));

    public override bool CheckFocus() => true;

    public void Init()
    {
        (IsOpen, Result) = (false, YesNoResult.None);
        SetTutorial(false);
    }

    public void OpenDialog(Action gone, string title, string message, string cancelText, string selectText)
    {
        Init();
        _gone = gone;
        (_title.Text, _message.Text) = (title, message);
        (_cancelText.Text, _selectText.Text) = (cancelText, selectText);
        IsOpen = true;
        Node.Active = true;
        _page.Content.Arrange();
        // The height is read after the new text has been arranged. A message 100 high gets a page
        // of 124; from 226 on the page stays at 250 and the rest is reached by scrolling.
        _page.High(Math.Min((int)_message.PrintedSize.Y + Room, MostHeight));
        _page.ToTop();
        _window.Focus.First = _select.Node;
        ZQUIKeyNavigation.SetFocus(_select);
    }

    /// <summary>The tutorial answers by itself: keys and the way back do nothing.</summary>
    public void SetTutorial(bool isTutorial)
    {
        m_isTutorial = isTutorial;
        _select.Node.Get<ZQUIKeyNavigation>()!.Enabled = _cancel.Node.Get<ZQUIKeyNavigation>()!.Enabled = !isTutorial;
    }

    public void TapSelectButton()
    {
        // Does not look at the tutorial flag, so a call from code can still answer yes during the
        // tutorial.
        Result = YesNoResult.Yes;
        CloseDialog();
    }

    public void TapCancelButton()
    {
        // In the tutorial cancelling is ignored: Result stays as it is and the dialog remains
        // open.
        if (!m_isTutorial)
        {
            Result = YesNoResult.No;
            CloseDialog();
        }
    }

    public void CloseDialog()
    {
        // Turns false as soon as closing begins, before the callback runs. A direct call to
        // CloseDialog leaves Result untouched.
        IsOpen = false;
        SkillSphereController.Shrink(Node, SkillSphereController.TWEEN_CLOSE_TIME, () => _gone?.Invoke());
    }
}
