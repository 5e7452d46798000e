namespace yxMobile;

/// <summary>The frame of the chat panel that shows the log: a row of buttons over the scrolling lines.</summary>
public sealed class LeftLogChatFlame : LeftLogFlame, IInputTextObserver
{
    private const int TextWidth = Width - 2 * Inside - 2 * Sizes.Small - Sizes.ScrollBar;

    private readonly Flow m_base;
    private readonly Widget _lines;
    private readonly ScrollBar m_ScrollBar;
    private readonly ZQUITextList m_textList;
    private readonly Button m_Btn_SizeUP, m_Btn_SizeUP2, m_Btn_SizeDown, m_SendMessage;
    private readonly MainScreen_LeftLogChat m_leftLog;
    private List<LogData> m_itemDataList = [];
    private bool _hasNewRows, m_restoreDummyFocus;

    internal LeftLogChatFlame(Flow plate, MainScreen_LeftLogChat panel)
    {
        (m_base, m_leftLog) = (plate, panel);
        Flow head = plate.Row("Head", Sizes.Hair);
        Flow channel = head.Row("Channel", Sizes.Hair).On(Ground.Well).Padded(Sizes.Small, 0).High(Sizes.SmallButton).Grow();
        channel.Glyph("Sign", "glyph_filter-variant", Tone.Second, size: 20);
        ChannelLabel = channel.Text("Title").Grow();
        ChannelLabel.UseCodes = false;
        Unread = channel.Badge("Unread", "", Tones.Danger);
        channel.Glyph("Arrow", "glyph_chevron-right", Tone.Second, size: 20);
        ChannelButton = channel.Clickable();
        SpeakerListButton = SmallButton(head, "SpeakerList", "glyph_account-multiple");
        m_Btn_SizeUP = SmallButton(head, "SizeUp", "glyph_chevron-up");
        m_Btn_SizeUP2 = SmallButton(head, "SizeUp2", "glyph_chevron-double-up");
        m_Btn_SizeDown = SmallButton(head, "SizeDown", "glyph_chevron-down");
        m_SendMessage = SmallButton(head, "Send", "glyph_pencil");
        m_Btn_SizeUP.OnClick.Add(() => SizeUP?.Invoke());
        m_Btn_SizeUP2.OnClick.Add(() => SizeUP?.Invoke());
        m_Btn_SizeDown.OnClick.Add(() => SizeDOWN?.Invoke());
        m_SendMessage.OnClick.Add(Send);

        Node lines = plate.Node.Add("ChatLines");
        _lines = lines.Widget().At(0, 0, Width - 2 * Inside, TextStyle.Small.Line).Touch();
        _lines.Depth = plate.Depth; // or the plate takes the wheel
        Label label = lines.Text("Text", "", TextStyle.Small, Tones.OnInk.Main, pivot: Pivot.BottomLeft, depth: plate.Depth);
        label.Overflow = Overflow.Clamp;
        m_ScrollBar = lines.ScrollBar("ScrollBar", (_lines.Width - Sizes.ScrollBar) / 2f, 0, _lines.Height, depth: plate.Depth);
        m_textList = lines.Add(new ZQUITextList { textLabel = label, scrollBar = m_ScrollBar, style = ZQUITextList.Style.Chat });
        PadSlider = lines.Add(new GPadSlider { m_slider = m_ScrollBar, m_type = GPadSlider.Type.Vertical, m_focusCheck = panel });
        plate.Put(_lines, FitLines);
    }

    public Action? SizeUP { get; set; }

    public Action? SizeDOWN { get; set; }

    public Action? TextSend { get; set; }

    internal Button ChannelButton { get; }

    internal Label ChannelLabel { get; }

    internal Label Unread { get; }

    internal Button SpeakerListButton { get; }

    internal GPadSlider PadSlider { get; }

    internal int LinesHeight => _lines.Height;

    /// <summary>The row in its colour. What the game says may bring others.</summary>
    public static string Paint(LogData row) =>
        ChatText.Coloured(CMessageWindow.IsSpoken(row.m_msgCat) ? ChatText.Literal(row.m_text) : row.m_text, row.m_color);

    /// <summary>The rows show at the end of the frame, so that many calls cost one refill.</summary>
    public void SetLogData(List<LogData> itemDataList) => (m_itemDataList, _hasNewRows) = (itemDataList, true);

    /// <param name="size">0 small, 1 middle, 2 large.</param>
    public void SetSizeButton(int size)
    {
        m_Btn_SizeUP.SetShown(size == 0);
        m_Btn_SizeUP2.SetShown(size == 1);
        m_Btn_SizeDown.SetShown(size == 2);
        if (m_leftLog.IsTabFocus && EventCamera.NavTarget is { ActiveInScene: false } hidden && hidden.IsBelow(Node))
        {
            ZQUIKeyNavigation.SetFocus(size switch { 0 => m_Btn_SizeUP, 1 => m_Btn_SizeUP2, _ => m_Btn_SizeDown });
        }
    }

    public void ImeButtonEnable(bool flag) => m_SendMessage.IsEnabled = flag;

    [Spare]
    public void TextInputActive(bool active) => m_SendMessage.SetShown(active);

    public void SliderMove(float value) => m_textList.scrollValue += value;

    [Spare]
    public string GetChatLogForCopy() => string.Join('\n', m_textList.paragraphs.Select(static paragraph => paragraph.text));

    public void ClearLog() => SetLogData([]);

    /// <summary>Goes to the newest line.</summary>
    public void Reset() => m_textList.scrollValue = 1;

    public bool checkInputText(ImeParam imeParam) => false;

    public void resultInputText(bool result, int id, int param, string text)
    {
        if (result && id == CMessageWindow.MESSAGEWINDOW_INPUT_TEXT_ID)
        {
            Reset(); // whoever speaks wants to see the answer
        }
        if (m_restoreDummyFocus)
        {
            m_restoreDummyFocus = false;
            ZQUIKeyNavigation.SetFocus(m_SendMessage);
        }
    }

    internal static Button SmallButton(Flow row, string name, string glyph) => row.IconButton(name, glyph, size: Sizes.SmallButton);

    internal void SetHeight(int lines)
    {
        _lines.High(lines * TextStyle.Small.Line);
        m_base.Arrange();
    }

    protected override void Created() => TypedTexts.addObserver(this);

    /// <summary>The interface can outlive the game.</summary>
    protected override void Destroyed() => Services.Find<InputTextManager>(INSTANCEID.INPUT_TEXT_MANAGER)?.removeObserver(this);

    protected override void LateFrame()
    {
        if (_hasNewRows)
        {
            _hasNewRows = false;
            m_textList.Replace(m_itemDataList, static row => row.m_text, Paint);
            m_ScrollBar.Background!.Alpha = m_textList.scrollHeight > 0 ? 1 : 0;
            PadSlider.sliderStep = 1f / Math.Max(m_textList.scrollHeight, 1);
        }
    }

    private void Send()
    {
        if (m_leftLog.ModeChange(MainScreen_LeftLogChat.Mode.ENTER))
        {
            TextSend?.Invoke();
            m_restoreDummyFocus = true;
        }
    }

    private void FitLines(Vector2 size)
    {
        int height = (int)size.Y;
        m_textList.textLabel!.At(Sizes.Hair - size.X / 2, -size.Y / 2, TextWidth, height);
        m_ScrollBar.Background!.Height = height;
        m_ScrollBar.SetFull(new(1 - Sizes.ScrollBar / 2f, 1 - height / 2f, Sizes.ScrollBar - 2, height - 2));
    }
}
