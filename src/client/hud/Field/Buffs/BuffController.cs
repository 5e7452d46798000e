/*
 * Keeps a row of icons in step with the buffs of one character. Each Refresh finds the owner,
 * matches the icons to the first buffs by skill id, and sets the blinking from one shared timer. A
 * member's bar then also follows its button and pad key to open or close the list widget it was
 * given. Whether a bar serves a member or the own character depends on _gauge alone.
 */
namespace yxMobile;

/// <summary>The row of buff icons of the own character or of a member of the party. Buffs that are about to end blink.</summary>
public sealed class BuffController : FieldView
{
    /// <summary>
    /// Icon indexes run from 1 to this number; the next one, 395, stands for the picture that says
    /// there are more.
    /// </summary>
    public const int BUFF_ICON_MAX = 394;

    /// <summary>
    /// A blinking icon is hidden for the first 0.7 seconds and shown for the next 0.7, a cycle of
    /// 1.4.
    /// </summary>
    private const float BUFF_FLUSH_TIME = 0.7f, m_longPressDuration = 1;
    private const int OwnIcons = 7, OwnIconSize = 32, MemberIcons = 4, MemberIconSize = 22;

    private readonly Flow _grid;
    private readonly Sprite m_maxBuffIcon;
    private readonly int m_maxBuffNum, _iconSize;
    /// <summary>
    /// In the order in which they stand in the row; each entry owns its sprite's node.
    /// </summary>
    private readonly List<BuffData> _icons = [];
    private readonly MultiKeyInput _keys = new();
    private float _blinkTimer, _pressTime;
    /// <summary>
    /// _isLongPress is set from the first frame of a press, not only after the full second.
    /// _isWidgetOpen says that this bar opened the widget.
    /// </summary>
    private bool _isLongPress, _isWidgetOpen;

    /// <summary>All null for the own bar.</summary>
    private MainScreenPartyStatus? _gauge;
    private Button? _button;
    private BuffStatusWidget? _widget;
    private GPadBtnBadge? _padBadge;

    private BuffController(Flow bar, int maxBuffNum, int iconSize)
    {
        (m_maxBuffNum, _iconSize) = (maxBuffNum, iconSize);
        _grid = bar.Row("Icons", iconSize / Sizes.Small);
        m_maxBuffIcon = bar.Icon("More", "BUFF_ICON_MAX", iconSize);
        m_maxBuffIcon.SetShown(false);
        Collapse();
    }

    public enum eBuffTarget
    {
        MY_CHARACTER, PARTY_MEMBER
    }

    public enum eBuffState
    {
        OFF, ON, FLUSH
    }

    /// <summary>
    /// The object initializer sets _gauge after the constructor has run, so inside the constructor
    /// this gives MY_CHARACTER for a member's bar too.
    /// </summary>
    public eBuffTarget m_buffTarget => _gauge is null ? eBuffTarget.MY_CHARACTER : eBuffTarget.PARTY_MEMBER;

    public static void CreateOwn(Flow place)
    {
        Flow bar = place.Row("OwnBuffs", Sizes.Hair);
        bar.Node.Add(new BuffController(bar, OwnIcons, OwnIconSize));
    }

    /// <summary>Held, or with the pad's key held, it lists the member's buffs by name.</summary>
    public static BuffController CreateForMember(Flow place, MainScreenPartyStatus gauge, BuffStatusWidget widget, GPadBtnBadge padBadge)
    {
        Flow bar = place.Row("Buffs", Sizes.Hair).Aligned(Pivot.BottomLeft);
        Button button = bar.Clickable().InField();
        // Stays off until Refresh finds a buff, so that an empty bar takes no presses.
        button.IsEnabled = false;
        return bar.Node.Add(new BuffController(bar, MemberIcons, MemberIconSize)
        {
            _gauge = gauge,
            _button = button,
            _widget = widget,
            _padBadge = padBadge,
        });
    }

    /// <param name="iconIndex">From 1; an unknown one gives the first icon.</param>
    public static string GetBuffSpriteName(int iconIndex) => iconIndex == BUFF_ICON_MAX + 1
        ? "BUFF_ICON_MAX"
        : GuiImage.getItemIconSpriteName(ImageOf(iconIndex));

    /// <summary>The image number of a buff's icon.</summary>
    public static int ImageOf(int iconIndex) => (int)GuiImageIndex.IMAGE_NO.BUFF_ICON_START + (iconIndex is >= 1 and <= BUFF_ICON_MAX ? iconIndex - 1 : 0);

    /// <summary>
    /// A release is noticed only in Refresh, so the list is closed here as well.
    /// </summary>
    protected override void TurnedOff() => CloseBuffWidget();

