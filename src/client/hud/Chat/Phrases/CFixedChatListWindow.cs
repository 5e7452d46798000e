using System.Globalization;
using static yxMobile.FixedChatListWindowControl;

namespace yxMobile;

/// <summary>Fixed phrases. Only a phrase's id travels: every receiver takes the words from its own table, and so reads them in its own language.</summary>
public sealed class CFixedChatListWindow() : WindowLayer<FixedChatListWindowControl>(GameDataSet.CTRLMODE_FIXEDCHAT_WINDOW2, TYPE_NAME), IInputTextObserver
{
    public const string TYPE_NAME = "FixedChatWindow";
    public const int FIXEDCHATLISTWINDOW2_INPUT_TEXT_ID = 769;

    /// <summary>Milliseconds between two sends: of typed text or the same phrase, and of another phrase.</summary>
    private const int SEND_WAIT_TIME_CHAT = 3000, SEND_WAIT_TIME_FIXEDCHAT = 2000;

    private const int Typed = -1;

    private readonly List<int> m_historyList = [];
    private List<TextData>? m_DataList;
    private bool m_isToClose;
    private long m_lastSendTime;
    private int m_lastSendId = Typed;

    /// <summary>Asks for a typed line in place of a phrase.</summary>
    public bool m_requestInputKey { get; set; }

    public int m_inputChannelId { get; set; } = CMessageWindow.MESSAGETYPE_NEAR;

    /// <summary>Loaded at the first use. A table that cannot be read is empty, and is tried again.</summary>
    public List<TextData> DataList => (m_DataList ??= LoadTextData()) ?? [];

    protected override bool ToleratesSecondOpen => true;

    /// <param name="replaceMsg">From another player: "1" for the wording with a target, then "|key:value" for each open place.</param>
    public static string Rebuild(TextData phrase, string replaceMsg)
    {
        if (replaceMsg.Split(['\b', '|'], StringSplitOptions.RemoveEmptyEntries) is not [string wording, .. string[] pairs])
        {
            return phrase.m_NoTargetText;
        }
        bool names = int.TryParse(wording, CultureInfo.InvariantCulture, out int number) && number == 1 && phrase.m_TargetText.Length > 0;
        string text = names ? phrase.m_TargetText : phrase.m_NoTargetText;
        foreach (string pair in pairs)
        {
            if (pair.Split(':', StringSplitOptions.RemoveEmptyEntries) is [[not '<', ..] key, string value, ..])
            {
                // A value may hold its own key: without the limits each pair could multiply the text.
                text = ChatText.OneLine(text.Replace(key, ChatText.OneLine(value, ChatText.LongestText), StringComparison.Ordinal), ChatText.LongestText);
            }
        }
        return text;
    }

    /// <returns>Empty for a phrase that the table lacks.</returns>
    public string getFixedChatMsg(int msgId, string replaceMsg) =>
        DataList.Find(row => row.m_eneble && row.m_id == msgId) is { } phrase ? Rebuild(phrase, replaceMsg) : "";

    /// <summary>The table is read again, as the language may have changed.</summary>
    public void resetList() => m_DataList = null;

    public override bool keyEventProceed(MultiKeyInput mkeyInput) => View?.keyEventProceed(mkeyInput) == true;

    public override bool proceed(float oneFrameSpeed) => isOpenLayer() && !m_isToClose;

    public bool checkInputText(ImeParam imeParam)
    {
        if (!m_requestInputKey)
        {
            return false;
        }
        m_requestInputKey = false;
        imeParam.initParam(FIXEDCHATLISTWINDOW2_INPUT_TEXT_ID, m_inputChannelId, CMessageWindow.INPUT_CHAT_TEXT_MAX, isCheckMaxLengthTypeHankaku: true,
            ImeParam.DISPLAY_MODE_ANY, ImeParam.INPUT_MODE_DEFAULT, initText: null, placeHolderText: null, multiLine: false, forceSubmit: true);
        return true;
    }

    public void resultInputText(bool result, int id, int param, string text)
    {
        if (id == FIXEDCHATLISTWINDOW2_INPUT_TEXT_ID && result && !string.IsNullOrEmpty(text) && checkLastSend(Typed))
        {
            Requests.clientChatMessageRequest(m_inputChannelId, text);
            m_isToClose = true;
        }
    }

    protected override FixedChatListWindowControl? Open(int param)
    {
        m_isToClose = false;
        FixedChatListWindowControl? view = CreateWindow();
        view?.Init(DataList, m_historyList);
        view?.SetOnClickCallback(Finished);
        return view;
    }

    private void Finished(int phraseId)
    {
        m_isToClose = true;
        if (phraseId != 0)
        {
            m_historyList.Remove(phraseId);
            m_historyList.Insert(0, phraseId);
        }
    }

    private bool checkLastSend(int id)
    {
        long now = JavaSystem.currentTimeMillisStatic();
        if (now - m_lastSendTime < (id == Typed || id == m_lastSendId ? SEND_WAIT_TIME_CHAT : SEND_WAIT_TIME_FIXEDCHAT))
        {
            Attacks.setDispText(Texts.CHAT_TOO_FAST, r: 255, g: 0, b: 0, time: 0, bFlag: false);
            return false;
        }
        (m_lastSendTime, m_lastSendId) = (now, id);
        return true;
    }
}
