namespace Server;

/// <summary>Something on which each feature keeps a state of its own: a being, or the characters of an account.</summary>
public abstract class Stateful
{
    private readonly Dictionary<Type, object> _states = [];

    /// <summary>Made when it is first asked for.</summary>
    public T State<T>() where T : class, new()
    {
        if (!_states.TryGetValue(typeof(T), out object? state))
        {
            _states[typeof(T)] = state = new T();
        }
        return (T)state;
    }
}
