using System.Collections;
using System.Reflection;

namespace Engine;

/// <summary>
/// Mends the fields of copied components: what pointed into the original tree points into the copy. That holds for handlers too,
/// with all that a lambda has captured, so a copied row calls the copied view.
/// </summary>
internal sealed class Copier(Dictionary<EngineObject, EngineObject> copies)
{
    private static readonly Dictionary<Type, FieldInfo[]> s_fields = [];
    private static readonly MethodInfo s_clone = typeof(object).GetMethod(nameof(MemberwiseClone), BindingFlags.Instance | BindingFlags.NonPublic)!;

    /// <summary>What lambdas have captured: several lambdas of one method share it, and so must their copies.</summary>
    private readonly Dictionary<object, object> _captured = new(ReferenceEqualityComparer.Instance);

    public void KeepInside(Component component) => Mend(component, typeof(Component));

    private bool Mend(object holder, Type end)
    {
        bool any = false;
        foreach (FieldInfo field in FieldsOf(holder.GetType(), end))
        {
            object? value = field.GetValue(holder);
            object? inside = Translate(value);
            if (!ReferenceEquals(value, inside))
            {
                field.SetValue(holder, inside);
                any = true;
            }
        }
        return any;
    }

    private object? Translate(object? value)
    {
        switch (value)
        {
            case Node or Component:
                return copies.GetValueOrDefault((EngineObject)value, (EngineObject)value);
            case Delegate { Target: { } target } handler when handler.HasSingleTarget:
                object inside = target is Component ? Translate(target)! : IsCaptured(target.GetType()) ? TranslateCaptured(target) : target;
                return ReferenceEquals(inside, target) ? handler : Delegate.CreateDelegate(handler.GetType(), inside, handler.Method);
            case IOwnedPart part:
                return part.CopyFor(Translate);
            case Array { Rank: 1 } array:
                var copiedArray = (Array)array.Clone();
                if (!array.GetType().GetElementType()!.IsValueType)
                {
                    TranslateItems(copiedArray);
                }
                return copiedArray;
            case IList list when value.GetType() is { IsGenericType: true } type && type.GetGenericTypeDefinition() == typeof(List<>):
                var copiedList = (IList)Activator.CreateInstance(type, list)!;
                TranslateItems(copiedList);
                return copiedList;
            default:
                return value;
        }
    }

    private void TranslateItems(IList items)
    {
        for (int i = 0; i < items.Count; i++)
        {
            if (items[i] is Node or Component or Delegate or IOwnedPart)
            {
                items[i] = Translate(items[i]);
            }
        }
    }

    private object TranslateCaptured(object captured)
    {
        if (!_captured.TryGetValue(captured, out object? copy))
        {
            copy = s_clone.Invoke(captured, null)!;
            _captured[captured] = copy; // before its fields: captured scopes may point at each other
            if (!Mend(copy, typeof(object)))
            {
                _captured[captured] = copy = captured;
            }
        }
        return copy;
    }

    /// <summary>The compiler keeps captured variables in classes of this kind.</summary>
    private static bool IsCaptured(Type type) => type.Name.StartsWith("<>c__DisplayClass", StringComparison.Ordinal);

    /// <summary>Only fields that can hold a part of a tree or a list that must not be shared.</summary>
    private static FieldInfo[] FieldsOf(Type type, Type end)
    {
        if (!s_fields.TryGetValue(type, out FieldInfo[]? fields))
        {
            var found = new List<FieldInfo>();
            for (Type? t = type; t is not null && t != end; t = t.BaseType)
            {
                found.AddRange(t.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                    .Where(static f => !f.FieldType.IsValueType && f.FieldType != typeof(string)));
            }
            s_fields[type] = fields = [.. found];
        }
        return fields;
    }
}
