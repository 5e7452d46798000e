using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text;
using Server;

namespace ServerTests;

/// <summary>Fills the states of features with something in every field, and tells what is in them, without knowing any of them.</summary>
/// <param name="character">For whatever holds one.</param>
internal sealed class StateSamples(Character character)
{
    private int _number;

    /// <summary>Every class that the server asks for as a state.</summary>
    public static IEnumerable<Type> All { get; } = [.. Calls().Distinct().OrderBy(static type => type.FullName)];

    public static object Of(Stateful owner, Type state) => typeof(Stateful).GetMethod(nameof(Stateful.State))!.MakeGenericMethod(state).Invoke(owner, null)!;

    public void Fill(object target)
    {
        foreach (FieldInfo field in FieldsOf(target.GetType()))
        {
            field.SetValue(target, Sample(field.FieldType));
        }
    }

    /// <returns>A line for each value.</returns>
    public static string Describe(object? value)
    {
        var text = new StringBuilder();
        Describe(value, "", text);
        return text.ToString();
    }

    private static void Describe(object? value, string name, StringBuilder to)
    {
        if (value is null or string or Stateful and not Item || value.GetType() is { IsPrimitive: true } or { IsEnum: true } || IsEntry(value.GetType()) || value is DateTimeOffset)
        {
            to.Append(name).Append(" = ").Append(value is Character one ? one.Id : value is Row or null or string ? value : IsEntry(value.GetType()) ? RuntimeHelpers.GetHashCode(value) : value).Append('\n');
            return;
        }
        int number = 0;
        foreach (object? one in value as IEnumerable ?? Array.Empty<object>())
        {
            Describe(one, $"{name}[{number++}]", to);
        }
        foreach (FieldInfo field in value is IEnumerable ? [] : FieldsOf(value.GetType()))
        {
            Describe(field.GetValue(value), $"{name}.{field.Name}", to);
        }
    }

    private static bool IsEntry(Type type) => type.GetInterfaces().Any(static one => one.IsGenericType && one.GetGenericTypeDefinition() == typeof(IEntry<,>));

    private static IEnumerable<FieldInfo> FieldsOf(Type type)
    {
        for (Type? part = type; part is not null && part != typeof(Stateful); part = part.BaseType)
        {
            foreach (FieldInfo field in part.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                MemberInfo member = field.Name[0] == '<' && part.GetProperty(field.Name[1..field.Name.IndexOf('>')]) is { } property ? property : field;
                if (!member.IsDefined(typeof(NotKeptAttribute)))
                {
                    yield return field;
                }
            }
        }
    }

    private static T Entry<T, TId>() where T : class, IEntry<T, TId> where TId : notnull => T.All[^1];

    /// <summary>The calls of <see cref="Stateful.State"/> in the compiled code, each of which has a row in a table there.</summary>
    private static IEnumerable<Type> Calls()
    {
        const int methodsWithTypes = 0x2B000000;
        Module module = typeof(LocalWorld).Module;
        for (int row = 1; ; row++)
        {
            MethodBase? method = null;
            try
            {
                method = module.ResolveMethod(methodsWithTypes + row);
            }
            catch (ArgumentOutOfRangeException)
            {
                yield break;
            }
            catch (ArgumentException)
            {
                // It depends on the type of its caller
            }
            if (method is { Name: nameof(Stateful.State) } && method.GetGenericArguments() is [var state] && !state.IsDefined(typeof(NotKeptAttribute)))
            {
                yield return state;
            }
        }
    }

    private object? Sample(Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        _number++;
        if (type == typeof(string))
        {
            return $"text {_number}";
        }
        if (type == typeof(bool))
        {
            return true;
        }
        if (type == typeof(DateTimeOffset))
        {
            return DateTimeOffset.UnixEpoch.AddHours(_number);
        }
        if (type.IsPrimitive)
        {
            return Convert.ChangeType(_number, type, null);
        }
        if (type.IsEnum)
        {
            return Enum.GetValues(type).GetValue(Enum.GetValues(type).Length - 1);
        }
        if (type.IsAssignableFrom(typeof(Character)))
        {
            return character;
        }
        if (type.GetInterfaces().FirstOrDefault(static one => one.IsGenericType && one.GetGenericTypeDefinition() == typeof(IEntry<,>)) is { } entry)
        {
            return GetType().GetMethod(nameof(Entry), BindingFlags.Static | BindingFlags.NonPublic)!.MakeGenericMethod(entry.GetGenericArguments()).Invoke(null, null);
        }
        if (type.IsArray)
        {
            var array = Array.CreateInstance(type.GetElementType()!, 2);
            array.SetValue(Sample(type.GetElementType()!), 0);
            array.SetValue(Sample(type.GetElementType()!), 1);
            return array;
        }
        if (type.GetInterfaces().FirstOrDefault(static one => one.IsGenericType && one.GetGenericTypeDefinition() == typeof(ICollection<>)) is { } collection)
        {
            object all = Activator.CreateInstance(type)!;
            collection.GetMethod("Add")!.Invoke(all, [Sample(collection.GetGenericArguments()[0])]);
            return all;
        }
        if (type == typeof(Item))
        {
            return new Item(_number, Catalogue.All[0]);
        }
        object made = RuntimeHelpers.GetUninitializedObject(type);
        Fill(made);
        return made;
    }
}
