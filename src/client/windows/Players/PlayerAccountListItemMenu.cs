/*
 * Shows up to six command buttons for one player and passes the chosen command to the owner of
 * that player's row. PlayerAccountListItem.OpenMenu drives it in a fixed order: InitMenu copies
 * the player, the SetCommand calls fill the places, and UpdateGrid measures and places the result.
 * A built-in command goes through Choose, which closes the menu before it calls the owner; an
 * event of the owner's own runs directly and closes the menu only if asked to.
 */
using System.Runtime.CompilerServices;
using static yxMobile.PlayerAccountListItem;

namespace yxMobile;

/// <summary>The commands for one player, in a row of buttons at the player's row. A click beside it closes it.</summary>
public sealed class PlayerAccountListItemMenu : BaseFrameBehaviour
{
    public const string Path = "PlayerAccountList/PlayerAccountListItemMenu";

    private const int Slots = 6, CellWidth = 116, CellHeight = 96, IconSize = 44;

    private readonly Flow m_grid;
    private readonly MenuButton[] m_cmdButtons;
    /// <summary>
    /// Null until InitMenu. It serves to find the owner and the row's place; the commands take the
    /// player's identity from the copies below.
    /// </summary>
    private PlayerAccountListItem _player = null!;
    private int m_characterId;
    private string m_characterName = "", m_characterNameId = "", m_platformAccountId = "", m_platformViewId = "";
    private bool m_isBlocked, m_isOnline;

    private PlayerAccountListItemMenu(Node root)
    {
        root.Panel();
        // Fills the root behind the grid without a colour, so that a click beside the buttons
        // lands here and closes the menu.
        Widget background = root.Add("Background").Add(new Box { Depth = -10, Colour = default }).Fill();
        background.Click(MenuCancel);
        background.Node.Add<ClosingKeys>();
        m_grid = Flow.RowOn(root, "Window", Sizes.Small).On(Ground.Ink).Padded(Sizes.Base, Sizes.Base);
        m_grid.Widget.Depth = 0;
        m_grid.Node.Child("Shadow")!.Get<Widget>()!.Depth = -1;
        m_grid.Node.Add<WindowMotion>();
        root.Add<FocusScope>();
        // Needs m_grid, so it comes last. The position in the array is the idx that SetCommand
        // takes.
        m_cmdButtons = [.. Enumerable.Range(0, Slots).Select(slot => new MenuButton(m_grid, slot))];
    }

    /// <summary>After the menu has gone, however it ended.</summary>
    public Action? Closed { get; set; }

    /// <summary>
    /// Read from the row at the moment of choosing, not copied as the identity is.
    /// </summary>
    private IEventListener? m_listener => _player.Owner;

    /// <summary>The windows below it take no input.</summary>
    public override bool CheckFocus() => true;

    /// <summary>Keeps who the player is: the row may show another one before a command is chosen.</summary>
    public void InitMenu(PlayerAccountListItem player)
    {
        _player = player;
        (m_characterId, m_characterName, m_characterNameId) = (player.CharacterID, player.CharacterName, player.CharacterNameId);
        (m_platformAccountId, m_platformViewId) = (player.PlatformAccountId, player.viewID);
        (m_isBlocked, m_isOnline) = (player.IsBlocked, player.IsOnline == OnlineState.On);
    }

