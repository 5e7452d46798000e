namespace yxMobile;

/// <summary>The one way to a shared object of the client, by its key in <see cref="INSTANCEID"/>. Main thread.</summary>
public static class Services
{
    /// <summary>For a service that must be there.</summary>
    /// <exception cref="InvalidOperationException">It is not registered.</exception>
    public static T Get<T>(string key) where T : class =>
        Find<T>(key) ?? throw new InvalidOperationException($"The service {typeof(T).Name} ({key}) is not registered.");

    /// <summary>For a caller that has something to do without the service, as while the client starts or ends.</summary>
    /// <returns>Null when it is not registered.</returns>
    public static T? Find<T>(string key) where T : class => InstanceManager.getInstance().getInstance<T>(key);
}
