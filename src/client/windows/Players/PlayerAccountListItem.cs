namespace yxMobile;

/// <summary>One row of a list of players: a name, a remark, and a menu of commands. Lists reuse rows, so it is filled again and again.</summary>
public partial class PlayerAccountListItem : BaseFrameBehaviour
{
    private readonly NameLabel m_nameLabel;
    private readonly Label m_infoLabel;
    private readonly List<MenuCommandData> m_menuCommandList = [];
    private readonly List<SetMenuEventData> m_setMenuEventList = [];
    private Action? _click;

    /// <param name="row">What a list gives for one entry.</param>
    /// <param name="isTile">The remark stands below the name, so that several players have room side by side.</param>
    public PlayerAccountListItem(Flow row, bool isTile = false)
    {
        Flow lines = isTile ? row.Column("Lines", gap: 0).Grow().Holding(Pivot.Left) : row;
        m_nameLabel = new(isTile ? lines.Text("Name") : lines.Text("Name").Grow());
        Remarks = isTile ? lines.Row("Remarks", Sizes.Small) : row;
        m_infoLabel = Remarks.Text("Info", style: TextStyle.Small, tone: Tone.Second);
        row.Clickable().OnClick.Add(() => _click?.Invoke());
        row.Node.Add(this);
    }

    public enum OnlineState
    {
        Off, On, None
    }

    /// <summary>Receives the commands of the menu.</summary>
    public IEventListener? Owner { get; set; }

    /// <summary>0 for an account without a character.</summary>
    public int CharacterID { get; set; }

    public string CharacterName { get; private set; } = "";

    /// <summary>The short id behind a character's name.</summary>
    public string CharacterNameId { get; private set; } = "";

    public string PlatformAccountId { get; private set; } = "";

    /// <summary>The id of the account that other players see.</summary>
    public string viewID { get; private set; } = "";

    public bool IsBlocked { get; private set; }

    public OnlineState IsOnline { get; private set; } = OnlineState.None;

    public string DisplayName
    {
        get => m_nameLabel.Text;
        set => m_nameLabel.Text = value;
    }

    /// <summary>An empty one leaves its room to the others.</summary>
    public string Info
    {
        get => m_infoLabel.Text;
        set
        {
            m_infoLabel.Text = value;
            m_infoLabel.SetShown(value.Length > 0);
        }
    }

    protected Flow Remarks { get; }

    public bool Equals(string platformAccountId) => PlatformAccountId == platformAccountId;

    public void SetData(int characterId, string charaName, string charaNameId, bool isBlocked, OnlineState isOnline) =>
        SetData(characterId, charaName, charaNameId, "", "", isBlocked, isOnline);

    public void SetData(string platformAccountId, string platformViewId, bool isBlocked, OnlineState isOnline) =>
        SetData(0, "", "", platformAccountId, platformViewId, isBlocked, isOnline);

    public void SetData(int characterId, string charaName, string charaNameId, string platformAccountId, string platformViewId, bool isBlocked,
        OnlineState isOnline)
    {
        (CharacterID, CharacterName, CharacterNameId) = (characterId, charaName, charaNameId);
        (PlatformAccountId, viewID) = (platformAccountId, platformViewId);
        (IsBlocked, IsOnline) = (isBlocked, isOnline);
    }

    /// <summary>A player who is away stands in the quiet colour.</summary>
    public void SetNameTone(Tone tone) => m_nameLabel.Label.Toned(tone);

    /// <summary>For a row that is filled anew, in a list where not all menus have the same places.</summary>
    public void ClearMenu()
    {
        m_menuCommandList.Clear();
        m_setMenuEventList.Clear();
    }

    /// <param name="idx">The place in the menu. A later command for the same place replaces this one.</param>
    public void SetMenuCommand(int idx, CommandType cmdType, bool isEnabled)
    {
        m_menuCommandList.RemoveAll(command => command.m_index == idx);
        m_menuCommandList.Add(new(idx, cmdType, isEnabled));
    }

    /// <summary>A button of the owner's own. It wins over a command for the same place.</summary>
    /// <param name="isEnabled">False hides it.</param>
    /// <param name="inCancel">The menu closes after it.</param>
    public void SetMenuEvent(int idx, Action setEvent, bool isEnabled, bool inCancel, string sprite, string caption)
    {
        m_setMenuEventList.RemoveAll(own => own.m_index == idx);
        m_setMenuEventList.Add(new(idx, setEvent, isEnabled, inCancel, sprite, caption));
    }

    /// <summary>The only thing that a click does from now on.</summary>
    public void SetClickEvent(Action callback) => _click = callback;

    /// <param name="popupRoot">Where the menu hangs, so that it goes with its window.</param>
    /// <param name="relayDepth">Above that.</param>
    public PlayerAccountListItemMenu OpenMenu(Node popupRoot, int relayDepth)
    {
        var menu = ZQUITools.OpenPrefab(popupRoot, Template.Find(PlayerAccountListItemMenu.Path), once: true, addDepth: relayDepth)!
            .Get<PlayerAccountListItemMenu>()!;
        menu.InitMenu(this);
        m_menuCommandList.ForEach(command => menu.SetCommand(command.m_index, command.m_commandType, command.m_isEnabled));
        m_setMenuEventList.ForEach(own => menu.SetCommand(own.m_index, own.m_commandEvent, own.m_isEnabled, own.m_inCancel, own.m_sprite, own.m_caption));
        menu.UpdateGrid();
        return menu;
    }

    private sealed record MenuCommandData(int m_index, CommandType m_commandType, bool m_isEnabled);

    private sealed record SetMenuEventData(int m_index, Action m_commandEvent, bool m_isEnabled, bool m_inCancel, string m_sprite, string m_caption);
}