    protected override void Refresh(GameDataSet game)
    {
        // Without an owner the icons stay as they are and the blinking stands still.
        if ((m_buffTarget == eBuffTarget.MY_CHARACTER ? game.m_myStatus : FindMember(game)) is not { } owner)
        {
            return;
        }
        // Shown only when buffs are left out: with room for 4, the fifth buff brings it up.
        m_maxBuffIcon.SetShown(owner.GetBuffDetailLength() > m_maxBuffNum);
        FollowBuffs(owner.FirstBuffs(m_maxBuffNum));
        _grid.Node.Active = _icons.Count > 0;
        _button?.IsEnabled = _icons.Count > 0;
        if (_icons.Count == 0)
        {
            Collapse();
        }

        _blinkTimer += FrameTime.Delta;
        // One timer for the whole row makes the blinking icons go on and off together.
        _blinkTimer = _blinkTimer > 2 * BUFF_FLUSH_TIME ? 0 : _blinkTimer;
        foreach (BuffData icon in _icons)
        {
            icon.Sprite.Alpha = icon.State == eBuffState.FLUSH && _blinkTimer <= BUFF_FLUSH_TIME ? 0 : 1;
        }
        if (m_buffTarget == eBuffTarget.PARTY_MEMBER)
        {
            FollowPress(owner);
        }
    }

    /// <summary>A flow without content is never given a size: it would keep its last one, and catch clicks for what moves up into its place.</summary>
    private void Collapse() => _grid.Owner!.Widget.SetSize(0, 0);

    private PlayerDataSet? FindMember(GameDataSet game)
    {
        PlayerDataSet? found = null;
        foreach (PlayerDataSet member in game.m_partyMemberInfo.AsSpan())
        {
            // The search runs to the end, so the last member with this id would win; null means
            // that none has it.
            found = member.GetCharacterID() == _gauge!.CharacterID ? member : found;
        }
        return found;
    }

    /// <summary>One icon for each skill. Icons keep their places, and new ones go to the end.</summary>
    private void FollowBuffs(ReadOnlySpan<PlayerDataSet.Buff_Detail> buffs)
    {
        // Every icon is first marked OFF, each buff found marks its own again, and what is still
        // OFF is removed. Icons A, B, C with buffs C, A, D thus become A, C, D.
        foreach (BuffData icon in _icons)
        {
            icon.State = eBuffState.OFF;
        }
        foreach (PlayerDataSet.Buff_Detail buff in buffs)
        {
            if (IconOf(buff.skillId) is { } icon)
            {
                // If several buffs share a skill, the flags of the last one decide.
                icon.State = (buff.flags & PlayerDataSet.BUFF_DETAIL_FLAG_NEXT_INTERVAL_END) != 0 ? eBuffState.FLUSH : eBuffState.ON;
            }
            else
            {
                // A new entry starts as ON, so it survives the removal below; its flag for
                // blinking is read from the next Refresh on.
                _icons.Add(new(_grid.Icon("Buff", GetBuffSpriteName(buff.iconIndex), _iconSize), buff.skillId));
            }
        }
        // Backwards, so that removing an entry does not shift those still to be checked.
        for (int i = _icons.Count - 1; i >= 0; i--)
        {
            if (_icons[i].State == eBuffState.OFF)
            {
                Scene.DestroyNow(_icons[i].Sprite.Node);
                _icons.RemoveAt(i);
            }
        }
    }

    private BuffData? IconOf(int skillId)
    {
        foreach (BuffData icon in _icons)
        {
            if (icon.SkillId == skillId)
            {
                return icon;
            }
        }
        return null;
    }

    /// <summary>
    /// The order of the cases matters: a press goes before the pad key, and its release is handled
    /// once before the key is looked at again. The last case closes the list when neither holds it
    /// open.
    /// </summary>
    private void FollowPress(PlayerDataSet member)
    {
        if (_button!.State == ButtonState.Pressed)
        {
            _isLongPress = true;
            _pressTime += FrameTime.Delta;
            if (_pressTime > m_longPressDuration)
            {
                // Runs again on each Refresh while the button is held, which hands the widget the
                // member's current data.
                OpenBuffWidget(member);
            }
        }
        else if (_isLongPress)
        {
            (_isLongPress, _pressTime) = (false, 0);
            CloseBuffWidget();
        }
        else if (_keys.checkKey(_padBadge!.iconKeyCode))
        {
            OpenBuffWidget(member);
        }
        else if (_widget!.openCharacterId == _gauge!.CharacterID)
        {
            CloseBuffWidget();
        }
    }

    private void OpenBuffWidget(PlayerDataSet member)
    {
        // A member without buffs opens nothing, so no empty list appears.
        if (member.GetBuffDetailLength() > 0)
        {
            _widget!.Node.Active = _isWidgetOpen = true;
            _widget.Open(member, m_maxBuffNum, member.GetCharacterID());
        }
    }

    private void CloseBuffWidget()
    {
        // The flag keeps this bar from closing a list it did not open. On the own bar it is never
        // set, so the null widget is not used.
        if (_isWidgetOpen && _widget.Live())
        {
            _widget.Node.Active = _isWidgetOpen = false;
        }
    }

    private sealed record BuffData(Sprite Sprite, int SkillId)
    {
        public eBuffState State { get; set; } = eBuffState.ON;
    }
}