    /// <summary>Does nothing for a place that the menu does not have.</summary>
    public void SetCommand(int idx, CommandType cmdType, bool isEnabled)
    {
        // ElementAtOrDefault gives null for an index below 0 or from 6 on.
        if (m_cmdButtons.ElementAtOrDefault(idx) is not { } button)
        {
            return;
        }
        if (cmdType == CommandType.Undefined)
        {
            button.Hide();
            return;
        }
        (string sprite, string caption, Action command) = cmdType switch
        {
            CommandType.PlayerStatus => ("BT_CMN_MENUMYPAGE", Texts.PLAYERS_STATUS, MenuOpenStatusWindow),
            CommandType.Report => ("BT_CHARA_REPORT", Texts.CHAT_SPEAKER_REPORT, MenuOpenReportDialog),
            CommandType.Unblock => ("BT_CHARA_BLOCK", Texts.STATUS_UNBLOCK, MenuOpenConfirmUnblockDialog),
            CommandType.Unfriend => ("BT_CMN_UNFRIEND", Texts.PLAYERS_UNFRIEND, MenuOpenConfirmUnfriendDialog),
            CommandType.PartyInvitation => ("BT_CMN_MENUADDPARTY", Texts.STATUS_PARTY, MenuOpenPartyInvitaion),
            CommandType.CancelFriendRequest => ("BT_CMN_UNFRIEND", Texts.PLAYERS_WITHDRAW, MenuOpenMyFriendRequestDialog),
            CommandType.ConfirmFriendRequest => ("BT_CMN_MENUFRND", Texts.PLAYERS_ANSWER, MenuOpenOthersFriendRequestDialog),
            CommandType.TellChat => ("BT_CMN_FRNDCHAT", Texts.PLAYERS_WHISPER, (Action)MenuOpenTellChat),
            _ => throw new ArgumentOutOfRangeException(nameof(cmdType), cmdType, null),
        };
        // Asked once, while the menu is filled, so InitMenu must have set the id before. The
        // button then stays visible but cannot be used, whereas the overload below hides a
        // disabled one.
        bool isTooEarly = cmdType == CommandType.Report && Game.IsReportInterval(m_characterId);
        button.Show(sprite, caption, command, isEnabled && !isTooEarly);
    }

    /// <param name="isEnabled">False hides the button.</param>
    /// <param name="inCancel">The menu closes after the event.</param>
    public void SetCommand(int idx, Action clickEvent, bool isEnabled, bool inCancel, string sprite, string caption)
    {
        if (m_cmdButtons.ElementAtOrDefault(idx) is not { } button)
        {
            return;
        }
        if (isEnabled)
        {
            // The joined delegate runs the event first and closes the menu after it; an event that
            // throws leaves the menu open.
            button.Show(sprite, caption, inCancel ? clickEvent + MenuCancel : clickEvent, isUsable: true);
        }
        else
        {
            button.Hide();
        }
    }

    /// <summary>
    /// Hangs the menu over the end of its player's row, so that the names of all players stay in sight; below a player who stands beside others. At
    /// the screen's end it stands on the row.
    /// </summary>
    public void UpdateGrid()
    {
        // Must come before the measuring: the size depends on which buttons are shown.
        m_grid.Arrange();
        Widget row = _player.Node.Get<Widget>()!, own = m_grid.Widget;
        Vector3 low = Vector3.Transform(row.Corners[0], Node.WorldToLocal), high = Vector3.Transform(row.Corners[2], Node.WorldToLocal);
        // A row narrower than two menus counts as a tile that stands beside others.
        bool isTile = row.Width < 2 * own.Width;
        // How far the menu's edge lies inward from the row's far edge. For a tile from y 40 to 100
        // it is 60 and a hair, so top lies a hair below 40 and bottom a hair above 100. For a wide
        // row it is negative, and the menu overlaps the row and juts out a little.
        float inside = isTile ? row.Height + Sizes.Hair : -Sizes.Base; // beside the name its round corners cover the row's end too
        float top = high.Y - inside, bottom = low.Y + inside;
        // Heights count from the middle of the screen, so its lower end is at minus half the
        // height. If the menu would reach into the margin there, it is built upwards from bottom
        // instead.
        bool hangs = top - own.Height > Sizes.ScreenEdgeField - UiRoot.ScreenSize.Y / 2;
        // A tile whose middle lies left of the screen's centre lines the menu up with its left
        // edge, so that the menu extends towards the centre.
        bool endsWithRow = !isTile || low.X + high.X > 0;
        float middle = endsWithRow ? high.X + Sizes.Hair - own.Width / 2f : low.X - Sizes.Hair + own.Width / 2f;
        m_grid.Node.Get<WindowMotion>()!.Home = new(middle, hangs ? top - own.Height / 2f : bottom + own.Height / 2f, 0);
        // The first visible button in order of places, or null when none is shown.
        Node.Get<FocusScope>()!.First = Array.Find(m_cmdButtons, static button => button.IsShown)?.Node;
    }

    public void CloseMenu()
    {
        Scene.Destroy(Node);
        Closed?.Invoke();
    }

