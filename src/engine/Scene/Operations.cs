using System.Reflection;

namespace Engine;

/// <summary>Operations called by name, looked up once for each type.</summary>
internal static class Operations
{
    private static readonly Dictionary<(Type, string), (MethodInvoker? Call, int Arguments)> s_known = [];

    /// <returns>False when the type has no such operation.</returns>
    public static bool Call(Component target, string operation, object? argument)
    {
        Type type = target.GetType();
        if (!s_known.TryGetValue((type, operation), out (MethodInvoker? Call, int Arguments) known))
        {
            s_known[(type, operation)] = known = Look(type, operation);
        }
        if (known.Call is null)
        {
            return false;
        }
        try
        {
            _ = known.Arguments == 0 ? known.Call.Invoke(target) : known.Call.Invoke(target, argument);
        }
        catch (Exception e)
        {
            Log.Exception($"{target}.{operation}", e is TargetInvocationException { InnerException: { } inner } ? inner : e);
        }
        return true;
    }

    private static (MethodInvoker?, int) Look(Type type, string operation)
    {
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (Type? t = type; t is not null && t != typeof(Component); t = t.BaseType)
        {
            MethodInfo? found = null;
            foreach (MethodInfo method in t.GetMethods(Own))
            {
                int arguments = method.GetParameters().Length;
                if (method.Name == operation && arguments <= 1 && (found is null || arguments > found.GetParameters().Length))
                {
                    found = method;
                }
            }
            if (found is not null)
            {
                return (MethodInvoker.Create(found), found.GetParameters().Length);
            }
        }
        return (null, 0);
    }
}
