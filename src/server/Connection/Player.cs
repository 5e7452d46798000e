using Wire;

namespace Server;

/// <summary>Someone who plays: an account with a connection, and the character in the world once there is one.</summary>
public sealed class Player
{
    private readonly Session _session;

    internal Player(Session session, Account account, LocalWorld world) => (_session, Account, World) = (session, account, world);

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

    /// <summary>The character that stands in the meadow.</summary>
    public Character Here => Chosen is { Player: not null } here ? here : throw new BadFieldException("The player is not in the world.");

    /// <summary>What the portal gave the player, to compare with what the messages say.</summary>
    public string PortalSession => Convert.ToHexStringLower(_session.Asked.PortalSession);

    /// <summary>"ja", "en" or "zh-tw".</summary>
    public string Language => _session.Asked.Target.Extra.Split('&').FirstOrDefault(static p => p.StartsWith("locale=", StringComparison.Ordinal))?[7..] ?? "";

    /// <param name="id">An SV_ number of <see cref="ProtocolIds"/>.</param>
    /// <param name="body">Writes the fields.</param>
    public void Send(int id, Action<ByteWriter> body) => _session.Send(id, body);

    /// <summary>The character goes out of the world.</summary>
    public void Leave()
    {
        if (Chosen is { Player: not null } here)
        {
            World.Meadow.Leave(here);
        }
    }
}
