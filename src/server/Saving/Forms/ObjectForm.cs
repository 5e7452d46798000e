using System.Collections.Concurrent;
using System.Reflection;
using System.Text.Json;

namespace Server;

/// <summary>
/// An object as its parts: each field, by the name that stands in its class, and each state that features keep on it, by the name of its class.
/// A part that the file does not have, or that cannot be read any more, stays as the constructor makes it.
/// </summary>
internal sealed class ObjectForm : Form
{
    private static readonly ConcurrentDictionary<Type, ObjectForm> s_owners = new();

    private readonly Type _type;
    private readonly Dictionary<string, FieldInfo> _fields = [];
    private readonly ConstructorInfo? _constructor;

    /// <summary>Names of the parts that the constructor takes.</summary>
    private readonly string[] _taken;

    public ObjectForm(Type type)
    {
        _type = type;
        for (Type? part = type; part is not null; part = part.BaseType)
        {
            foreach (FieldInfo field in part.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly).Where(IsKept))
            {
                _fields.Add(NameOf(field), field);
            }
        }
        _constructor = type.GetConstructors()
            .Where(one => Array.TrueForAll(one.GetParameters(), taken => _fields.ContainsKey(Lower(taken.Name!))))
            .OrderBy(one => one.GetParameters().Length * (type.IsValueType ? -1 : 1)).FirstOrDefault();
        _taken = [.. _constructor?.GetParameters().Select(static taken => Lower(taken.Name!)) ?? []];
    }

    /// <summary>Of those that others only name.</summary>
    public static ObjectForm OfOwner(object owner) => s_owners.GetOrAdd(owner.GetType(), static type => new(type));

    public IEnumerable<(string Name, Type Type, object? Value)> PartsOf(object owner)
    {
        foreach ((string name, FieldInfo field) in _fields)
        {
            yield return (name, field.FieldType, field.GetValue(owner));
        }
        foreach (object state in (owner as Stateful)?.States ?? [])
        {
            if (StateNames.Of(state.GetType()) is { } name)
            {
                yield return (name, state.GetType(), state);
            }
        }
    }

    public void Fill(object owner, string name, JsonElement value, Restored world)
    {
        try
        {
            if (_fields.TryGetValue(name, out FieldInfo? field))
            {
                object? read = Of(field.FieldType).Read(value, world);
                if (read is not null || value.ValueKind == JsonValueKind.Null)
                {
                    field.SetValue(owner, read);
                }
            }
            else if (owner is not Stateful stateful || StateNames.Find(name) is not { } type)
            {
                if (!StateNames.IsKeptNoMore(name))
                {
                    world.Miss($"{_type.Name} has no {name} any more");
                }
            }
            else if (Of(type).Read(value, world) is { } state)
            {
                stateful.Restore(state);
            }
        }
        catch (Exception e) // whatever an old file holds
        {
            world.Miss($"{_type.Name}.{name}: {e.Message}");
        }
    }

    protected override void WriteValue(Utf8JsonWriter to, object value)
    {
        to.WriteStartObject();
        foreach ((string name, Type type, object? part) in PartsOf(value))
        {
            to.WritePropertyName(name);
            Of(type).Write(to, part);
        }
        to.WriteEndObject();
    }

    protected override object? ReadValue(JsonElement from, Restored world)
    {
        object?[] taken = new object?[_taken.Length];
        for (int i = 0; i < taken.Length; i++)
        {
            if (from.TryGetProperty(_taken[i], out JsonElement part))
            {
                taken[i] = Of(_fields[_taken[i]].FieldType).Read(part, world);
                if (taken[i] is null && part.ValueKind != JsonValueKind.Null)
                {
                    return null; // what it is about is gone
                }
            }
        }
        object made = _constructor?.Invoke(taken) ?? Activator.CreateInstance(_type)!;
        foreach (JsonProperty part in from.EnumerateObject().Where(part => !_taken.Contains(part.Name)))
        {
            Fill(made, part.Name, part.Value, world);
        }
        return made;
    }

    private static bool IsKept(FieldInfo field)
    {
        Type owner = field.DeclaringType!;
        bool isPicked = owner.IsDefined(typeof(NotKeptAttribute), inherit: false) || owner.IsAssignableTo(typeof(IFeature));
        return owner != typeof(Stateful) && (isPicked ? MemberOf(field).IsDefined(typeof(KeptAttribute)) : !MemberOf(field).IsDefined(typeof(NotKeptAttribute)));
    }

    /// <summary>The property whose value the field holds, else the field itself.</summary>
    private static MemberInfo MemberOf(FieldInfo field) =>
        field.Name.EndsWith(">k__BackingField", StringComparison.Ordinal)
            ? field.DeclaringType!.GetProperty(PlainName(field), BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)!
            : field;

    /// <summary>The compiler puts the name of a property or of a constructor's parameter into angle brackets.</summary>
    private static string PlainName(FieldInfo field) => field.Name[0] == '<' ? field.Name[1..field.Name.IndexOf('>')] : field.Name.TrimStart('_');

    private static string NameOf(FieldInfo field) =>
        MemberOf(field).GetCustomAttribute<KeptAttribute>() is { Name.Length: > 0 } kept ? kept.Name : Lower(PlainName(field));

    private static string Lower(string name) => char.ToLowerInvariant(name[0]) + name[1..];
}
