/*
 * Brings typed text from the keyboard to whoever asked for it. AskForText fills m_imeParam from
 * the InputTextManager and opens the keyboard. When it ends, TakeTyped queues the result, and
 * processIMEEventList delivers it with the id and parameter still held in m_imeParam, or opens the
 * keyboard again if the text is too long.
 */
namespace yxMobile;

/// <summary>Texts that the player types for the current mode.</summary>
public sealed partial class GameMain
{
    private readonly imeSystem m_ime = new();
    /// <summary>
    /// Describes the request being typed. It has to stay unchanged until resultInputText has been
    /// called.
    /// </summary>
    private readonly ImeParam m_imeParam = new();
    private readonly Queue<IMEEventData> m_imeEventList = [];
    /// <summary>
    /// Guards m_imeEventList.
    /// </summary>
    private readonly Lock m_imeEventMoniter = new();
    /// <summary>
    /// Answers isImeOn only as long as no GameDataSet is registered.
    /// </summary>
    private bool m_imeOnState;

    public void setImeOnStatus(bool on)
    {
        m_imeOnState = on;
        Services.Find<GameDataSet>(INSTANCEID.GAMEDATASET)?.setImeOnStatus(on);
    }

    public bool isImeOn() => Services.Find<GameDataSet>(INSTANCEID.GAMEDATASET)?.isImeOn() ?? m_imeOnState;

    public void imeClose() => m_ime.CloseIme();

    /// <summary>The mode ends that wanted the text.</summary>
    public void CancelTyping() => m_ime.Cancel();

    /// <returns>One of the IME_TYPE constants.</returns>
    public int imeGetInfo() => isImeOn() ? m_ime.imeGetInfo() : imeSystem.IME_TYPE_NULL;

    [Spare]
    public string imeGetText() => IsTyping ? m_ime.imeGetText() : "";

    /// <returns>The text as it is being typed.</returns>
    public string imeGetInputText() => IsTyping ? m_ime.imeGetInputText() : "";

    /// <returns>What the keyboard covers, in pixels.</returns>
    [Spare]
    public RectF imeGetKeyboardArea() => IsTyping ? m_ime.imeGetKeyboardArea() : default;

    private bool IsTyping => imeGetInfo() == imeSystem.IME_TYPE_INPUT;

    public void processIMEEvent(int type, string text)
    {
        Services.Find<GameDataSet>(INSTANCEID.GAMEDATASET)?.inputCleanup();
        lock (m_imeEventMoniter)
        {
            m_imeEventList.Enqueue(new(type, text));
        }
    }

    private void processIMEEventList()
    {
        lock (m_imeEventMoniter)
        {
            // The lock can be entered again by the same thread, so an event that is queued during
            // handling is taken by this same loop.
            while (m_imeEventList.TryDequeue(out IMEEventData data))
            {
                processIMEEventMain(data);
            }
        }
    }

    private void processIMEEventMain(IMEEventData data)
    {
        bool committed = data.m_type == imeSystem.IME_TYPE_COMMITTED;
        // Only a committed or cancelled text ends the typing; other types are dropped.
        if (!committed && data.m_type != imeSystem.IME_TYPE_CANCELED)
        {
            return;
        }
        // With a limit of 10, a committed text of 12 is cut and shown again, and no result is
        // delivered yet. A cancelled text is not measured.
        if (committed && CutToLimit(data.m_text) is { } shorter)
        {
            OpenKeyboard(shorter); // the player sees what is left, and decides
            return;
        }
        // Must come before the cleanup below, which would take away the id and parameter.
        Services.Find<InputTextManager>(INSTANCEID.INPUT_TEXT_MANAGER)?.resultInputText(committed, m_imeParam.m_id, m_imeParam.m_param, data.m_text);
        m_imeParam.cleanup();
        setImeOnStatus(false);
    }

    /// <returns>Null when the text is short enough.</returns>
    private string? CutToLimit(string text)
    {
        int most = m_imeParam.m_maxLength;
        // Counting and cutting have to use the same measure, so this flag chooses the cutting here
        // and the counting in Rule.
        return !Rule().IsTooLong(text) ? null
            : m_imeParam.m_isCheckMaxLengthTypeHankaku ? Utilzq3d.cutTextForInputText(text, most) : Utilzq3d.cutText(text, most);
    }

    private TextRule Rule() => new(m_imeParam.m_maxLength,
        m_imeParam.m_isCheckMaxLengthTypeHankaku ? Utilzq3d.countTextLengthForInputText : Utilzq3d.countTextLength, m_imeParam.m_isName);

    private void OpenKeyboard(string text)
    {
        m_ime.imeOn(text, m_imeParam.m_placeHolderText, (imeSystem.KEYBOARD_TYPE)m_imeParam.getKeyboardType(), m_imeParam.isSecure(),
            m_imeParam.m_multiLine, m_imeParam.m_forceSubmit, Rule());
        setImeOnStatus(true);
    }

    /// <summary>Opens the keyboard when someone wants a text.</summary>
    private void AskForText()
    {
        // The order matters: checkInputText gets m_imeParam to fill, so it must not run while an
        // open keyboard still needs it.
        if (!isImeOn() && Services.Find<InputTextManager>(INSTANCEID.INPUT_TEXT_MANAGER)?.checkInputText(m_imeParam) == true)
        {
            OpenKeyboard(m_imeParam.m_initText);
        }
    }

    /// <summary>The keyboard has ended: its text waits for this frame's turn.</summary>
    private void TakeTyped()
    {
        // Asks m_ime directly, because imeGetInfo of this class answers IME_TYPE_NULL when the
        // input is marked as off.
        int status = m_ime.imeGetInfo();
        if (status is imeSystem.IME_TYPE_COMMITTED or imeSystem.IME_TYPE_CANCELED)
        {
            processIMEEvent(status, m_ime.imeGetText());
            // Only after the text has been read; it also keeps the next frame from taking the same
            // result again.
            m_ime.clean();
            InputPoller.DisableTouchOnce();
        }
    }

    private readonly record struct IMEEventData(int m_type, string m_text);
}
