using Microsoft.AspNetCore.Connections;

namespace Server;

/// <summary>
/// The open connections. Each is a file of this program, and without a free one the whole game ends. So when there are too many, the oldest one
/// without a player makes room for the next. From any thread.
/// </summary>
internal sealed class Visits
{
    private const int Most = 1000;

    /// <summary>So many of the newest have time to sign in, even when all others are players.</summary>
    private const int Newest = 100;

    /// <summary>So many players who came first never have to make room.</summary>
    private const int SurePlayers = Most / 2;

    private readonly List<Visit> _all = [];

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
                tooMany = _all.SkipLast(Newest).FirstOrDefault(static one => !one.HasPlayer)
                    ?? _all.Where(static one => one.HasPlayer).ElementAt(SurePlayers);
                _all.Remove(tooMany);
            }
        }
        tooMany?.Line.Abort();
        return visit;
    }

    /// <param name="hasPlayer">A player is signed in over it.</param>
    public void Mark(Visit visit, bool hasPlayer)
    {
        lock (_all)
        {
            visit.HasPlayer = hasPlayer;
        }
    }

    public void End(Visit visit)
    {
        lock (_all)
        {
            _all.Remove(visit);
        }
    }

    internal sealed class Visit(ConnectionContext line)
    {
        public ConnectionContext Line => line;

        public bool HasPlayer { get; set; }
    }
}
