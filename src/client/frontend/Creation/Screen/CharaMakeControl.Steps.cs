using static yxMobile.NICON_TYPE;

namespace yxMobile;

/// <summary>Which step shows, and what stands in it.</summary>
public sealed partial class CharaMakeControl
{
    public const string JOYCON_GROUP_ID = "CharaMake";

    // Messages of the pad's guide.
    private const int Options = 3588, Choose = 3415, Back = 3416, Decide = 3417, Next = 3418, EnterName = 3419, Turn = 3412;
    private const int RandomAll = 1896, RandomHair = 1897, RandomFace = 1898;

    /// <summary>Seconds after a turn of the screen.</summary>
    private const float RelayoutDelay = 0.1f;

    private static readonly JoyConInformationDataSet m_joyconInfoListTop =
        new(JOYCON_GROUP_ID, [new(BTN_EX1, Options), new(BTN_UPDOWN, Choose), new(BTN_CLEAR, Back), new(BTN_SELECT, Decide)]);

    private static readonly JoyConInformationDataSet m_joyconInfoListSex = Guide(Next, new(BTN_LEFTRIGHT, Choose), new(BTN_Y, RandomAll));
    private static readonly JoyConInformationDataSet m_joyconInfoListFace = Guide(Next, new(BTN_ARROW, Choose), new(BTN_Y, RandomFace));
    private static readonly JoyConInformationDataSet m_joyconInfoListHair = Guide(Next, new(BTN_ARROW, Choose), new(BTN_Y, RandomHair));
    private static readonly JoyConInformationDataSet m_joyconInfoListClass = Guide(Next, [new(BTN_ARROW, Choose)]);
    private static readonly JoyConInformationDataSet m_joyconInfoListName = Guide(Next, [new(BTN_X, EnterName)]);
    private static readonly JoyConInformationDataSet m_joyconInfoListRandomFinish = Guide(Decide, [new(BTN_Y, RandomAll)]);
    private static readonly JoyConInformationDataSet m_joyconInfoListFinish = Guide(Decide);

    private DispMode m_mode = DispMode.Nop;

    /// <summary>Seconds since the screen was turned; -1 for none.</summary>
    private float m_resoTimer = -1;

    /// <summary>The game chose the character, so the last step offers another.</summary>
    public bool IsReadyMade { get; set; }

    public Action? faceRandomCallback
    {
        get => m_charaMakeFaceSelect.ClickNotice;
        set => m_charaMakeFaceSelect.ClickNotice = value;
    }

    public Action? hairRandomCallback
    {
        get => m_charaMakeHairSelect.ClickNotice;
        set => m_charaMakeHairSelect.ClickNotice = value;
    }

    public bool dispInfoMsg
    {
        get => m_infoMsgObj.Node.Active;
        set => m_infoMsgObj.SetShown(value);
    }

    public bool dispRandomButton
    {
        get => m_randomButton.Node.Parent!.Active;
        set => m_randomButton.Node.Parent!.Active = value;
    }

    /// <summary>Changes the look only: the window itself refuses to go on without a name.</summary>
    public bool enableNextButton
    {
        get => _next.Node.Get<ButtonSkin>()!.Kind == ButtonKind.Yes;
        set => _next.Node.Get<ButtonSkin>()!.Kind = value ? ButtonKind.Yes : ButtonKind.Plain;
    }

    /// <param name="animFlag">Has no effect.</param>
    public void setDispMode(DispMode mode, bool animFlag)
    {
        m_mode = mode;
        ShowStep(mode);
        _focus.First = Describe(mode).First;
    }

    public void rotateSetting() => m_resoTimer = 0;

    public void setName(string name)
    {
        m_charaMakeInputName.SetName(name);
        m_charaMakeResult.SetName(name);
    }

    /// <summary>Whoever has typed a name wants to go on: the key that confirms would only open the field again.</summary>
    public void GoOnFromName()
    {
        if (m_mode == DispMode.Name && m_charaMakeInputName.HasName)
        {
            _focus.First = _next.Node;
        }
    }

    public void setClassName(string className, string spriteName) => m_charaMakeInputName.setClassName(className, spriteName);

    public void setPlayerInfo(string name, string className, string spriteName)
    {
        m_charaMakeResult.SetName(name);
        m_charaMakeResult.setClassName(className, spriteName);
    }

    public void setJobInfo(string text) => m_charaMakeClassSelect.m_infoLabel.Text = FormatTextCodeToUICode.ConvertToUICode(text);

    /// <param name="text">Null or empty hides the message.</param>
    public void setWaitMessage(string? text)
    {
        m_wiatMsgLabel.Text = text ?? "";
        _waiting.SetShown(!string.IsNullOrEmpty(text));
    }

    public void setTopCursor(int sex) => MoveCursor(m_charaMakeSexSelect.Cards, sex);

    public void setJobCursor(int jobId) => MoveCursor(m_charaMakeClassSelect.Cards, jobId);

    /// <summary>Of the faces.</summary>
    public void setMakeCursor(int index) => MoveCursor(m_charaMakeFaceSelect.Faces.Items, index);

