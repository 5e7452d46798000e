/*
 * Calls a component's method by its name through reflection. Call and Has both ask Find, which
 * keeps what Look found in s_known for each pair of type and name, so the reflection search runs
 * once for each pair. Call then invokes the method on the target and logs what it throws.
 */
using System.Reflection;

namespace Engine;

/// <summary>Operations called by name, looked up once for each type.</summary>
internal static class Operations
{
    /// <summary>
    /// A miss is stored too, with a null Call. Takes is the type of the one parameter, or null for
    /// a method without any.
    /// </summary>
    private static readonly Dictionary<(Type, string), (MethodInvoker? Call, Type? Takes)> s_known = [];

    /// <returns>False when the type has no such operation.</returns>
    public static bool Call(Component target, string operation, object? argument)
    {
        (MethodInvoker? Call, Type? Takes) known = Find(target.GetType(), operation);
        if (known.Call is null)
        {
            return false;
        }
        try
        {
            _ = known.Takes is null ? known.Call.Invoke(target) : known.Call.Invoke(target, argument is ClipEvent e ? e.For(known.Takes) : argument);
        }
        catch (Exception e)
        {
            Log.Exception($"{target}.{operation}", e is TargetInvocationException { InnerException: { } inner } ? inner : e);
        }
        // True means that the operation exists, even if it threw and was logged above.
        return true;
    }

    public static bool Has(Component target, string operation) => Find(target.GetType(), operation).Call is not null;

    private static (MethodInvoker? Call, Type? Takes) Find(Type type, string operation)
    {
        if (!s_known.TryGetValue((type, operation), out (MethodInvoker? Call, Type? Takes) known))
        {
            s_known[(type, operation)] = known = Look(type, operation);
        }
        return known;
    }

    /// <summary>
    /// Climbs from the type itself to just below Component, so a method in a derived type wins over
    /// one in its base. Within one type, the overload with one parameter wins over the one with
    /// none.
    /// </summary>
    private static (MethodInvoker?, Type?) Look(Type type, string operation)
    {
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (Type? t = type; t is not null && t != typeof(Component); t = t.BaseType)
        {
            MethodInfo? found = null;
            foreach (MethodInfo method in t.GetMethods(Own))
            {
                int arguments = method.GetParameters().Length;
                // Equal names are accepted first, so a name that gets to the index is longer than
                // the operation and has a character before it.
                bool named = method.Name == operation || (method.IsPrivate && method.Name.EndsWith(operation, StringComparison.Ordinal)
                    && method.Name[^(operation.Length + 1)] == '.'); // the operation of an interface, where a property has the name
                if (named && arguments <= 1 && (found is null || arguments > found.GetParameters().Length))
                {
                    found = method;
                }
            }
            if (found is not null)
            {
                return (MethodInvoker.Create(found), found.GetParameters() is [var parameter] ? parameter.ParameterType : null);
            }
        }
        return (null, null);
    }
}
