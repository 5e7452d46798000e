namespace yxMobile;

/// <summary>
/// Takes the place of a real ad network while the game is tried out. Its ads say what they are and let the player choose how they end. Like real
/// ones it answers from a thread of its own.
/// </summary>
public sealed class StandInAdNetwork : IAdNetwork
{
    /// <summary>For this unit there is never an ad.</summary>
    public const string EmptyUnit = "none";

    private readonly Lock _lock = new();
    private Task _told = Task.CompletedTask;
    private int _loaded;

    /// <summary>These ads know nobody.</summary>
    public bool HasUserConsent { get; set; }

    public bool IsShowing => StandInAdView.IsOpen;

    public void Initialize(Action initialized) => Tell(initialized);

    public void Load(AdKind kind, string adUnitId, Action<INetworkAd?, LoadAdError?> loaded) => Tell(() =>
    {
        if (adUnitId == EmptyUnit)
        {
            loaded(null, new("There is no ad for this unit."));
        }
        else
        {
            loaded(new StandInAd(this, kind, Interlocked.Increment(ref _loaded)), null);
        }
    });

    /// <summary>In the order of the calls.</summary>
    internal void Tell(Action told)
    {
        lock (_lock)
        {
            _told = _told.ContinueWith(_ => Guard.Run(this, "an event of an ad", _ => told()), TaskScheduler.Default);
        }
    }
}