    public void setHairTypeCursor(int index) => MoveCursor(m_charaMakeHairSelect.Styles.Items, index);

    public void setHairColorCursor(int index) => m_charaMakeHairSelect.Colours.Items.selectCursor = index;

    public void resetItem() => m_charaMakeFaceSelect.Faces.resetItem();

    /// <param name="rgb">Tints the sprite; below 0 for none.</param>
    public void addItem(int mode, int index, string text, string spriteName, int rgb = -1) =>
        m_charaMakeFaceSelect.Faces.addItem(this).addItem(mode, index, text, spriteName, rgb);

    public void reposition() => m_charaMakeFaceSelect.Faces.reposition();

    public void resetItemHair()
    {
        m_charaMakeHairSelect.Styles.resetItem();
        m_charaMakeHairSelect.Colours.resetItem();
    }

    public void addItemHairType(int mode, int index, string text, string spriteName) =>
        m_charaMakeHairSelect.Styles.addItem(this).addItem(mode, index, text, spriteName);

    public void addItemHairColor(int mode, int index, string text, string spriteName, int rgb) =>
        m_charaMakeHairSelect.Colours.addItem(this).addItem(mode, index, text, spriteName, rgb);

    public void repositionHair()
    {
        m_charaMakeHairSelect.Styles.reposition();
        m_charaMakeHairSelect.Colours.reposition();
    }

    /// <summary>Leaves the focus where it is: the step may only be laid out anew.</summary>
    private void ShowStep(DispMode mode)
    {
        _window.SetShown(mode < DispMode.Wait);
        m_charaMakeTop.disp = mode == DispMode.Top;
        m_charaMakeSexSelect.disp = mode == DispMode.Sex;
        m_charaMakeFaceSelect.disp = mode == DispMode.Face;
        m_charaMakeHairSelect.disp = mode == DispMode.Hair;
        m_charaMakeClassSelect.disp = mode == DispMode.Class;
        m_charaMakeInputName.disp = mode == DispMode.Name;
        m_charaMakeResult.disp = mode == DispMode.Result;
        m_optionObj.SetShown(mode == DispMode.Top);
        _start.SetShown(mode == DispMode.Result);

        (string title, CharaMakeHeader.ClickType? tab, _) = Describe(mode);
        _title.Text = title;
        _next.SetShown(tab is not null);
        m_charaMakeHeader.disp = tab is not null;
        if (tab is { } present)
        {
            m_charaMakeHeader.Select(present);
        }
        if (mode != DispMode.Name)
        {
            enableNextButton = true;
        }
        if (mode < DispMode.Wait)
        {
            m_charaViewRender.m_posModel = mode is DispMode.Hair or DispMode.Face ? s_headPlace : s_wholePlace;
        }
        ShowGuide(mode);
    }

    private static JoyConInformationDataSet Guide(int confirm, params JoyConInformationContents[] own) =>
        new(JOYCON_GROUP_ID, [new(BTN_EX1, Options), .. own, new(BTN_STICK_R, Turn), new(BTN_CLEAR, Back), new(BTN_SELECT, confirm)]);

    /// <summary>Keys begin at what is chosen.</summary>
    private void MoveCursor(ChoiceGroup group, int index)
    {
        group.selectCursor = index;
        if (_focus.First is null)
        {
            _focus.First = group.Chosen;
        }
    }

    /// <returns>No first control for the steps whose cursor comes next.</returns>
    private (string Title, CharaMakeHeader.ClickType? Tab, Node? First) Describe(DispMode mode) => mode switch
    {
        DispMode.Top => (Texts.MAKE_TITLE, null, m_charaMakeTop.First),
        DispMode.Sex => (Texts.MAKE_STEP_SEX, CharaMakeHeader.ClickType.Sex, null),
        DispMode.Face => (Texts.MAKE_STEP_FACE, CharaMakeHeader.ClickType.Face, null),
        DispMode.Hair => (Texts.MAKE_STEP_HAIRTYPE, CharaMakeHeader.ClickType.Hair, null),
        DispMode.Class => (Texts.MAKE_STEP_CLASS, CharaMakeHeader.ClickType.Job, null),
        DispMode.Name => (Texts.MAKE_STEP_NAME, CharaMakeHeader.ClickType.Name, m_charaMakeInputName.HasName ? _next.Node : m_charaMakeInputName.First),
        DispMode.Result => (Texts.MAKE_STEP_RESULT, null, _start.Node),
        _ => ("", null, null),
    };

    private void ShowGuide(DispMode mode) => ScreenKeys.ShowGuide(mode switch
    {
        DispMode.Top => m_joyconInfoListTop,
        DispMode.Sex => m_joyconInfoListSex,
        DispMode.Face => m_joyconInfoListFace,
        DispMode.Hair => m_joyconInfoListHair,
        DispMode.Class => m_joyconInfoListClass,
        DispMode.Name => m_joyconInfoListName,
        DispMode.Result => IsReadyMade ? m_joyconInfoListRandomFinish : m_joyconInfoListFinish,
        _ => null,
    });
}
