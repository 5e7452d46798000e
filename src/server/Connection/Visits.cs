using Microsoft.AspNetCore.Connections;

namespace Server;

/// <summary>
/// The open connections. Each is a file of this program, and without a free one the whole game ends. So when there are too many, the oldest one that is
/// no player's makes room for the next. From any thread.
/// </summary>
internal sealed class Visits
{
    private const int Most = 1000, MostOfPlayers = Most / 2;

    private readonly List<Visit> _all = [];
    private int _ofPlayers;

    /// <summary>Stays until <see cref="End"/>.</summary>
    public Visit Begin(ConnectionContext line)
    {
        var visit = new Visit(line);
        Visit? tooMany = null;
        lock (_all)
        {
            _all.Add(visit);
            if (_all.Count > Most)
            {
                tooMany = _all.First(static one => !one.IsPlayers);
                Remove(tooMany);
            }
        }
        tooMany?.Line.Abort();
        return visit;
    }

    /// <summary>A player has signed in over it.</summary>
    public void Keep(Visit visit)
    {
        lock (_all)
        {
            if (!visit.IsPlayers && _ofPlayers < MostOfPlayers && _all.Contains(visit))
            {
                visit.IsPlayers = true;
                _ofPlayers++;
            }
        }
    }

    public void End(Visit visit)
    {
        lock (_all)
        {
            Remove(visit);
        }
    }

    private void Remove(Visit visit)
    {
        if (_all.Remove(visit) && visit.IsPlayers)
        {
            _ofPlayers--;
        }
    }

    internal sealed class Visit(ConnectionContext line)
    {
        public ConnectionContext Line => line;

        public bool IsPlayers { get; set; }
    }
}
