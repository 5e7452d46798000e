/*
 * Fill goes through the properties of a JSON object, finds the member for each and sets it to what
 * Value makes. Value tries null, lists, node references, assets and plain values in this order.
 * What is left becomes a new object that Fill fills in turn, so the two call each other down
 * nested JSON. Errors below travel up as exceptions to the nearest Fill, which logs them and goes
 * on with the next field.
 */
using System.Collections;
using System.Reflection;
using System.Text.Json;

namespace Engine;

/// <summary>Sets fields by their names, as templates and options give them. What does not fit costs a line in the log.</summary>
internal static class FieldFiller
{
    /// <param name="root">Where "node:path" begins.</param>
    public static void Fill(AssetFile file, Node? root, object target, JsonElement fields)
    {
        foreach (JsonProperty field in fields.EnumerateObject())
        {
            bool isNameless = field.Name == "name" && field.Value.ValueKind == JsonValueKind.Null; // it keeps the one that it has
            // On a component "type" is no field to set, while on other targets it is looked up
            // like any other name.
            if (field.Name == "type" && target is Component || isNameless)
            {
                continue;
            }
            MemberInfo? member = TypeFields.Of(target.GetType()).Find(field.Name);
            if (member is null)
            {
                Log.Warning($"{Place(field)} does not exist. It is left out.");
                continue;
            }
            // The try stands inside the loop, so one bad field does not cost the rest. Only
            // running out of memory goes on to the caller.
            try
            {
                switch (member)
                {
                    case FieldInfo f:
                        f.SetValue(target, Value(file, root, field.Value, f.FieldType));
                        break;
                    case PropertyInfo { SetMethod.IsPublic: true } p:
                        p.SetValue(target, Value(file, root, field.Value, p.PropertyType));
                        break;
                    // A list without a public setter is not replaced. The items are added behind
                    // those it already has.
                    case PropertyInfo p when Value(file, root, field.Value, p.PropertyType) is IList items && p.GetValue(target) is IList into:
                        foreach (object? item in items)
                        {
                            into.Add(item);
                        }
                        break;
                }
            }
            catch (Exception e) when (e is not OutOfMemoryException)
            {
                // Reflection wraps what a setter throws, and the inner exception tells the real
                // cause.
                Log.Warning($"{Place(field)} cannot be set: {(e is TargetInvocationException { InnerException: { } inner } ? inner : e).Message}");
            }
        }

        string Place(JsonProperty field) => $"{file.Path}, {target.GetType().Name}.{field.Name}";
    }

    private static object? Value(AssetFile file, Node? root, JsonElement json, Type type)
    {
        // A field of type int? is read as an int, since a boxed value fits both.
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (json.ValueKind == JsonValueKind.Null)
        {
            return null;
        }
        if (type.IsArray || TypeFields.IsList(type))
        {
            Type itemType = type.IsArray ? type.GetElementType()! : type.GenericTypeArguments[0];
            object?[] items = [.. json.EnumerateArray().Select(item => Value(file, root, item, itemType))];
            // An array is made in full length and filled by place, whereas a list starts empty and
            // has to grow.
            IList list = type.IsArray ? Array.CreateInstance(itemType, items.Length) : (IList)Activator.CreateInstance(type)!;
            for (int i = 0; i < items.Length; i++)
            {
                if (type.IsArray)
                {
                    list[i] = items[i];
                }
                else
                {
                    list.Add(items[i]);
                }
            }
            return list;
        }
        if (json.ValueKind == JsonValueKind.String && json.GetString() is { } text)
        {
            // "node:Body/Arm" asks for the path "Body/Arm", and "node:" alone for the root. This
            // comes before assets, so such a text is never taken for a file.
            if (text.StartsWith("node:", StringComparison.Ordinal))
            {
                return Part(root, text["node:".Length..], type);
            }
            if (type.IsSubclassOf(typeof(EngineObject)))
            {
                return file.Load(text, type) ?? StandIn.Of(type);
            }
        }
        // Null here means that the type is no plain value. A value in the wrong form throws
        // instead and never reaches the lines below.
        if (JsonValues.Read(json, type) is { } plain)
        {
            return plain;
        }
        // A struct works as well, because it stays in the same box while Fill sets its fields.
        object made = Activator.CreateInstance(type)!;
        Fill(file, root, made, json);
        return made;
    }

    /// <summary>A node of this template, or one of its components.</summary>
    private static object? Part(Node? root, string path, Type type)
    {
        Node? node = path.Length == 0 ? root : root?.Child(path);
        // A field of type Node, or of a type that Node derives from, gets the node itself. Others
        // look among its components.
        if (node is null || type.IsAssignableFrom(typeof(Node)))
        {
            return node ?? throw new FormatException($"there is no node \"{path}\".");
        }
        var components = new List<Component>();
        node.Collect(components);
        // The first component that fits is taken, and one of a derived type fits too.
        return components.Find(type.IsInstanceOfType) ?? throw new FormatException($"\"{path}\" has no {type.Name}.");
    }
}
