namespace yxMobile;

/// <summary>The one way to a shared object of the client, by its key in <see cref="INSTANCEID"/>. Main thread.</summary>
public static class Services
{
    private static readonly HashSet<string> s_reported = [];

    /// <summary>For a service that must be there.</summary>
    /// <exception cref="InvalidOperationException">It is not registered.</exception>
    public static T Get<T>(string key) where T : class =>
        (T?)Held<T>.At(key).Object ?? throw new InvalidOperationException(Missing<T>(key));

    /// <summary>For a caller that also runs while the client starts. After the start-up a missing service is an error in the log, once.</summary>
    /// <returns>Null when it is not registered.</returns>
    public static T? Find<T>(string key) where T : class
    {
        var service = (T?)Held<T>.At(key).Object;
        if (service is null && InstanceManager.Instance.IsComplete && s_reported.Add(key))
        {
            Log.Error(Missing<T>(key));
        }
        return service;
    }

    private static string Missing<T>(string key) => $"The service {typeof(T).Name} ({key}) is not registered.";

    /// <summary>Remembers the last slot of a type: most types have one key, and the shared objects are asked for thousands of times in a frame.</summary>
    private static class Held<T> where T : class
    {
        private static string? s_key;
        private static InstanceManager.Slot s_slot = null!;

        public static InstanceManager.Slot At(string key)
        {
            if (!ReferenceEquals(s_key, key))
            {
                (s_key, s_slot) = (key, InstanceManager.Instance.SlotOf(key));
            }
            return s_slot;
        }
    }
}
