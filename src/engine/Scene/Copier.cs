using System.Collections;
using System.Reflection;

namespace Engine;

/// <summary>Mends the fields of a copied component: what pointed into the original tree points into the copy.</summary>
internal static class Copier
{
    private static readonly Dictionary<Type, FieldInfo[]> s_fields = [];

    public static void KeepInside(Component component, Dictionary<EngineObject, EngineObject> copies)
    {
        foreach (FieldInfo field in FieldsOf(component.GetType()))
        {
            object? value = field.GetValue(component);
            object? inside = Translate(value, copies);
            if (!ReferenceEquals(value, inside))
            {
                field.SetValue(component, inside);
            }
        }
    }

    private static object? Translate(object? value, Dictionary<EngineObject, EngineObject> copies)
    {
        switch (value)
        {
            case Node or Component:
                return copies.GetValueOrDefault((EngineObject)value, (EngineObject)value);
            case Array { Rank: 1 } array:
                var copiedArray = (Array)array.Clone();
                if (!array.GetType().GetElementType()!.IsValueType)
                {
                    TranslateItems(copiedArray, copies);
                }
                return copiedArray;
            case IList list when value.GetType() is { IsGenericType: true } type && type.GetGenericTypeDefinition() == typeof(List<>):
                var copiedList = (IList)Activator.CreateInstance(type, list)!;
                TranslateItems(copiedList, copies);
                return copiedList;
            default:
                return value;
        }
    }

    private static void TranslateItems(IList items, Dictionary<EngineObject, EngineObject> copies)
    {
        for (int i = 0; i < items.Count; i++)
        {
            if (items[i] is Node or Component && copies.TryGetValue((EngineObject)items[i]!, out EngineObject? inside))
            {
                items[i] = inside;
            }
        }
    }

    /// <summary>Only fields that can hold a part of a tree or a list that must not be shared.</summary>
    private static FieldInfo[] FieldsOf(Type type)
    {
        if (!s_fields.TryGetValue(type, out FieldInfo[]? fields))
        {
            var found = new List<FieldInfo>();
            for (Type? t = type; t is not null && t != typeof(Component); t = t.BaseType)
            {
                found.AddRange(t.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                    .Where(static f => !f.FieldType.IsValueType && f.FieldType != typeof(string) && !typeof(Delegate).IsAssignableFrom(f.FieldType)));
            }
            s_fields[type] = fields = [.. found];
        }
        return fields;
    }
}
