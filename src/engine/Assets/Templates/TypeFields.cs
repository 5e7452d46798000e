using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>What a template may set of a type, by name without regard to case. Looked up once for each type. Any thread.</summary>
internal sealed class TypeFields
{
    private static readonly ConcurrentDictionary<Type, TypeFields> s_known = new();
    private readonly Dictionary<string, MemberInfo> _members = new(StringComparer.OrdinalIgnoreCase);

    private TypeFields(Type type)
    {
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (Type? t = type; t is not null && t != typeof(object) && t != typeof(EngineObject); t = t.BaseType)
        {
            foreach (FieldInfo field in t.GetFields(Own))
            {
                // The game's own fields begin with "m_" and are filled by content, also where they are private.
                if (!field.IsInitOnly && (field.IsPublic || field.Name.StartsWith("m_", StringComparison.Ordinal)))
                {
                    _members.TryAdd(field.Name, field);
                }
            }
            foreach (PropertyInfo property in t.GetProperties(Own))
            {
                if (property.GetIndexParameters().Length == 0 && property.GetMethod is { IsPublic: true }
                    && (property.SetMethod is { IsPublic: true } || IsList(property.PropertyType)))
                {
                    _members.TryAdd(property.Name, property);
                }
            }
        }
    }

    public static TypeFields Of(Type type) => s_known.GetOrAdd(type, static t => new(t));

    public MemberInfo? Find(string name) => _members.GetValueOrDefault(name);

    public static bool IsList(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>);
}
