/*
 * Turns objects into JSON and back, with a form for each kind of type. Of chooses the form by the
 * type's shape and keeps it; Write and Read settle null and leave the rest to the subclass, which
 * calls Of for the types of its parts. A null from Read can mean a kept null or something gone, so
 * callers look at the JSON's own kind to tell them apart.
 */
using System.Collections.Concurrent;
using System.Numerics;
using System.Reflection;
using System.Text.Json;

namespace Server;

/// <summary>How the objects of one type stand in the world's file, as JSON. From any thread.</summary>
internal abstract class Form
{
    /// <summary>
    /// GetOrAdd runs Make outside its locks, so Make may call Of for other types. Two threads may
    /// both make a form, but one is kept.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, Form> s_all = new();
    private static readonly Type[] s_plain = [typeof(string), typeof(DateTimeOffset), typeof(DateTime), typeof(TimeSpan)];
    private static readonly Type[] s_records = [typeof(Vector3), typeof(KeyValuePair<,>), typeof(ValueTuple<,>), typeof(ValueTuple<,,>)];

    /// <exception cref="NotSupportedException">Objects of the type cannot be kept.</exception>
    public static Form Of(Type type) => s_all.GetOrAdd(type, Make);

    public void Write(Utf8JsonWriter to, object? value)
    {
        if (value is null)
        {
            to.WriteNullValue();
        }
        else
        {
            WriteValue(to, value);
        }
    }

    /// <returns>Null for what was null, and for what is no more in this world or its tables.</returns>
    public object? Read(JsonElement from, Restored world) => from.ValueKind == JsonValueKind.Null ? null : ReadValue(from, world);

    protected abstract void WriteValue(Utf8JsonWriter to, object value);

    protected abstract object? ReadValue(JsonElement from, Restored world);

    private static Form Make(Type type)
    {
        // A boxed int? is either null or a plain int, so the inner type's form is enough.
        if (Nullable.GetUnderlyingType(type) is { } inner)
        {
            return Of(inner);
        }
        if (type.IsPrimitive || type.IsEnum || s_plain.Contains(type))
        {
            return new PlainForm(type);
        }
        // Comes before the object form, else a character would be written out with its parts
        // wherever something refers to it.
        if (Restored.Names(type))
        {
            return new NameForm();
        }
        if (type.IsArray)
        {
            return MakeFor(typeof(ArrayForm<>), type.GetElementType()!);
        }
        foreach (Type one in type.GetInterfaces().Where(static one => one.IsGenericType))
        {
            if (one.GetGenericTypeDefinition() == typeof(IEntry<,>))
            {
                return MakeFor(typeof(EntryForm<,>), one.GetGenericArguments());
            }
            // A Dictionary<int, string> is an ICollection of pairs, so it becomes a list whose
            // elements are KeyValuePair objects.
            if (one.GetGenericTypeDefinition() == typeof(ICollection<>) && type.GetConstructor([]) is not null)
            {
                return MakeFor(typeof(CollectionForm<,>), type, one.GetGenericArguments()[0]);
            }
        }
        // A public static All marks a table; without IEntry its entries have no id to be found by,
        // so they are refused.
        bool isTable = type.GetProperty("All", BindingFlags.Static | BindingFlags.Public) is not null;
        bool isOurs = type.Assembly == typeof(Form).Assembly && !type.IsAbstract && !type.IsAssignableTo(typeof(Delegate)) && !isTable;
        return isOurs || s_records.Contains(type.IsGenericType ? type.GetGenericTypeDefinition() : type)
            ? new ObjectForm(type)
            : throw new NotSupportedException($"{type} cannot be kept between two starts. Mark what holds it as [NotKept]; entries of tables can be an IEntry.");
    }

    private static Form MakeFor(Type form, params Type[] types) => (Form)Activator.CreateInstance(form.MakeGenericType(types))!;
}