    /// <summary>The focus goes back to the row by itself.</summary>
    public void MenuCancel() => CloseMenu();

    /// <summary>
    /// Runs when the module loads, so the template is known before OpenMenu looks for Path.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new PlayerAccountListItemMenu(root)));

    private void MenuOpenStatusWindow() => Choose(listener =>
    {
        // The owner's online window needs a character that is online and not blocked; otherwise
        // the account's ids are passed on, even if they are empty.
        if (m_characterId != 0 && !m_isBlocked && m_isOnline)
        {
            listener.OpenStatusWindow(m_characterId, isBlocked: false, isOnline: true);
        }
        else
        {
            listener.OpenStatusWindowOffline(m_platformAccountId, m_platformViewId);
        }
    });

    private void MenuOpenReportDialog() => ChooseForCharacter(listener =>
        listener.OpenAccountReportDialog(m_characterId, m_characterName, m_characterNameId));

    private void MenuOpenConfirmUnblockDialog() => Choose(listener => listener.OpenConfirmUnblockDialog(m_platformAccountId, m_platformViewId));

    private void MenuOpenConfirmUnfriendDialog() => Choose(listener =>
    {
        // Being blocked plays no part here, unlike for the status.
        if (m_characterId != 0 && m_isOnline)
        {
            listener.OpenConfirmUnfriendDialog(m_characterId, m_characterName, m_characterNameId);
        }
        else
        {
            listener.OpenConfirmUnfriendDialog(m_platformAccountId, m_platformViewId);
        }
    });

    private void MenuOpenPartyInvitaion() => ChooseForCharacter(listener =>
        listener.OpenPartyInvitaion(m_characterId, m_characterName, m_characterNameId));

    private void MenuOpenMyFriendRequestDialog() => Choose(listener => listener.OpenMyFriendRequestDialog(m_platformAccountId, m_platformViewId));

    private void MenuOpenOthersFriendRequestDialog() =>
        Choose(listener => listener.OpenOthersFriendRequestDialog(m_platformAccountId, m_platformViewId));

    private void MenuOpenTellChat() => ChooseForCharacter(listener => listener.OpenTellChat(m_characterId, m_characterName, m_characterNameId));

    /// <summary>
    /// Without a character the menu still closes, but the owner hears nothing.
    /// </summary>
    private void ChooseForCharacter(Action<IEventListener> command) => Choose(m_characterId != 0 ? command : static _ => { });

    private void Choose(Action<IEventListener> command)
    {
        // Closing comes first, so Closed has run before the owner opens a window of its own.
        // Without an owner, closing is all that happens.
        CloseMenu();
        if (m_listener is { } listener)
        {
            command(listener);
        }
    }

    /// <summary>
    /// One place of the grid. It is built once and hidden until Show fills it, so places without a
    /// command stay out of sight.
    /// </summary>
    private sealed class MenuButton
    {
        private readonly Flow _cell;
        private readonly Sprite _icon;
        private readonly Label _caption;
        private readonly Button _button;

        public MenuButton(Flow grid, int slot)
        {
            _cell = grid.Column($"Command{slot}", Sizes.Hair).On(Ground.Row).Padded(Sizes.Hair, Sizes.Small).Wide(CellWidth).High(CellHeight)
                .Holding(Pivot.Centre);
            _icon = _cell.Icon("Icon", size: IconSize).Aligned(Pivot.Centre);
            _caption = _cell.Text("Caption", style: TextStyle.Small).Aligned(Pivot.Centre);
            _button = _cell.Clickable();
            Hide();
        }

        public Node Node => _cell.Node;

        public bool IsShown => Node.Active;

        public void Hide() => _cell.SetShown(false);

        public void Show(string sprite, string caption, Action click, bool isUsable)
        {
            _cell.SetShown(true);
            (_icon.SpriteName, _caption.Text) = (sprite, caption);
            _icon.Alpha = isUsable ? 1 : 0.4f;
            _caption.Toned(isUsable ? Tone.Main : Tone.Disabled);
            // Set, not Add: a place can be filled twice, by a command and then by an event that
            // wins over it, and only the last may run.
            _button.OnClick.Set(click);
            _button.IsEnabled = isUsable;
        }
    }
}
