using Wire;

namespace Server;

/// <summary>Someone who plays: an account with a connection, and the character in the world once there is one.</summary>
public sealed class Player
{
    private readonly Session _session;
    private (string? Extra, string Name) _language = (null, "");
    private bool _isCutOff;

    /// <param name="before">The same player in a session that was cut off. Its character stands in the world until it or another one is chosen.</param>
    internal Player(Session session, Account account, LocalWorld world, Player? before) =>
        (_session, Account, World, Chosen, Pace) = (session, account, world, before?.Chosen, before?.Pace ?? new());

    public Account Account { get; }

    public LocalWorld World { get; }

    public Roster Roster => World.RosterOf(Account);

    /// <summary>Who was chosen to play. The one before goes out of the world.</summary>
    public Character? Chosen
    {
        get;
        set
        {
            Leave();
            field = value;
        }
    }

    /// <summary>The character that stands in a zone.</summary>
    public Character Here => Chosen is { Player: not null } here ? here : throw new BadFieldException("The player is not in the world.");

    /// <summary>What the portal gave the player, to compare with what the messages say.</summary>
    public string PortalSession => Convert.ToHexStringLower(_session.Asked.PortalSession);

    /// <summary>"ja", "en" or "zh-tw". A Japanese client leaves its locale empty.</summary>
    public string Language
    {
        get
        {
            string extra = _session.Asked.Target.Extra;
            if (_language.Extra != extra) // each message asks
            {
                _language = (extra, extra.Split('&').Select(static pair => pair.Split('=')).FirstOrDefault(static pair => pair[0] == "locale")
                    is [_, { Length: > 0 } locale] ? locale : "ja");
            }
            return _language.Name;
        }
    }

    /// <param name="id">An SV_ number of <see cref="ProtocolIds"/>.</param>
    /// <param name="body">Writes the fields.</param>
    public void Send(int id, Action<MessageWriter> body) => _session.Send(id, bytes => body(new(bytes, Language)));

    /// <summary>A line of the system in the player's chat log.</summary>
    public void Inform(Words text) => Send(ProtocolIds.SV_ALLWAYSMESSAGE_NOTIFY, to => to
        .Number("red", 255)
        .Number("green", 210)
        .Number("blue", 122)
        .Number("unused", 0)
        .Text("text", text));

    /// <summary>Status and bag go out whole. The client never asks for them by itself, and may believe something else.</summary>
    internal void TellAll()
    {
        if (Chosen is { Player: not null } me)
        {
            me.IsChanged = true;
            me.Bag.TellAll(this);
        }
    }

    internal Pace Pace { get; }

    /// <summary>Null while the client is cut off.</summary>
    internal ILine? Line => _session.Line;

    /// <summary>The character was sent to another zone and is not there yet.</summary>
    private bool IsTravelling { get => field && Chosen is { Player: null }; set; }

    /// <summary>The character goes out of the world.</summary>
    /// <param name="travels">Only into another zone.</param>
    public void Leave(bool travels = false)
    {
        _isCutOff = false;
        if (Chosen is { Player: not null } here)
        {
            World.Raise(feature => feature.Leaving(here));
            IsTravelling = travels;
            here.Player = null;
            here.Fights = false;
            here.Target = null;
            here.Zone.Remove(here);
            here.Zone.Tell(ProtocolIds.SV_DRAWOBJECTMANAGER_DELETE_NOTIFY, to => to // else it stands for seconds before whoever has selected it
                .Short("count", 1)
                .Number("group", here.Group)
                .Number("character", here.Id));
            if (!travels)
            {
                World.Raise(feature => feature.Gone(here));
            }
            World.SaveSoon();
        }
    }

    /// <summary>The client has fallen silent: the character is out of the world until <see cref="StepIn"/>.</summary>
    internal void StepOut()
    {
        if (Chosen is { Player: not null })
        {
            Leave();
            _isCutOff = true;
        }
        else if (IsTravelling && !_isCutOff)
        {
            _isCutOff = true;
            World.Raise(feature => feature.Gone(Chosen!));
        }
    }

    /// <summary>The client goes on, and believes its character where it was.</summary>
    internal void StepIn()
    {
        if (_isCutOff && !IsTravelling && Chosen is { Player: null } me)
        {
            me.Player = this;
            me.Zone.Add(me);
            World.Raise(feature => feature.Resumed(me));
            World.Raise(feature => feature.Entered(me));
        }
        _isCutOff = false;
    }
}
