using System.Numerics;

namespace Server;

/// <summary>Another player, as far as one can tell: walks up and down, and at each end may chat, use an emote or hop.</summary>
public sealed partial class Traveller(int id, Words name, Vector3[] way, Words[] lines) : Being(Players, id, name)
{
    /// <summary>Seconds. Clients learn of a walk up to one second late, so the pause lets them catch up before anything else happens.</summary>
    private const int LeastPause = 5, MostPause = 12, Settles = 2;

    /// <summary>Seconds between two lines, so that the chat stays free for what is news.</summary>
    private const int Quiet = 90;

    /// <summary>Ids of the emotes that pass the time.</summary>
    private static readonly int[] s_emotes = [7, 13, 101, 102, 103, 104];

    /// <summary>The only one who meets it; null when all do.</summary>
    public Being? ShownTo { get; init; }

    /// <summary>As <see cref="Character.Class"/>.</summary>
    public int Class { get; init; }

    private int _next, _line;
    private float _pause = id % MostPause, _stood = Settles, _silent = Quiet;

    public override string AccountId => AccountOf(Id);

    public static string AccountOf(int id) => $"traveller{id}";

    public override void Step(float seconds)
    {
        if (Party.Of(this) is { } party)
        {
            Accompany(party, seconds);
            return;
        }
        _pause -= seconds;
        _silent += seconds;
        if (_stood < Settles && (_stood += seconds) >= Settles)
        {
            PassTheTime();
        }
        if (_pause <= 0 && Walk(way[_next], seconds))
        {
            _next = (_next + 1) % way.Length;
            _pause = Zone.Random.Next(LeastPause, MostPause);
            _stood = 0;
        }
    }

    /// <summary>It neither walks nor talks for a time.</summary>
    public void Stay(float seconds) => (Goal, _pause, _stood) = (Position, seconds, Settles);

    /// <summary>Somebody is interested in this one, who stops and turns round.</summary>
    public void Notice(Being other)
    {
        if (Party.Of(this) is null)
        {
            Stay(MostPause);
            Turn(other.Position);
        }
    }

    private void PassTheTime()
    {
        switch (Zone.Random.Next(4))
        {
            case 0 or 1 when lines.Length > 0 && _silent >= Quiet:
                _silent = 0;
                Speech.Say(this, new(ChatKind.Near, lines[_line]));
                _line = (_line + 1) % lines.Length;
                break;
            case 2:
                Emote.Find(s_emotes[Zone.Random.Next(s_emotes.Length)])!.Play(this);
                break;
            case 3 when _next == 0: // only where it began is the height of the ground known
                this.Jump(Vector3.Zero);
                break;
        }
    }
}
