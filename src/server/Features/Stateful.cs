namespace Server;

/// <summary>Something on which each feature keeps a state of its own: a being, or the characters of an account.</summary>
public abstract class Stateful
{
    private readonly Dictionary<Type, object> _states = [];

    /// <summary>Those that were asked for.</summary>
    internal IEnumerable<object> States => _states.Values;

    /// <summary>Made when it is first asked for. It is kept between two starts, unless its class is <see cref="NotKeptAttribute"/>.</summary>
    public T State<T>() where T : class, new()
    {
        if (!_states.TryGetValue(typeof(T), out object? state))
        {
            _states[typeof(T)] = state = new T();
        }
        return (T)state;
    }

    internal void Restore(object state) => _states[state.GetType()] = state;
}
