using static orv.DisplayKeyCode;

namespace yxMobile;

/// <summary>
/// The bar that tells which button of the pad does what. Screens fill it with their own guides; it is seen only while a pad is in
/// use.
/// </summary>
public sealed class JoyConInformation : Behaviour
{
    private const int PanelDepth = 60, SlideWay = 20;
    private const float SlideSeconds = 0.3f;

    /// <summary>Above the lower edge of the screen: the field display rises to make room for it.</summary>
    private const int Height = 10;

    /// <summary>In the order of <see cref="NICON_TYPE"/>. Face buttons go by their place, whatever the pad prints on them.</summary>
    private static readonly DisplayKeyCode[] ms_niconTypeToKeyCodeMap =
    [
        PAD_EAST, PAD_SOUTH, PAD_NORTH, PAD_WEST, PAD_EX1, PAD_EX2, PAD_EX3, PAD_EX4, PAD_L1, PAD_R1, PAD_L2, PAD_R2, PAD_L3, PAD_R3,
        DISP_PAD_UPDOWN, DISP_PAD_LEFTRIGHT, DISP_PAD_ARROW, DISP_STICK_L, DISP_STICK_R, KEY_SELECT, KEY_CLEAR, DISP_PAD_UP, DISP_PAD_DOWN,
        KEY_MENU, KEY_MENU_GROUP, KEY_MOVIE_SKIP, KEY_CHAT_OPEN, KEY_AUTO_RUN, KEY_SCREEN_SHOT, KEY_SCREEN_SHOT_SHUTTER, DISP_PAD_LEFTRIGHTUP,
    ];

    /// <summary>The lines that are shown, and their views.</summary>
    private readonly List<JoyConInformationContents> m_tmpList = [];
    private readonly List<JoyConInformationItem> m_joyConInformationItems = [];

    public required Panel m_panel { get; init; }

    public required Node m_contents { get; init; }

    /// <summary>The part that slides in.</summary>
    public required Node m_basePosition { get; init; }

    public required Sprite m_bg { get; init; }

    /// <summary>Who has filled it.</summary>
    public string groupId { get; set; } = "";

    public bool IsShow => m_contents.Active;

    public bool IsPanelEnabled => m_panel.Enabled;

    public static DisplayKeyCode GetDisplayKeyCode(NICON_TYPE iconType) =>
        (uint)iconType < ms_niconTypeToKeyCodeMap.Length ? ms_niconTypeToKeyCodeMap[(int)iconType] : None;

    public static string GetJoyconArtSpriteName(DisplayKeyCode keyCode) => GPadBtnBadge.GetPadIconName(keyCode);

    /// <summary>Makes the one bar of the scene, hidden.</summary>
    public static void Create(Node screen)
    {
        Node root = screen.Add(nameof(JoyConInformation)), contents = root.Add("Contents"), slider = contents.Add("Base");
        Widget place = contents.Widget();
        place.Bottom = new(screen, 0, Height);
        place.Top = new(screen, 0, Height + JoyConInformationItem.GlyphHeight);
        contents.Active = false;
        root.Add(new JoyConInformation
        {
            m_panel = root.Panel(PanelDepth),
            m_contents = contents,
            m_basePosition = slider,
            m_bg = slider.Add("Ground").Plate(Sizes.Row, JoyConInformationItem.GlyphHeight + Sizes.Base),
        });
    }

    /// <param name="height">Above the lower edge of the screen.</param>
    public void PlaceAt(int height = Height)
    {
        Widget place = m_contents.Get<Widget>()!;
        place.Bottom = new(Node.Parent!, 0, height);
        place.Top = new(Node.Parent!, 0, height + JoyConInformationItem.GlyphHeight);
    }

    public void Show()
    {
        if (!IsShow)
        {
            Log.Debug("JoyConInformation.Show");
        }
        m_contents.Active = true;
        bool changed = false;
        foreach (JoyConInformationItem item in m_joyConInformationItems)
        {
            changed |= item.UpdateIcon();
        }
        if (changed)
        {
            Arrange();
        }
    }

    public void Hide()
    {
        if (IsShow)
        {
            Log.Debug("JoyConInformation.Hide");
        }
        m_contents.Active = false;
    }

    /// <summary>Hides it only when it shows a guide of this owner.</summary>
    public void Hide(string owner)
    {
        if (IsShow && groupId == owner)
        {
            Log.Debug($"JoyConInformation.Hide({owner})");
            m_contents.Active = false;
        }
    }

    /// <summary>Cheap for the guide that is there already, so it may be called in every frame. That one slides in when it was hidden.</summary>
    public void SetJoyConInformation(JoyConInformationDataSet dataSet, bool show)
    {
        bool slides = show && !IsShow;
        if (!Shows(dataSet.m_list))
        {
            RemoveLines();
            dataSet.m_list.ForEach(AddLine);
            slides = false;
        }
        groupId = dataSet.m_groupId;
        m_bg.Node.Active = dataSet.m_showBG && m_tmpList.Count > 0;
        if (!show)
        {
            Hide();
            return;
        }
        Show();
        if (slides)
        {
            SlideIn();
        }
    }

    [Spare]
    public void AddJoyConInformation(NICON_TYPE iconType, int textId) => AddJoyConInformation(new(iconType, textId));

    [Spare]
    public void AddJoyConInformation(JoyConInformationContents contents)
    {
        AddLine(contents);
        Show();
        if (m_tmpList.Count == 1)
        {
            SlideIn();
        }
    }

    public void ClearList()
    {
        groupId = "";
        RemoveLines();
        Hide();
    }

    protected override void Frame()
    {
        bool comes = InputPoller.ShowsPad && !m_panel.Enabled;
        m_panel.Enabled = InputPoller.ShowsPad;
        if (comes && IsShow)
        {
            Show(); // it was filled without a pad, and so without the signs of its buttons
        }
    }

    private bool Shows(List<JoyConInformationContents> lines)
    {
        foreach (JoyConInformationContents line in lines)
        {
            if (!m_tmpList.Contains(line))
            {
                return false;
            }
        }
        return lines.Count == m_tmpList.Count;
    }

    private void RemoveLines()
    {
        m_joyConInformationItems.ForEach(static item => Scene.Destroy(item.Node));
        m_joyConInformationItems.Clear();
        m_tmpList.Clear();
    }

    private void AddLine(JoyConInformationContents line)
    {
        m_tmpList.Add(line);
        m_joyConInformationItems.Add(JoyConInformationItem.Init(m_basePosition.Add($"Line{m_tmpList.Count}"), line.keyCode, line.text));
        Arrange();
    }

    /// <summary>The lines stand side by side, centred.</summary>
    private void Arrange()
    {
        const int Gap = 2 * Sizes.Base;
        int width = m_joyConInformationItems.Sum(static item => item.Width + Gap) - Gap, x = -width / 2;
        foreach (JoyConInformationItem item in m_joyConInformationItems)
        {
            item.Node.LocalPosition = new(x, 0, 0);
            x += item.Width + Gap;
        }
        m_bg.Width = width + 2 * Gap;
    }

    private void SlideIn()
    {
        m_basePosition.LocalPosition = new(0, -SlideWay, 0);
        MoveTween.Begin(m_basePosition, SlideSeconds, Vector3.Zero).Curve = Times.EaseOut;
    }
}
