using System.Numerics;

namespace Server;

/// <summary>Another player, as far as one can tell: walks up and down and chats.</summary>
public sealed class Traveller(int id, Words name, Vector3[] way, Words[] lines) : Being(Players, id, name)
{
    private const int LeastPause = 5, MostPause = 12;

    private int _next, _line;
    private float _pause = id % MostPause;

    public override void Step(float seconds)
    {
        _pause -= seconds;
        if (_pause > 0 || !Walk(way[_next], seconds))
        {
            return;
        }
        _next = (_next + 1) % way.Length;
        _pause = Zone.Random.Next(LeastPause, MostPause);
        if (lines.Length > 0 && Zone.Random.Next(2) == 0)
        {
            Zone.Say(this, lines[_line]);
            _line = (_line + 1) % lines.Length;
        }
    }
}
