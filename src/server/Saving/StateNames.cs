using System.Reflection;

namespace Server;

/// <summary>The names by which the world's file knows the classes of states.</summary>
internal static class StateNames
{
    private static readonly string s_prefix = typeof(StateNames).Namespace + ".";

    private static readonly Dictionary<string, Type> s_renamed = typeof(StateNames).Assembly.GetTypes()
        .Where(static type => type.GetCustomAttribute<KeptAttribute>() is { Name.Length: > 0 })
        .ToDictionary(static type => type.GetCustomAttribute<KeptAttribute>()!.Name);

    /// <summary>Classes that are gone: what stands in an older file is dropped in silence, as nobody misses it.</summary>
    private static readonly HashSet<string> s_gone = ["LimitedEvent+Festival"];

    /// <returns>Null for a class that is not kept.</returns>
    public static string? Of(Type type) => type.IsDefined(typeof(NotKeptAttribute)) ? null
        : type.GetCustomAttribute<KeptAttribute>() is { Name.Length: > 0 } kept ? kept.Name
        : type.FullName![s_prefix.Length..];

    /// <returns>Null when there is no such class any more.</returns>
    public static Type? Find(string name) => s_renamed.GetValueOrDefault(name) ?? (ClassOf(name) is { } type && Of(type) == name ? type : null);

    /// <summary>Earlier versions of the game have kept it.</summary>
    public static bool IsKeptNoMore(string name) => s_gone.Contains(name) || ClassOf(name)?.IsDefined(typeof(NotKeptAttribute)) == true;

    private static Type? ClassOf(string name) => typeof(StateNames).Assembly.GetType(s_prefix + name);
}
