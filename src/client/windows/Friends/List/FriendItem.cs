namespace yxMobile;

/// <summary>Lies on a row of a list of players and tells by the colour of the name who is online, and where the player points.</summary>
public sealed class FriendItem : Behaviour
{
    private readonly PlayerAccountListItem _row;
    private Tone _tone;

    public FriendItem(PlayerAccountListItem row)
    {
        _row = row;
        row.Node.Add(this);
    }

    public string friendPlatformAccountId { get; private set; } = "";

    public string friendName
    {
        set => _row.DisplayName = value;
    }

    public bool online { get; set; }

    /// <summary>Whether the row can be clicked.</summary>
    public bool buttonEnable
    {
        set => _row.Node.SetUsable(value);
    }

    /// <summary>Runs when the row goes.</summary>
    public Action? onDestroy { private get; set; }

    public void Init(string name, string platformAccountId, bool isOnline) => (friendName, friendPlatformAccountId, online) = (name, platformAccountId, isOnline);

    protected override void Frame()
    {
        Tone tone = EventCamera.Hovered == _row.Node ? Tone.Title : online ? Tone.Good : Tone.Second;
        if (_tone != tone)
        {
            _row.SetNameTone(_tone = tone);
        }
    }

    protected override void Destroyed() => onDestroy?.Invoke();
}
