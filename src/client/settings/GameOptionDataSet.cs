namespace yxMobile;

/// <summary>
/// The player's options, and what the game remembers from time to time. It lives as long as the program, also over a new game.
/// A changed option counts for others only after <see cref="optionUpdated"/>, and is stored by <see cref="save"/>: whoever changes one calls both.
/// </summary>
public sealed partial class GameOptionDataSet
{
    private readonly List<IGameOptionObserver> _observers = [];

    public GameOptionDataSet() => setDefaultData();

    /// <summary>A new observer takes the place of one of its class: a new game makes new ones.</summary>
    public void addObserver(IGameOptionObserver observer)
    {
        int old = _observers.FindIndex(o => o.GetType() == observer.GetType());
        if (old < 0)
        {
            _observers.Add(observer);
        }
        else
        {
            _observers[old] = observer;
        }
    }

    /// <summary>Tells every observer, in the order in which they came.</summary>
    public void optionUpdated()
    {
        for (int i = 0; i < _observers.Count; i++)
        {
            _observers[i].optionUpdated();
        }
    }
}
