/*
 * Draws one menu entry as a clickable tile with picture, title, badge and lock, either large for
 * the grid or small for the row below. Tile and Small lay out the ground, and Bind adds the click
 * and the first state. After that the owner drives it: UpdateState sets whether it can be used,
 * OpensAt the lock, and SetNaviFocus its place above the guidance's mask. The icon decides nothing
 * about levels or rights itself.
 */
namespace drawLib;

/// <summary>One icon of the main menu. One that cannot be used still takes the focus, so that the screen can say why.</summary>
public sealed class MainMenuIcon : Behaviour
{
    public const int TileWidth = 210, TileHeight = 116;

    private const int TilePicture = 64, SmallPicture = 32, LockSize = 18, BadgeSize = 16, MarkInset = 22;

    private readonly Flow _ground, _lock;
    private readonly Sprite m_iconSprite, m_badgeSprite;
    private readonly Label m_menuNameLabel, _lockLabel;
    private int _opensAt = -1;

    private MainMenuIcon(Flow ground, MainMenuIconSetting setting, int pictureSize)
    {
        (_ground, m_setting) = (ground, setting);
        m_iconSprite = ground.Icon("Icon", setting.spriteName, pictureSize).Aligned(Pivot.Centre);
        m_menuNameLabel = ground.Text("Name", Util.getGameMessageFromLabel(setting.msgIdx)).Aligned(Pivot.Centre);
        m_badgeSprite = ground.Pinned(Pivot.TopRight).Icon("Badge", "tag", BadgeSize);
        m_badgeSprite.Colour = Tones.Danger;
        m_badgeSprite.SetShown(false);
        _lock = Flow.RowOn(ground.Node, "Lock", Sizes.Hair);
        _lock.Host = ground;
        _lock.Widget.Pivot = Pivot.Left;
        // Counted from the middle of the tile: x is Sizes.Base - 105 and y is 58 - 22 = 36. With
        // the pivot at the left, a longer level text grows to the right.
        _lock.Node.LocalPosition = new(Sizes.Base - TileWidth / 2, TileHeight / 2 - MarkInset, 0);
        _lock.Glyph("Sign", "glyph_lock", Tone.Title, LockSize);
        _lockLabel = _lock.Text("Level", style: TextStyle.Small, tone: Tone.Title);
        _lock.Node.Active = false;
        ground.Node.Name = $"MENU_{setting.menuID}_{m_menuNameLabel.Text}";
    }

    public enum eBadgeType
    {
        NONE, POWER_UP, NOTIFY
    }

    public MainMenuIconSetting m_setting { get; }

    public int MenuID => m_setting.MenuID;

    /// <summary>As the last update left it.</summary>
    public bool m_enabled { get; private set; }

    public bool IsNaviTarget { get; private set; }

    /// <summary>Where the guidance's hand points.</summary>
    public Vector3 NaviPosition => m_iconSprite.Node.Position;

    /// <summary>The level that unlocks it; -1 when no level keeps it shut.</summary>
    public int OpensAt
    {
        get => _opensAt;
        set
        {
            // Texts are built only on a change. The field starts at -1, so setting -1 on a new
            // icon does nothing.
            if (_opensAt != value)
            {
                _opensAt = value;
                _lockLabel.Text = Texts.MAIN_MENU_LEVEL.Replace("<LEVEL>", $"{value}");
                LockText = Texts.MAIN_MENU_OPENS_AT.Replace("<LEVEL>", $"{value}");
                // The sign needs a level of 0 or more and a ground taller than Sizes.Button. Tile
                // and Small therefore set the size before the icon is built.
                _lock.Node.Active = value >= 0 && _ground.Widget.Height > Sizes.Button;
            }
        }
    }

    /// <summary>A sprite in place of the entry's own picture; null for that.</summary>
    public string? Picture
    {
        set => m_iconSprite.SpriteName = value ?? m_setting.spriteName;
    }

    /// <summary><see cref="OpensAt"/> as a sentence.</summary>
    public string LockText { get; private set; } = "";

    /// <summary>A large icon of the grid.</summary>
    public static MainMenuIcon Tile(Flow grid, MainMenuIconSetting setting, Action<MainMenuIcon> onClick)
    {
        Flow tile = grid.Column("Tile", Sizes.Hair).On(Ground.Row).Padded(Sizes.Small, 0).Holding(Pivot.Centre).Wide(TileWidth).High(TileHeight);
        tile.Widget.SetSize(TileWidth, TileHeight);
        return Bind(tile, new(tile, setting, TilePicture), onClick);
    }

    /// <summary>One of the small icons below the grid.</summary>
    public static MainMenuIcon Small(Flow row, MainMenuIconSetting setting, Action<MainMenuIcon> onClick)
    {
        Flow tile = row.Row("Tile", Sizes.Small).On(Ground.Row).Holding(Pivot.Centre).High(Sizes.TouchLeast).Grow();
        tile.Widget.SetSize(TileWidth, Sizes.TouchLeast);
        return Bind(tile, new(tile, setting, SmallPicture), onClick);
    }

    public void UpdateState(bool enabled, eBadgeType badgeType)
    {
        // The setting has the last word: for one with enabled false, UpdateState(true, NOTIFY)
        // still gives a disabled icon, without a badge and with the CursorNG sound.
        m_enabled = enabled && m_setting.enabled;
        m_badgeSprite.SetShown(m_enabled && badgeType != eBadgeType.NONE);
        Node.Sounds(m_enabled ? CSEManager.JoyConSE.Select : CSEManager.JoyConSE.CursorNG);
        UpdateColors();
    }

    public void SetFocus() => ZQUIKeyNavigation.SetFocus(Node);

    /// <summary>The icon in focus turns to paper.</summary>
    public void OnFocusNavigate(bool isFocus)
    {
        // An icon that the guidance points at stays highlighted even when the focus moves
        // elsewhere.
        Ground ground = isFocus || IsNaviTarget ? Ground.Chosen : Ground.Row;
        if (_ground.Ground != ground)
        {
            _ground.Ground = ground;
        }
    }

    /// <summary>Lifts the icon over the guidance's mask, or lowers it again.</summary>
    public void SetNaviFocus(bool enable, int addDepth)
    {
        // The depth is changed by addition, so a repeated call would lift the parts twice.
        // Lowering needs the same addDepth as lifting: with 100, a part at 5 goes to 105 and back
        // to 5.
        if (IsNaviTarget == enable)
        {
            return;
        }
        IsNaviTarget = enable;
        List<Widget> parts = [];
        Node.CollectBelow(parts);
        parts.ForEach(part => part.Depth += enable ? addDepth : -addDepth);
        if (enable)
        {
            SetFocus();
        }
    }

    private static MainMenuIcon Bind(Flow tile, MainMenuIcon icon, Action<MainMenuIcon> onClick)
    {
        // The click is passed on even when the icon is disabled, so the receiver has to look at
        // m_enabled.
        tile.Clickable().OnClick.Add(() => onClick(icon));
        tile.Node.Add(icon).UpdateState(icon.m_setting.enabled, eBadgeType.NONE);
        return icon;
    }

    private void UpdateColors()
    {
        m_iconSprite.Alpha = m_enabled ? 1 : Tones.Pale;
        // Not being released outranks being disabled in the title's colour, while the picture
        // pales for a disabled icon either way.
        m_menuNameLabel.Toned(!m_setting.released ? Tone.Bad : m_enabled ? Tone.Main : Tone.Disabled);
    }
}
