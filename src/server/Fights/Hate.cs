namespace Server;

/// <summary>Whom a monster bears a grudge, and how much. It fights the one whom it hates most.</summary>
public sealed class Hate
{
    private readonly Dictionary<Being, int> _amounts = [];

    public int Count => _amounts.Count;

    public bool Has(Being being) => _amounts.ContainsKey(being);

    public int Of(Being being) => _amounts.GetValueOrDefault(being);

    /// <summary>Even a miss is remembered.</summary>
    public void Add(Being being, int amount) => _amounts[being] = _amounts.GetValueOrDefault(being) + Math.Max(amount, 1);

    public void Clear() => _amounts.Clear();

    /// <returns>1 for the most hated; 0 for one who is not hated.</returns>
    public int RankOf(Being being) => _amounts.TryGetValue(being, out int own) ? 1 + _amounts.Values.Count(amount => amount > own) : 0;

    /// <summary>Forgets those who have fallen or left.</summary>
    public Being? Worst(Zone zone) => Count > 0 ? Find(zone) : null; // most hate nobody, and are asked in every step

    private Being? Find(Zone zone)
    {
        foreach (Being gone in _amounts.Keys.Where(being => being.IsDead || !zone.Has(being)).ToArray())
        {
            _amounts.Remove(gone);
        }
        return Count > 0 ? _amounts.MaxBy(static one => one.Value).Key : null;
    }
}
