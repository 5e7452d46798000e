namespace Server;

/// <summary>A party that looks for members. They get ready, and then depart together.</summary>
public sealed class Recruitment(int id, Being owner, RecruitTerms terms)
{
    /// <summary>Seconds: how long it looks for members, and from the owner's word to the departure.</summary>
    public const int Lasts = 600, Farewell = 5;

    private readonly HashSet<Being> _ready = [];

    public int Id => id;

    /// <summary>That players tell each other.</summary>
    public string Number { get; } = $"{FirstNumber + id}";

    public Being Owner => owner;

    public RecruitTerms Terms { get; set; } = terms;

    public List<Being> Members { get; } = [owner];

    public bool IsOpen { get; set; } = true;

    public DateTimeOffset Begun { get; set; } = DateTimeOffset.UtcNow;

    /// <summary>Time of the world; null before the owner has given the word.</summary>
    public double? Departs { get; set; }

    public DateTimeOffset? DepartsAt { get; set; }

    public bool IsFull => Members.Count >= Party.Most;

    public bool AllAreReady => Members.Count > 1 && Members.TrueForAll(_ready.Contains);

    public IEnumerable<Character> Players => Members.OfType<Character>().Where(static one => one.Player is not null);

    private const int FirstNumber = 11111;

    public bool IsReady(Being member) => _ready.Contains(member);

    public void GetReady(Being member) => _ready.Add(member);

    public void Remove(Being member)
    {
        Members.Remove(member);
        _ready.Remove(member);
    }

    public bool Suits(RecruitTerms wanted, string name) =>
        (wanted.Kind == RecruitKind.Any || (wanted.Kind == Terms.Kind && wanted.Target == Terms.Target))
        && (wanted.MostLevel == 0 || (Terms.LeastLevel <= wanted.MostLevel && Terms.MostLevel >= wanted.LeastLevel))
        && (wanted.Conditions == 0 || (wanted.Conditions & Terms.Conditions) != 0)
        && (name.Length == 0 || new[] { Terms.Name.Ja, Terms.Name.En, Terms.Name.Tw, owner.Name.En, Number }
            .Any(text => text.Contains(name, StringComparison.OrdinalIgnoreCase)));
}
