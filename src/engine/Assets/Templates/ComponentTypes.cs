/*
 * Find answers from a table under a lock. On a miss it searches the assemblies, but only if their
 * number has changed since the last search, so types from ones loaded later are found too. A name
 * that stays unknown is stored as null, which keeps the warning to one per name and can still be
 * replaced by a later search.
 */
using System.Reflection;

namespace Engine;

/// <summary>Component types by their names without namespace, from all loaded assemblies. Any thread.</summary>
internal static class ComponentTypes
{
    private static readonly Dictionary<string, Type?> s_types = [];
    private static int s_assemblies;

    /// <returns>Null, with one line in the log for each name, when there is none.</returns>
    public static Type? Find(string name)
    {
        lock (s_types)
        {
            // A stored null does not count as known, so the assemblies are checked again.
            if (s_types.GetValueOrDefault(name) is { } known)
            {
                return known;
            }
            Assembly[] assemblies = AppDomain.CurrentDomain.GetAssemblies();
            if (assemblies.Length != s_assemblies)
            {
                s_assemblies = assemblies.Length;
                string engine = typeof(Component).Assembly.GetName().Name!;
                // A component type has to come from the engine or from an assembly that refers to
                // it. The others are not searched.
                foreach (Type type in assemblies.Where(a => a == typeof(Component).Assembly
                    || a.GetReferencedAssemblies().Any(r => r.Name == engine)).SelectMany(static a => a.GetTypes()))
                {
                    // Only types that can be made without arguments count. If two share a name,
                    // the first one found stays.
                    if (type.IsSubclassOf(typeof(Component)) && !type.IsAbstract && type.GetConstructor(Type.EmptyTypes) is not null
                        && s_types.GetValueOrDefault(type.Name) is null)
                    {
                        s_types[type.Name] = type;
                    }
                }
            }
            if (!s_types.TryGetValue(name, out Type? found))
            {
                s_types[name] = null;
                Log.Warning($"Templates ask for the component \"{name}\", which does not exist. It is left out.");
            }
            return found;
        }
    }
}
