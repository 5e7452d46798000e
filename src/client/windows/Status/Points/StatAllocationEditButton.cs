/*
 * One value button: it draws the name, the number, the pending gain and the allocated points, and
 * holds the plus and minus buttons below. It keeps only its status id and whether it is chosen;
 * the owning control attaches the click handlers, decides who is chosen and supplies the numbers.
 * Show switches the whole look between chosen and not, ShowStatus hides or shows texts, and
 * SetValue01 picks the layout of the number.
 */
namespace yxMobile;

/// <summary>One of the six basic values around the chart. The chosen one turns to paper and gets its plus and minus.</summary>
public sealed class StatAllocationEditButton : BaseFrameBehaviour
{
    public const int Width = 172, Height = 62;

    /// <summary>
    /// Inside is the margin of the texts: half of 172 less 14 puts them between -72 and 72.
    /// ButtonsY places plus and minus below the box, whose lower edge is at -31.
    /// </summary>
    private const int NameY = -15, ValueY = 12, Inside = 14, ButtonsX = 34, ButtonsY = -56, Depth = 4;

    private readonly Sprite m_bsGold, m_bsSilver, m_effectIllumin;
    /// <summary>
    /// m_value0 and m_value00 hold the same number at two places: m_value0 ends at 24 to leave room
    /// for the gain in m_value1, m_value00 ends at the right margin when there is none.
    /// </summary>
    private readonly Label _short, m_name, m_value0, m_value00, m_value1, m_value2;

    private int m_statusId;
    private bool m_isEditMode;

    private StatAllocationEditButton(Node node, string mark, string name)
    {
        m_effectIllumin = node.Add("Illumin").Sprite("glow", Depth - 1).At(0, 0, Width * 2, Height * 3);
        m_effectIllumin.Colour = Tones.Yes.WithAlpha(0.5f);
        node.Sprite("", Depth).Touch().SetSize(Width, Height);
        m_bsGold = node.Add("Gold").Sprite("row", Depth).At(0, 0, Width, Height);
        m_bsSilver = node.Add("Silver").Sprite("row_chosen", Depth).At(0, 0, Width, Height);
        _short = node.Text("Short", mark, TextStyle.Button, Tones.OnInk.Title, Inside - Width / 2, ValueY, Pivot.Left, Depth + 1);
        m_name = node.Text("Name", name, TextStyle.Small, Tones.OnInk.Second, Inside - Width / 2, NameY, Pivot.Left, Depth + 1);
        m_value0 = node.Text("Value0", "", TextStyle.Button, Tones.OnInk.Good, 24, ValueY, Pivot.Right, Depth + 1);
        m_value00 = node.Text("Value00", "", TextStyle.Button, Tones.OnInk.Main, Width / 2 - Inside, ValueY, Pivot.Right, Depth + 1);
        m_value1 = node.Text("Value1", "", TextStyle.Small with { Weight = 900 }, Tones.OnInk.Good, Width / 2 - Inside, ValueY, Pivot.Right, Depth + 1);
        m_value2 = node.Text("Value2", "", TextStyle.Small, Tones.OnInk.Second, Width / 2 - Inside, NameY, Pivot.Right, Depth + 1);
        Click = node.Add<Button>();
        m_keyNavigation = node.Steered();
        node.Sounds(CSEManager.JoyConSE.None); // choosing a value has a sound of its own
        m_btnPlus = Repeated(node, "Plus", "glyph_plus", ButtonsX, ButtonKind.Yes);
        m_btnMinus = Repeated(node, "Minus", "glyph_minus", -ButtonsX, ButtonKind.Plain);
        // Must follow the creation of all sprites, labels and both buttons, since Show touches
        // each of them.
        ExitEditMode();
        m_effectIllumin.Node.Active = false;
    }

    public Button Click { get; }

    public Button m_btnPlus { get; }

    public Button m_btnMinus { get; }

    public ZQUIKeyNavigation m_keyNavigation { get; }

