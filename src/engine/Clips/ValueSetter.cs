/*
 * Turns a dotted path into a delegate that takes the curve's float. Find splits the path and picks
 * a case: values of the node are written by closures, while properties of a component go to Of,
 * which looks them up by reflection and binds delegates to their accessors. The lookup is paid
 * once, in Find; later calls only run the delegate. It stays tied to the node or component that
 * was found then.
 */
namespace Engine;

/// <summary>Finds what a curve moves: a value of a node, or a property of one of its components. Setting costs no memory.</summary>
internal static class ValueSetter
{
    /// <param name="property">See <see cref="Clip.Animate"/>.</param>
    /// <returns>Null, and a line in the log, when there is none.</returns>
    public static Action<float>? Find(Node node, string property)
    {
        string[] parts = property.Split('.');
        // Both xyzw and rgba become 0 to 3: "g" is found at 5, and 5 % 4 = 1. Text that is not
        // found gives -1, which the remainder leaves at -1.
        int channel = parts.Length > 1 ? "xyzwrgba".IndexOf(parts[^1], StringComparison.Ordinal) % 4 : -1;
        // A run such as "xy" is found as well, at 0, so the length has to be checked too.
        bool hasChannel = channel >= 0 && parts[^1].Length == 1;
        Action<float>? set = parts switch
        {
            ["LocalPosition", _] when hasChannel => v => node.LocalPosition = With(node.LocalPosition, channel, v),
            ["LocalScale", _] when hasChannel => v => node.LocalScale = With(node.LocalScale, channel, v),
            ["LocalEuler", _] when hasChannel => Turn(node, channel),
            ["Active"] => v => node.Active = v >= 0.5f,
            [var type, var member] => Of(node.Get(type), member, -1),
            [var type, var member, _] when hasChannel => Of(node.Get(type), member, channel),
            _ => null,
        };
        if (set is null)
        {
            Log.Warning($"{node} has no \"{property}\" that a curve could move.");
        }
        return set;
    }

    /// <summary>Angles that are read back from a turn may be other ones that mean the same. So the last ones written are kept.</summary>
    private static Action<float> Turn(Node node, int channel)
    {
        Vector3 euler = node.LocalEuler;
        Quaternion written = node.LocalRotation;
        return v =>
        {
            // Something else has turned the node since this delegate last wrote, perhaps the curve
            // of another channel, so the kept angles are stale.
            if (node.LocalRotation != written)
            {
                euler = node.LocalEuler;
            }
            euler[channel] = v;
            node.LocalEuler = euler;
            written = node.LocalRotation;
        };
    }

    private static Action<float>? Of(Component? component, string member, int channel)
    {
        // A missing component, an unknown member and a setter that is not public all end here. A
        // getter is required even for types that are only written.
        if (component?.GetType().GetProperty(member) is not { SetMethod: { IsPublic: true } setter, GetMethod: { } getter } property)
        {
            return null;
        }
        Type type = property.PropertyType;
        if (type == typeof(float) && channel < 0)
        {
            return setter.CreateDelegate<Action<float>>(component);
        }
        if (type == typeof(bool) && channel < 0)
        {
            Action<bool> set = setter.CreateDelegate<Action<bool>>(component);
            return v => set(v >= 0.5f);
        }
        if (type == typeof(int) && channel < 0)
        {
            Action<int> set = setter.CreateDelegate<Action<int>>(component);
            // Halves go to the even neighbour: 2.5 gives 2 and 3.5 gives 4.
            return v => set((int)MathF.Round(v));
        }
        return channel < 0 ? null
            : type == typeof(Colour) ? Part<Colour>(static (c, i, v) => i switch
            {
                0 => c with { R = v },
                1 => c with { G = v },
                2 => c with { B = v },
                _ => c with { A = v },
            })
            : type == typeof(Vector2) ? Part<Vector2>(static (p, i, v) => i == 0 ? p with { X = v } : p with { Y = v })
            : type == typeof(Vector3) ? Part<Vector3>(With)
            : null;

        Action<float> Part<T>(Func<T, int, float, T> with)
        {
            Func<T> get = getter.CreateDelegate<Func<T>>(component);
            Action<T> set = setter.CreateDelegate<Action<T>>(component);
            // The whole value is read again at each call, so the other channels keep what was
            // written to them in between.
            return v => set(with(get(), channel, v));
        }
    }

    private static Vector3 With(Vector3 vector, int channel, float value)
    {
        // The parameter is a copy, so the caller's vector stays as it was.
        vector[Math.Min(channel, 2)] = value;
        return vector;
    }
}
