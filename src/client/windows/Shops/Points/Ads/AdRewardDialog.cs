/*
 * Serves as the question before an ad, as the notice of a result and as the notice of a reward.
 * Open picks the buttons, the first focus and the look for one of these. Clicks neither close the
 * dialog nor change its state: they only reach the callback as a ResultIds value, so whoever
 * opened it has to act on them. The state goes from Init to Open when the dialog starts, and after
 * that ChangeState moves it.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Asks before a film, and tells what it has brought.</summary>
public sealed class AdRewardDialog : BaseFrameBehaviour
{
    public const string Path = "prefabs/orvLUMO/Purchase/AdRewardDialog";

    private readonly WindowFrame _window;
    private readonly Button m_closeButton, m_backButton, m_playButton;
    private readonly Label m_messageLabel, m_descLabel;
    /// <summary>
    /// Holds one receiver, which SetCallback replaces; clicks before it is set are dropped.
    /// </summary>
    private Action<ResultIds>? m_callback;
    private State m_state;

    private AdRewardDialog(Node root)
    {
        _window = root.Dialog("glyph_gift", ButtonKind.Reward);
        m_messageLabel = _window.Body.Paragraph("Message", style: TextStyle.Button).Aligned(Pivot.Centre);
        m_descLabel = _window.Body.Paragraph("Desc", style: TextStyle.Strong, tone: Tone.Second).Aligned(Pivot.Centre);
        m_backButton = _window.Footer.Button("AdBack", Texts.HINT_BACK).Cancels();
        m_playButton = _window.Footer.Button("AdPlay", Texts.POINTS_PLAY, ButtonKind.Yes, "glyph_play");
        m_closeButton = _window.Footer.Button("AdClose", Texts.MES_INDEX_COMMON_CLOSE_STR).Cancels();
        m_backButton.OnClick.Add(OnClickBack);
        m_playButton.OnClick.Add(OnClickPlay);
        m_closeButton.OnClick.Add(OnClickClose);
    }

    public enum DialogType
    {
        Confirm, Result, Reward
    }

    public enum ResultIds
    {
        Play, Back, Close
    }

    public enum State
    {
        Init, Open, WaitEnd
    }

    public DialogType DialogTypeId { get; private set; }

    /// <summary>
    /// Three things must hold: the state is Open, the dialog is on, and no other focus lies above
    /// it. Setting WaitEnd therefore takes the focus away while the dialog stays in sight.
    /// </summary>
    public override bool CheckFocus() => m_state == State.Open && IsOn && _window.Focus.IsTop;

    /// <param name="canPlay">Only counts for the question.</param>
    public void Open(DialogType type, string message, string desc, bool canPlay)
    {
        DialogTypeId = type;
        bool asks = type == DialogType.Confirm;
        m_backButton.SetShown(asks);
        m_playButton.SetShown(asks);
        m_closeButton.SetShown(!asks);
        m_playButton.IsEnabled = canPlay;
        // The first focus must be a button that is shown: Back for the question, Close for the
        // other two.
        _window.Focus.First = (asks ? m_backButton : m_closeButton).Node;
        m_messageLabel.Text = message;
        m_descLabel.Text = desc;
        // An empty description is hidden instead of leaving a blank paragraph. It must not be
        // null, as its length is read.
        m_descLabel.SetShown(desc.Length > 0);
        if (type == DialogType.Result)
        {
            // Replaces the gift sign set in the constructor.
            Node.Child("Window")!.SetSign("glyph_alert", ButtonKind.Danger);
        }
        if (type == DialogType.Reward)
        {
            Node paper = _window.Body.Node;
            // The small scale is set before the tween begins, so the body grows from it to full
            // size; the curve carries it a little beyond and back.
            paper.LocalScale = new(Times.WindowFromScale, Times.WindowFromScale, 1);
            ScaleTween.Begin(paper, Times.Reward, Vector3.One).Curve = Times.Overshoot;
        }
    }

    public void SetCallback(Action<ResultIds> callback) => m_callback = callback;

    public void OnClickPlay() => m_callback?.Invoke(ResultIds.Play);

    public void OnClickBack() => m_callback?.Invoke(ResultIds.Back);

    public void OnClickClose() => m_callback?.Invoke(ResultIds.Close);

    public void ChangeState(State state) => m_state = state;

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new AdRewardDialog(root)));

    protected override void Started() => ChangeState(State.Open);
}