    public static StatAllocationEditButton Create(Node parent, PlayerDataSet.StatusId id, string mark, string name, Vector2 place)
    {
        Node node = parent.Add($"Btn{id}", place.X, place.Y);
        StatAllocationEditButton button = node.Add(new StatAllocationEditButton(node, mark, name));
        // The id is also the index of the value's row in the control's data, so it has to be set
        // before the button is used.
        button.SetStatusId((int)id);
        return button;
    }

    /// <summary>Keys are here.</summary>
    public override bool CheckFocus() => EventCamera.Hovered == m_keyNavigation.Node;

    public void EnterEditMode() => Show(isEdited: true);

    public void ExitEditMode() => Show(isEdited: false);

    /// <param name="isditmode">Has no effect.</param>
    [Spare]
    public void ExitEditMode(bool isditmode)
    {
        _ = isditmode;
        ExitEditMode();
    }

    public void ShowStatus(bool showName, bool showValue)
    {
        // The allocated points share the upper line with the name, so the two appear together.
        m_name.Node.Active = m_value2.Node.Active = showName;
        m_value0.Node.Active = m_value1.Node.Active = m_value00.Node.Active = showValue;
    }

    /// <summary>
    /// Negative numbers show as 0, and thousands are grouped.
    /// </summary>
    public void SetValue0(int n) => m_value0.Text = m_value00.Text = $"{Math.Max(n, 0):#,0}";

    public void SetValue1(int n)
    {
        // The glow marks a value with pending gain; at 0 or less both glow and text vanish.
        m_effectIllumin.Node.Active = n > 0;
        m_value1.Text = n >= 1 ? $"+{n:#,0}" : "";
    }

    /// <summary>The value, and beside it what the edit adds.</summary>
    public void SetValue01(int value, int pending)
    {
        SetValue0(value);
        SetValue1(pending);
        // Switches the labels by Enabled, while ShowStatus switches their nodes by Active, so
        // neither undoes the other. For 150 with 20 pending, m_value0 shows 150 beside +20; with 0
        // pending, m_value00 shows 150 at the margin.
        m_value0.Enabled = pending >= 1;
        m_value00.Enabled = pending < 1;
    }

    public void SetValue2(int n) => m_value2.Text = n >= 1 ? $"({n})" : "";

    public void SetStatusId(int statusId) => m_statusId = statusId;

    public int GetStatusId() => m_statusId;

    public bool IsEditMode() => m_isEditMode;

    /// <summary>
    /// Turns only the touch area off or on; the look and the chosen state stay. The lesson uses
    /// this to leave vitality as the one value that can be touched.
    /// </summary>
    public void SetColliderEnabled(bool enable) => m_keyNavigation.Node.Get<TouchArea>()!.Enabled = enable;

    private void Show(bool isEdited)
    {
        m_isEditMode = isEdited;
        m_bsGold.Node.Active = !isEdited;
        m_bsSilver.Node.Active = isEdited;
        m_btnPlus.Node.Active = m_btnMinus.Node.Active = isEdited;
        _short.Colour = Tone.Title.On(isEdited);
        m_name.Colour = m_value2.Colour = Tone.Second.On(isEdited);
        m_value00.Colour = Tone.Main.On(isEdited);
        m_value0.Colour = m_value1.Colour = Tone.Good.On(isEdited);
        // Only entering changes visibility. Leaving keeps the texts as they are, and the control
        // hides them through ShowStatus if its panel is closed.
        if (isEdited)
        {
            ShowStatus(showName: true, showValue: true);
        }
    }

    private static Button Repeated(Node node, string name, string icon, int x, ButtonKind kind)
    {
        Button button = node.IconButton(name, icon, kind, x, ButtonsY, null, Sizes.TouchLeast, Depth + 4);
        button.Node.Add<StatAllocationRepeatButton>();
        button.Node.Sounds(CSEManager.JoyConSE.None); // a point has a sound of its own
        return button;
    }
}
