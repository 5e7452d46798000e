namespace Server;

/// <summary>Finds the classes of the server that need no entry in a list: requests, actions, commands and features.</summary>
internal static class Implementations
{
    /// <returns>A new object of each class that implements the interface, in the order of their names.</returns>
    public static T[] Of<T>() =>
    [
        .. typeof(T).Assembly.GetTypes()
            .Where(static type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(T)))
            .OrderBy(static type => type.Name, StringComparer.Ordinal)
            .Select(static type => (T)Activator.CreateInstance(type)!),
    ];
}
